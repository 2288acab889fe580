/*
 * Connects the trial boss messages with the rest of the game: info goes to TrialBossModule, and
 * the reply to a challenge goes to awaitFight, set up for this battle type.
 */
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import * as TrialBossProto from '#proxy/TrialBossProto';
import { awaitFight } from '../battle/awaitFight';
import { TrialBossModule } from './TrialBossModule';

@ProxyRegister
export class TrialBossProxy extends proxy(
  TrialBossProto,
  { info: (info) => TrialBossModule.Ins.updateInfo(info) },
  {
    info: (proxy, done) => proxy.GetTrialBossInfoRequest([], done),
    ChallengeR: awaitFight(Battle.EBattleTypeTrialBoss),
  },
) {
  static get Ins(): TrialBossProxy {
    return singleton(TrialBossProxy);
  }
}
