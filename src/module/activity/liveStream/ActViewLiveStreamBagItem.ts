/*
 * Draws one dish of the bag and reports taps to the list, which decides on the selection and sets
 * `isSelect` in return.
 */
import { BaseItem } from '#component/item/BaseItem';
import { ListEvent } from '#component/list/ListEvent';
import { RefClass } from '#engine/base/ClassUtils';
import type { GameSpine } from '#extension/component/GameSpine';
import { UIUtils } from '#extension/effect/UIUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActViewLiveStreamBagItem: ActViewLiveStreamBagItem;
  }
}

/** A dish in the player's bag. A tap selects it. */
@RefClass
export class ActViewLiveStreamBagItem extends BaseItem {
  chooseSpine: GameSpine | null = null;

  set isSelect(on: boolean) {
    if (this.chooseSpine) this.chooseSpine.node.active = on;
  }

  override dataChanged(): void {
    super.dataChanged();
    // Grey if the amount is 0 or no loader exists for the dish.
    UIUtils.setGrey(this.node, !this.loader?.num);
  }

  override onTouch(): void {
    // Sends only the index, so the item doesn't change its own selection.
    this.node.emit(ListEvent.ListItemTouched, this.index, true);
  }
}
