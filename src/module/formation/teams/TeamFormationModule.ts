import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/listening';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { MODULE_Common_Enum } from '#proxy/CommonProto';
import type { SlotUuidInfo_Hero_S2C } from '#proxy/HeroProto';
import type { ModuleTeamInfo_ModuleTeam_S2C } from '#proxy/ModuleTeamProto';
import { ModuleTeamProxy } from './ModuleTeamProxy';

export enum TeamFormationModuleEventType {
  ModuleTeamInfoUpdate = 0,
  GetAllModuleTeamInfoSucc = 1,
}

/** Teams of features that keep one of their own. */
@MVCRegister
@RefClass
export class TeamFormationModule extends BaseModule<Events<TeamFormationModuleEventType>> {
  static get Ins(): TeamFormationModule {
    return singleton(TeamFormationModule);
  }

  private readonly teams = new Map<number, readonly SlotUuidInfo_Hero_S2C[]>();

  override onEnterGame(): void {
    // An answer that was lost with the connection may have changed a team.
    this.listen(AgentMgr.Ins, AgentEventType.LoginGameSuccess, this.fetch);
    this.fetch();
  }

  override onExitGame(): void {
    this.teams.clear();
  }

  fetch(): void {
    ModuleTeamProxy.Ins.GetAllModuleTeamInfoRequest();
  }

  getTeam(moduleId: MODULE_Common_Enum): readonly SlotUuidInfo_Hero_S2C[] {
    return this.teams.get(moduleId) ?? [];
  }

  updateAll(teams: readonly ModuleTeamInfo_ModuleTeam_S2C[]): void {
    this.teams.clear();
    for (const { moduleId = 0, slots } of teams) this.teams.set(moduleId, slots ?? []);
    this.dispatchEvent(TeamFormationModuleEventType.GetAllModuleTeamInfoSucc);
  }

  updateTeam({ moduleId = 0, slots }: ModuleTeamInfo_ModuleTeam_S2C): void {
    this.teams.set(moduleId, slots ?? []);
    this.dispatchEvent(TeamFormationModuleEventType.ModuleTeamInfoUpdate);
  }
}
