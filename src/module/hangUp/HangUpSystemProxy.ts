/*
 * Connects the campaign to the server: new progress goes to `HangUpModule`, and rewards are parsed
 * before they are handed out. Rewards of waves and of offline progress go through
 * `takeWaveReward`, while collected and achievement rewards are handled by the reward itself.
 * `IdleFight` sends its requests and reports through this class, and `HangUpModule` asks it for
 * the offline rewards.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import { UILayerType } from '#extension/view/layers';
import * as HangUpSystemProto from '#proxy/HangUpSystemProto';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { HangUpModule } from './HangUpModule';
import { takeWaveReward } from './takeWaveReward';

const parseReward = (reward: HangUpSystemProto.DealBattleResultR_HangUpSystem_S2C['clientReward']) =>
  EntityDataParser.Ins.getRewardFromSClientReward(reward);

@ProxyRegister
export class HangUpSystemProxy extends proxy(
  HangUpSystemProto,
  {
    ...costHandlers,
    hangUpInfo: (info) => HangUpModule.Ins.updateInfo(info),
    challengeInfo: (info) => HangUpModule.Ins.updateChallengeInfo(info),
  },
  {
    hangUpInfo: (proxy, onEnd) => proxy.GetHangUpInfoRequest([], onEnd),
    // The names differ here: `challengeInfo` is fetched by `GetHangUpSystemInfoRequest`, not by
    // `GetHangUpInfoRequest`, which fetches `hangUpInfo`.
    challengeInfo: (proxy, onEnd) => proxy.GetHangUpSystemInfoRequest([], onEnd),
  },
) {
  static get Ins(): HangUpSystemProxy {
    return singleton(HangUpSystemProxy);
  }

  GetHangUpRewardsRResponse({ clientReward }: HangUpSystemProto.GetHangUpRewardsR_HangUpSystem_S2C): void {
    parseReward(clientReward)?.handleClientReward(true);
  }

  DealBattleResultRResponse({ clientReward }: HangUpSystemProto.DealBattleResultR_HangUpSystem_S2C): void {
    const reward = parseReward(clientReward);
    if (reward) takeWaveReward(reward);
  }

  GetAchievementRewardsRResponse({ clientReward }: HangUpSystemProto.GetAchievementRewardsR_HangUpSystem_S2C): void {
    parseReward(clientReward)?.handleClientReward(true);
  }

  DealOfflineHangUpRResponse(summary: HangUpSystemProto.DealOfflineHangUpR_HangUpSystem_S2C): void {
    const reward = parseReward(summary.clientReward);
    if (reward) takeWaveReward(reward);
    // The reward is taken before this check, so an answer whose `sectionId` is 0 or missing still
    // pays out but opens no view.
    if (!summary.sectionId) return;
    // Stage that the campaign has reached now. The view gets it as data, because the campaign may have moved on before
    // the view opens.
    const stage = HangUpModule.Ins.challengeInfo?.sectionId;
    UIMgr.Ins.openByName('HangupBattleOfflineRewardView', UILayerType.View, { s2c: summary, stage });
  }
}
