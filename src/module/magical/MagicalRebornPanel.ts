/*
 * Previews what the reset of a relic gives back, and carries it out once the player confirms.
 * `updateView` discards the previous preview and requests a new one, whose answer fills both
 * `returnedItems` and the visible list. `reset` depends on that state: it sends the real request
 * only when a preview with at least one item has arrived.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { RewardList } from '#config/schema/entities';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { RollbackMagicalPreviewR_Magical_S2C } from '#proxy/MagicalProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { MagicalProxy } from '../gear/MagicalProxy';
import { magicalRowOf } from './magicalData';
import { SelectedMagical } from './SelectedMagical';
import './MagicalRebornPanelItem';

/** Resets a relic to its initial state and returns the materials spent on it. */
@RefClass
export class MagicalRebornPanel extends BasePanel<SelectedMagical> {
  override readonly skinName = 'magical/prefabs/magicalRebornView';
  private selected = new SelectedMagical('');
  /** Materials that the reset returns; undefined until the server has answered. */
  private returnedItems: RewardList | undefined;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_cancel', this.close);
    this.onTap('btn_confirm', this.reset);
  }

  override updateView(selected: SelectedMagical): void {
    this.selected = selected;
    const { icon } = (selected.magical && magicalRowOf(selected.magical)) ?? {};
    this.sprite('baby').replace(icon ? `magical/ui/baby/${icon}` : '');
    // Without this, a panel that is updated for another relic could be confirmed on the strength
    // of the old relic's preview.
    this.returnedItems = undefined;
    this.list.dataProvider = [];
    this.requestPreview();
  }

  private get list(): ScrollerListComponent {
    return this.component('rewards', ScrollerListComponent);
  }

  private requestPreview(): void {
    const showPreview = ({ rewardPreview }: RollbackMagicalPreviewR_Magical_S2C) => {
      // An answer without rewards becomes an empty list, which `reset` can tell apart from an
      // answer that hasn't come.
      this.returnedItems = EntityDataLoader.Ins.getRewardList(rewardPreview?.rewards ?? []);
      this.list.dataProvider = [...this.returnedItems.entites];
    };
    const { uuid } = this.selected.magical ?? {};
    MagicalProxy.Ins.RollbackMagicalPreviewRequest(
      { uuid },
      [this.whileShown(showPreview)],
      this.lockButton('btn_confirm'),
    );
  }

  private reset(): void {
    // No preview yet, for example after a failed request, so this tap asks for it again instead of
    // resetting.
    if (!this.returnedItems) {
      this.requestPreview();
      return;
    }
    // There is nothing to return, so the player gets a message and the reset isn't sent.
    if (this.returnedItems.length === 0) {
      PopMgr.Ins.showReason('它还没吃过东西，不用重生');
      return;
    }
    MagicalProxy.Ins.RollbackMagicalRequest(
      { uuid: this.selected.magical?.uuid },
      [],
      this.closeOnSuccess('btn_confirm'),
    );
  }
}
