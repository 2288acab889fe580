import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BATTLE_TEAMS } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/listening';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type {
  BattleTeam_BattleFormation_S2C,
  GetBattleFormationInfoR_BattleFormation_S2C,
  TeamSlot_BattleFormation_S2C,
  TeamUse_BattleFormation_S2C,
} from '#proxy/BattleFormationProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroModule } from '../../hero/HeroModule';
import { BattleFormationProxy } from './BattleFormationProxy';

export enum BattleFormationModuleEventType {
  TeamUpdate,
  /** A feature fights with another team. */
  TeamUseUpdate,
}

/** The main team fights the campaign. */
export const MAIN_TEAM = 0;

/** Teams for fights beside the campaign. Each feature fights with one of them. */
@MVCRegister
@RefClass
export class BattleFormationModule extends BaseModule<
  Events<
    BattleFormationModuleEventType,
    {
      [BattleFormationModuleEventType.TeamUpdate]: [teamId: number];
      [BattleFormationModuleEventType.TeamUseUpdate]: [moduleId: number];
    }
  >
> {
  static get Ins(): BattleFormationModule {
    return singleton(BattleFormationModule);
  }

  private readonly teams = new Map<number, readonly TeamSlot_BattleFormation_S2C[]>();
  private readonly uses = new Map<number, number>();

  override onEnterGame(): void {
    // An answer that was lost with the connection may have changed a team.
    this.listen(AgentMgr.Ins, AgentEventType.LoginGameSuccess, this.fetch);
    this.fetch();
  }

  override onExitGame(): void {
    this.teams.clear();
    this.uses.clear();
  }

  fetch(): void {
    BattleFormationProxy.Ins.GetBattleFormationInfoRequest();
  }

  /** Takes over all that the server knows. */
  updateAll({ teams, uses }: GetBattleFormationInfoR_BattleFormation_S2C): void {
    this.teams.clear();
    this.uses.clear();
    for (const team of teams ?? []) this.updateTeam(team);
    for (const use of uses ?? []) this.updateUse(use);
  }

  updateTeam({ teamId = 0, slots }: BattleTeam_BattleFormation_S2C): void {
    this.teams.set(teamId, slots ?? []);
    this.dispatchEvent(BattleFormationModuleEventType.TeamUpdate, teamId);
  }

  updateUse({ moduleId = 0, teamId = MAIN_TEAM }: TeamUse_BattleFormation_S2C): void {
    this.uses.set(moduleId, teamId);
    this.dispatchEvent(BattleFormationModuleEventType.TeamUseUpdate, moduleId);
  }

  /** The team that a feature fights with. */
  getTeamId(moduleId: Module): number {
    return this.uses.get(moduleId) ?? MAIN_TEAM;
  }

  /** Who stands where. Whoever has left the main team resonates with nobody any more. */
  getTeam(teamId: number): readonly TeamSlot_BattleFormation_S2C[] {
    if (teamId !== MAIN_TEAM) {
      const slots = this.teams.get(teamId) ?? [];
      return slots.map(({ pos, uuid, partnerUuid = '' }) =>
        HeroModule.Ins.isHeroOnFormation(partnerUuid) ? { pos, uuid, partnerUuid } : { pos, uuid },
      );
    }
    return HeroModule.Ins.getOnPosHerosInfo().map(({ uuid, pos }) => ({ uuid, pos }));
  }

  /** A hero as it fights in a team: with the level and the rank of the partner that it resonates with. */
  getTrueTeamHeroInfo(teamId: number, uuid: string): Hero | undefined {
    const hero = HeroModule.Ins.getHero(uuid);
    const slot = this.getTeam(teamId).find((each) => each.uuid === uuid);
    const partner = HeroModule.Ins.getHero(slot?.partnerUuid);
    return hero && partner ? { ...hero, level: partner.level, sectionLevel: partner.sectionLevel } : hero;
  }

  /** Asks the server for the whole team as it is to be. */
  changeTeam(teamId: number, slots: readonly TeamSlot_BattleFormation_S2C[], onEnd?: OnEnd): void {
    BattleFormationProxy.Ins.ChangeBattleTeamRequest({ teamId, slots }, [], onEnd);
  }
}

export class BattleFormationUtil {
  static readonly teamIds: readonly number[] = Array.from({ length: BATTLE_TEAMS + 1 }, (_, teamId) => teamId);

  static getTeamName(teamId: number): string {
    return teamId === MAIN_TEAM ? '主队' : `${teamId}队`;
  }

  static isTeamUnlock(teamId: number, showTips = false): boolean {
    return teamId === MAIN_TEAM || UnlockMgr.Ins.checkPass(Module.BattleFormation + teamId, showTips).allow;
  }
}
