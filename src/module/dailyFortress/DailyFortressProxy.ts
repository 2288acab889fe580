/*
 * Connects the messages of the daily fortress to the client's state. An `info` that arrives goes
 * to DailyFortressModule.updateInfo, which may hold it back until the result of a running fight
 * has been closed, while the reward of a sweep is applied and shown as soon as its answer is
 * handled.
 */
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import * as DailyFortressProto from '#proxy/DailyFortressProto';
import { awaitFight } from '../battle/awaitFight';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { DailyFortressModule } from './DailyFortressModule';

@ProxyRegister
export class DailyFortressProxy extends proxy(
  DailyFortressProto,
  { ...costHandlers, info: (info) => DailyFortressModule.Ins.updateInfo(info) },
  {
    info: (proxy, done) => proxy.GetDailyFortressInfoRequest([], done),
    ChallengeR: awaitFight(Battle.EBattleTypeDailyFortress),
  },
) {
  static get Ins(): DailyFortressProxy {
    return singleton(DailyFortressProxy);
  }

  SweepRResponse({ clientReward }: DailyFortressProto.SweepR_DailyFortress_S2C): void {
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }
}
