import { UIMgr } from '#core/manager/UIMgr';
import { BaseView } from '#core/view/BaseView';
import { UILayerType } from '#extension/view/layers';
import { BattleModule } from '../../battle/BattleModule';
import { GuideModule } from '../../guide/GuideModule';

/**
 * Whether a toast can appear now. Toasts have to wait during stories, guide steps and celebrations, and until the
 * player has seen the result of a running fight.
 */
export function canShowToast(): boolean {
  const top = UIMgr.Ins.getTopView(UILayerType.View);
  const isCelebrating = top instanceof BaseView && top.isCelebration;
  const { isOutcomeHidden } = BattleModule.Ins;
  return !isOutcomeHidden && !GuideModule.Ins.isStepRunning && !UIMgr.Ins.isOpen('StoryView') && !isCelebrating;
}
