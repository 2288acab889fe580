import { UIMgr } from '#core/manager/UIMgr';
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import { UILayerType } from '#extension/view/layers';
import * as HangUpSystemProto from '#proxy/HangUpSystemProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { HangUpModule } from './HangUpModule';
import { takeWaveReward } from './takeWaveReward';

const rewardOf = (reward: HangUpSystemProto.DealBattleResultR_HangUpSystem_S2C['clientReward']) =>
  EntityDataParser.Ins.getRewardFromSClientReward(reward);

@ProxyRegister
export class HangUpSystemProxy extends proxy(HangUpSystemProto) {
  static get Ins(): HangUpSystemProxy {
    return singleton(HangUpSystemProxy);
  }

  GetHangUpSystemInfoRResponse({ hangUpInfo, challengeInfo }: HangUpSystemProto.GetHangUpSystemInfoR_HangUpSystem_S2C) {
    HangUpModule.Ins.updateInfo(hangUpInfo);
    HangUpModule.Ins.updateChallengeInfo(challengeInfo);
  }

  GetHangUpInfoRResponse({ hangUpInfo }: HangUpSystemProto.GetHangUpInfoR_HangUpSystem_S2C): void {
    HangUpModule.Ins.updateInfo(hangUpInfo);
  }

  GetHangUpRewardsRResponse({ clientReward, hangUpInfo }: HangUpSystemProto.GetHangUpRewardsR_HangUpSystem_S2C): void {
    rewardOf(clientReward)?.handleClientReward(true);
    HangUpModule.Ins.updateInfo(hangUpInfo);
  }

  DealBattleResultRResponse({ clientReward }: HangUpSystemProto.DealBattleResultR_HangUpSystem_S2C): void {
    const reward = rewardOf(clientReward);
    if (reward) takeWaveReward(reward);
  }

  UseTurretRResponse({ clientCost, challengeInfo }: HangUpSystemProto.UseTurretR_HangUpSystem_S2C): void {
    EntityDataParser.Ins.handleClientRewardAndCost(undefined, clientCost);
    HangUpModule.Ins.updateChallengeInfo(challengeInfo);
  }

  GetAchievementRewardsRResponse({ clientReward }: HangUpSystemProto.GetAchievementRewardsR_HangUpSystem_S2C): void {
    rewardOf(clientReward)?.handleClientReward(true);
  }

  DealOfflineHangUpRResponse(summary: HangUpSystemProto.DealOfflineHangUpR_HangUpSystem_S2C): void {
    const reward = rewardOf(summary.clientReward);
    if (reward) takeWaveReward(reward);
    if (!summary.sectionId) return;
    // The view may have to wait, and the campaign goes on meanwhile.
    const stage = HangUpModule.Ins.challengeInfo?.sectionId;
    UIMgr.Ins.openByName('HangupBattleOfflineRewardView', UILayerType.View, { s2c: summary, stage });
  }

  PushHangUpInfoPPush({ hangUpInfo, challengeInfo }: HangUpSystemProto.PushHangUpInfoP_HangUpSystem_S2C): void {
    if (hangUpInfo) HangUpModule.Ins.updateInfo(hangUpInfo);
    if (challengeInfo) HangUpModule.Ins.updateChallengeInfo(challengeInfo);
  }
}
