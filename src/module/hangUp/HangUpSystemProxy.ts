import { singleton } from '#extension/base/singleton';
import { proxy } from '#extension/socket/Proxy';
import * as HangUpSystemProto from '#proxy/HangUpSystemProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { HangUpModule } from './HangUpModule';

export class HangUpSystemProxy extends proxy(HangUpSystemProto) {
  static get Ins(): HangUpSystemProxy {
    return singleton(HangUpSystemProxy);
  }

  GetHangUpSystemInfoRResponse({ hangUpInfo, challengeInfo }: HangUpSystemProto.GetHangUpSystemInfoR_HangUpSystem_S2C) {
    HangUpModule.Ins.updateInfo(hangUpInfo);
    HangUpModule.Ins.updateChallengeInfo(challengeInfo);
  }

  DealBattleResultRResponse({ clientReward }: HangUpSystemProto.DealBattleResultR_HangUpSystem_S2C): void {
    const reward = EntityDataParser.Ins.getRewardFromSClientReward(clientReward);
    reward?.handleClientReward();
    HangUpModule.Ins.addNewcomers(reward?.rewardList.entites.filter(({ greetingView }) => greetingView) ?? []);
  }

  PushHangUpInfoPPush({ hangUpInfo, challengeInfo }: HangUpSystemProto.PushHangUpInfoP_HangUpSystem_S2C): void {
    if (hangUpInfo) HangUpModule.Ins.updateInfo(hangUpInfo);
    if (challengeInfo) HangUpModule.Ins.updateChallengeInfo(challengeInfo);
  }
}
