import type { BaseView } from '#core/view/BaseView';
import { Widget } from '#engine/arrange/Widget';
import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { BagModule, BagModuleEventType } from './BagModule';
import { findBoxWith } from './findBoxWith';
import { LIST_BOTTOM } from './listWithBoxButton';
import { openItemUse } from './openItemUse';

/**
 * Shows the button of a `listWithBoxButton` if the player owns a box with things of the given type. The button opens
 * that box.
 */
export function showBoxButton(view: BaseView<never>, type: Entity): void {
  const updateButton = () => {
    const hasBox = findBoxWith(type) !== undefined;
    view.node('boxBtn').active = hasBox;
    view.component('sheet', Widget).bottom = hasBox ? LIST_BOTTOM.aboveBox : LIST_BOTTOM.alone;
  };
  view.listen(BagModule.Ins, BagModuleEventType.Update, updateButton);
  view.onTap('boxBtn', () => {
    const box = findBoxWith(type);
    if (box) openItemUse(box);
  });
  updateButton();
}
