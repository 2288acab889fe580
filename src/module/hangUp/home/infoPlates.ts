import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { HangUpModule } from '../HangUpModule';
import type { HangUpView } from '../HangUpView';
import { getNextCanyonWave } from './optionalFeatures';
import { findNextBossStage } from './waveIcons';

const REWARD_PREVIEW_VIEW = 'HangupRewardPreviewView';

/**
 * Updates the plate with the cup, which shows the stage of the next boss. The cup is red while the player fights that
 * boss, and grey once all bosses are beaten.
 */
export function showNextBossPlate(view: HangUpView): void {
  const { sectionId = 1 } = HangUpModule.Ins.challengeInfo ?? {};
  const bossStage = findNextBossStage(sectionId);
  view.node('node_reward').active = JumpMgr.Ins.hasTarget(REWARD_PREVIEW_VIEW);
  view.node('img_cup').active = bossStage !== undefined && bossStage > sectionId;
  view.node('img_cup_red').active = bossStage === sectionId;
  view.node('img_cup_gray').active = bossStage === undefined;
  view.label('lb_reward').string = bossStage === sectionId ? '首领来袭' : '通关奖励';
  view.label('lb_reward_level').string = bossStage === undefined ? '已全通' : `${bossStage}关`;
}

export const openRewardPreview = (): void => void UIMgr.Ins.openByName(REWARD_PREVIEW_VIEW, UILayerType.View);

export function showCanyonPlate(view: HangUpView): void {
  const isOpen = JumpMgr.Ins.hasTarget(Module.Canyon) && UnlockMgr.Ins.checkPass(Module.Canyon).allow;
  view.node('btn_canyon').active = isOpen;
  if (isOpen) view.label('lb_canyon_tip2').string = `${getNextCanyonWave()}波`;
}
