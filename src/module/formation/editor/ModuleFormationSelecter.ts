import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type { Places } from '../board/places';
import { ModuleTeamProxy } from '../teams/ModuleTeamProxy';
import { TeamFormationModule } from '../teams/TeamFormationModule';
import { FormationSelecter, slotsOf } from './FormationSelecter';

/** A team that only one feature uses. Until the player changes it, it is the same as the main team. */
export class ModuleFormationSelecter extends FormationSelecter {
  constructor(private readonly moduleId: Module) {
    super();
  }

  protected override get heroes(): readonly Hero[] {
    return TeamFormationModule.Ins.getHeroes(this.moduleId);
  }

  protected override send(positions: Places, _uuid: string, onEnd: OnEnd): void {
    ModuleTeamProxy.Ins.ChangeModuleTeamRequest({ moduleId: this.moduleId, slots: slotsOf(positions) }, [], onEnd);
  }
}
