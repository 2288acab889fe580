import { UIMgr } from '#core/manager/UIMgr';
import { BaseView } from '#core/view/BaseView';
import { UILayerType } from '#extension/view/layers';
import { GuideModule } from '../../guide/GuideModule';

/** Neither a story nor a lesson of the guide is disturbed, nor what has the screen to itself. */
export function mayPop(): boolean {
  const top = UIMgr.Ins.getTopView(UILayerType.View);
  const isAbsorbed = top instanceof BaseView && top.isCelebration;
  return !GuideModule.Ins.isLeading && !UIMgr.Ins.isOpen('StoryView') && !isAbsorbed;
}
