import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { HomeNews } from '../common/HomeNews';
import { CampaignMenuState } from '../common/menuStates';
import { StoryMgr, StoryMgrEventType } from '../story/StoryMgr';
import { type HangUpModule, HangUpModuleEventType } from './HangUpModule';
import { PROLOGUE } from './IdleFight';

/** Whoever fights against a boss sees how that ends: no new level or feature comes over it. */
export function keepField(campaign: HangUpModule): void {
  const keep = () => {
    if (campaign.isAtBoss) HomeNews.Ins.keepField();
  };
  // He is on his way, or comes again.
  campaign.listen(campaign, HangUpModuleEventType.ChallengeInfoUpdate, keep);
  campaign.listen(campaign, HangUpModuleEventType.BattleStart, keep);
  campaign.listen(StoryMgr.Ins, StoryMgrEventType.End, (_, [storyId]) => {
    if (storyId === PROLOGUE) watch();
  });
}

/** The player may have turned to something else while the story was on its way: what it leads to is the boss. */
function watch(): void {
  if (!CampaignMenuState.isShown || UIMgr.Ins.getTopView(UILayerType.View)) JumpMgr.Ins.jumpTo(Module.Risk);
}
