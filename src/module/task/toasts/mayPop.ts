import { UIMgr } from '#core/manager/UIMgr';
import { BaseView } from '#core/view/BaseView';
import { UILayerType } from '#extension/view/layers';
import { BattleModule } from '../../battle/BattleModule';
import { GuideModule } from '../../guide/GuideModule';

/** Neither a story nor a lesson of the guide is disturbed, nor what has the screen to itself, and no fight's end is given away. */
export function mayPop(): boolean {
  const top = UIMgr.Ins.getTopView(UILayerType.View);
  const isAbsorbed = top instanceof BaseView && top.isCelebration;
  const { isEndSecret } = BattleModule.Ins;
  return !isEndSecret && !GuideModule.Ins.isLeading && !UIMgr.Ins.isOpen('StoryView') && !isAbsorbed;
}
