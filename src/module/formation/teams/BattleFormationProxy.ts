import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as BattleFormationProto from '#proxy/BattleFormationProto';
import { BattleFormationModule } from './BattleFormationModule';

@ProxyRegister
export class BattleFormationProxy extends proxy(BattleFormationProto, {
  team: (team) => BattleFormationModule.Ins.updateTeam(team),
  use: (use) => BattleFormationModule.Ins.updateTeamUse(use),
}) {
  static get Ins(): BattleFormationProxy {
    return singleton(BattleFormationProxy);
  }

  GetBattleFormationInfoRResponse(message: BattleFormationProto.GetBattleFormationInfoR_BattleFormation_S2C): void {
    BattleFormationModule.Ins.updateAll(message);
  }
}
