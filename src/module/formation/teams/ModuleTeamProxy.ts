import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ModuleTeamProto from '#proxy/ModuleTeamProto';
import { TeamFormationModule } from './TeamFormationModule';

@ProxyRegister
export class ModuleTeamProxy extends proxy(ModuleTeamProto) {
  static get Ins(): ModuleTeamProxy {
    return singleton(ModuleTeamProxy);
  }

  GetAllModuleTeamInfoRResponse({ teams }: ModuleTeamProto.GetAllModuleTeamInfoR_ModuleTeam_S2C): void {
    TeamFormationModule.Ins.updateAll(teams ?? []);
  }

  ChangeModuleTeamRResponse({ team }: ModuleTeamProto.ChangeModuleTeamR_ModuleTeam_S2C): void {
    if (team) TeamFormationModule.Ins.updateTeam(team);
  }

  ModuleTeamPPush({ team }: ModuleTeamProto.ModuleTeamP_ModuleTeam_S2C): void {
    if (team) TeamFormationModule.Ins.updateTeam(team);
  }
}
