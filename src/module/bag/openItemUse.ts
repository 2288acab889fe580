import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import { BagItemUseView } from './BagItemUseView';
import { BagNonselectableItemUsePanel } from './BagNonselectableItemUsePanel';
import type { ItemVo } from './ItemVo';

/** Asks how many of the item to use and, for a choice box, which content to take. */
export function openItemUse(itemInfo: ItemVo): void {
  const isChoice = itemInfo.config?.type === Prop.EPropTypeSelectBox;
  if (isChoice) UIMgr.Ins.open(BagItemUseView, UILayerType.View, { itemInfo });
  else UIMgr.Ins.open(BagNonselectableItemUsePanel, UILayerType.View, { itemInfo });
}
