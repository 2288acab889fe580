import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { MODULE_Common_Enum } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type { ModuleTeamInfo_ModuleTeam_S2C } from '#proxy/ModuleTeamProto';
import { HeroModule } from '../../hero/HeroModule';
import { ModuleTeamProxy } from './ModuleTeamProxy';
import { requestWhenStale } from './requestWhenStale';

export enum TeamFormationModuleEventType {
  ModuleTeamInfoUpdate = 0,
  GetAllModuleTeamInfoSucc = 1,
}

/** Stores the teams of features that have a team of their own. */
@MVCRegister
@RefClass
export class TeamFormationModule extends BaseModule<Events<TeamFormationModuleEventType>> {
  static get Ins(): TeamFormationModule {
    return singleton(TeamFormationModule);
  }

  private readonly teams = new Map<number, readonly Hero[]>();
  private refreshStaleTeams = () => {};

  override onEnterGame(): void {
    this.refreshStaleTeams = requestWhenStale(this, () => ModuleTeamProxy.Ins.GetAllModuleTeamInfoRequest());
  }

  override onExitGame(): void {
    this.teams.clear();
  }

  /** Returns the heroes of a feature's team. If the feature has no team yet, returns the heroes of the main team. */
  getHeroes(moduleId: MODULE_Common_Enum): readonly Hero[] {
    this.refreshStaleTeams();
    const heroes = this.teams.get(moduleId) ?? [];
    return heroes.length ? heroes : HeroModule.Ins.getOnPosHerosInfo();
  }

  updateAll(teams: readonly ModuleTeamInfo_ModuleTeam_S2C[]): void {
    this.teams.clear();
    for (const { moduleId = 0, heroes } of teams) this.teams.set(moduleId, heroes ?? []);
    this.dispatchEvent(TeamFormationModuleEventType.GetAllModuleTeamInfoSucc);
  }

  updateTeam({ moduleId = 0, heroes }: ModuleTeamInfo_ModuleTeam_S2C): void {
    this.teams.set(moduleId, heroes ?? []);
    this.dispatchEvent(TeamFormationModuleEventType.ModuleTeamInfoUpdate);
  }
}
