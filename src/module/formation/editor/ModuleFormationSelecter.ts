import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type { HeroPositions } from '../board/heroPositions';
import { ModuleTeamProxy } from '../teams/ModuleTeamProxy';
import { TeamFormationModule } from '../teams/TeamFormationModule';
import { FormationSelecter, toSlots } from './FormationSelecter';

/** A team that only one feature uses. Until the player changes it, it is the same as the main team. */
export class ModuleFormationSelecter extends FormationSelecter {
  constructor(private readonly moduleId: Module) {
    super();
  }

  protected override get heroes(): readonly Hero[] {
    return TeamFormationModule.Ins.getHeroes(this.moduleId);
  }

  protected override sendChange(positions: HeroPositions, _uuid: string, onEnd: OnEnd): void {
    ModuleTeamProxy.Ins.ChangeModuleTeamRequest({ moduleId: this.moduleId, slots: toSlots(positions) }, [], onEnd);
  }
}
