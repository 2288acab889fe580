import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { HomeNotifications } from '../common/HomeNotifications';
import { CampaignMenuState } from '../common/menuStates';
import { StoryMgr, StoryMgrEventType } from '../story/StoryMgr';
import { type HangUpModule, HangUpModuleEventType } from './HangUpModule';
import { PROLOGUE_STORY_ID } from './IdleFight';

/**
 * Holds back notifications, such as new levels and features, while the player fights a boss. They would cover the end
 * of the fight.
 */
export function holdNotificationsAtBoss(campaign: HangUpModule): void {
  const holdIfAtBoss = () => {
    if (campaign.isAtBoss) HomeNotifications.Ins.protectBossFight();
  };
  // Holds back notifications when the campaign reaches a boss, and each time the fight against the boss starts.
  campaign.listen(campaign, HangUpModuleEventType.ChallengeInfoUpdate, holdIfAtBoss);
  campaign.listen(campaign, HangUpModuleEventType.BattleStart, holdIfAtBoss);
  campaign.listen(StoryMgr.Ins, StoryMgrEventType.End, (_, [storyId]) => {
    if (storyId === PROLOGUE_STORY_ID) showCampaign();
  });
}

/**
 * Opens the campaign after the prologue, so that the player sees the boss. Another screen may be open, because the
 * player could use the game while the story was loading.
 */
function showCampaign(): void {
  if (!CampaignMenuState.isShown || UIMgr.Ins.getTopView(UILayerType.View)) JumpMgr.Ins.jumpTo(Module.Risk);
}
