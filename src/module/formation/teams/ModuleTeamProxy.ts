import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ModuleTeamProto from '#proxy/ModuleTeamProto';
import { TeamFormationModule } from './TeamFormationModule';

@ProxyRegister
export class ModuleTeamProxy extends proxy(ModuleTeamProto, {
  team: (team) => TeamFormationModule.Ins.updateTeam(team),
}) {
  static get Ins(): ModuleTeamProxy {
    return singleton(ModuleTeamProxy);
  }

  GetAllModuleTeamInfoRResponse({ teams }: ModuleTeamProto.GetAllModuleTeamInfoR_ModuleTeam_S2C): void {
    TeamFormationModule.Ins.updateAll(teams ?? []);
  }
}
