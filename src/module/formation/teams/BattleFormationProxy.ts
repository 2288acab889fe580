import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as BattleFormationProto from '#proxy/BattleFormationProto';
import { BattleFormationModule } from './BattleFormationModule';

@ProxyRegister
export class BattleFormationProxy extends proxy(BattleFormationProto) {
  static get Ins(): BattleFormationProxy {
    return singleton(BattleFormationProxy);
  }

  GetBattleFormationInfoRResponse(message: BattleFormationProto.GetBattleFormationInfoR_BattleFormation_S2C): void {
    BattleFormationModule.Ins.updateAll(message);
  }

  ChangeBattleTeamRResponse({ team }: BattleFormationProto.ChangeBattleTeamR_BattleFormation_S2C): void {
    if (team) BattleFormationModule.Ins.updateTeam(team);
  }

  BattleTeamPPush({ team }: BattleFormationProto.BattleTeamP_BattleFormation_S2C): void {
    if (team) BattleFormationModule.Ins.updateTeam(team);
  }

  UseBattleTeamRResponse({ use }: BattleFormationProto.UseBattleTeamR_BattleFormation_S2C): void {
    if (use) BattleFormationModule.Ins.updateUse(use);
  }

  ChangeTeamGearRResponse({ team }: BattleFormationProto.ChangeTeamGearR_BattleFormation_S2C): void {
    if (team) BattleFormationModule.Ins.updateTeam(team);
  }
}
