import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { EXTRA_TEAM_COUNT } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Dictionary } from '#extension/collection/Dictionary';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { MessageOut } from '#extension/socket/ProtoModule';
import type {
  BattleTeam_BattleFormation_S2C,
  ChangeTeamGear_BattleFormation_C2S,
  GetBattleFormationInfoR_BattleFormation_S2C,
  TeamGear_BattleFormation_S2C,
  TeamSlot_BattleFormation_S2C,
  TeamUse_BattleFormation_S2C,
} from '#proxy/BattleFormationProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero, Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';
import { GearHooks } from '../../gear/GearHooks';
import { gearOf, type HeroGear } from '../../gear/gearOf';
import { HeroArtifactModule } from '../../gear/HeroArtifactModule';
import { MagicalModule } from '../../gear/MagicalModule';
import { playEquipSound } from '../../gear/playEquipSound';
import { RuneModule } from '../../gear/RuneModule';
import { HeroModule } from '../../hero/HeroModule';
import { BattleFormationProxy } from './BattleFormationProxy';
import { requestWhenStale } from './requestWhenStale';

export enum BattleFormationModuleEventType {
  TeamUpdate,
  /** A feature has switched to another team. */
  TeamUseUpdate,
}

/** ID of the main team, which fights in the campaign. */
export const MAIN_TEAM = 0;

/** The battle teams, for fights outside the campaign. Each feature fights with one of them or with the main team. */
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

  private readonly teams = new Map<number, BattleTeam_BattleFormation_S2C>();
  private readonly teamIdsByModule = new Map<number, number>();
  private refreshStaleTeams = () => {};

  override onEnterGame(): void {
    this.refreshStaleTeams = requestWhenStale(this, () => BattleFormationProxy.Ins.GetBattleFormationInfoRequest());
    GearHooks.Ins.isInTeam = (uuid) =>
      [...this.teams.values()].some(({ gear }) => gear?.some((wornGear) => gearUuidsOf(wornGear).includes(uuid)));
  }

  override onExitGame(): void {
    this.teams.clear();
    this.teamIdsByModule.clear();
  }

  /** Replaces all teams with the data from the server. */
  updateAll({ teams, uses }: GetBattleFormationInfoR_BattleFormation_S2C): void {
    this.teams.clear();
    this.teamIdsByModule.clear();
    for (const team of teams ?? []) this.updateTeam(team);
    for (const use of uses ?? []) this.updateTeamUse(use);
  }

  updateTeam(team: BattleTeam_BattleFormation_S2C): void {
    const { teamId = 0 } = team;
    this.teams.set(teamId, team);
    this.dispatchEvent(BattleFormationModuleEventType.TeamUpdate, teamId);
  }

  updateTeamUse({ moduleId = 0, teamId = MAIN_TEAM }: TeamUse_BattleFormation_S2C): void {
    this.teamIdsByModule.set(moduleId, teamId);
    this.dispatchEvent(BattleFormationModuleEventType.TeamUseUpdate, moduleId);
  }

  /** Returns the ID of the team that a feature fights with. If that team is empty, returns the ID of the main team. */
  getTeamId(moduleId: Module): number {
    const teamId = this.teamIdsByModule.get(moduleId) ?? MAIN_TEAM;
    return this.teams.get(teamId)?.slots?.length ? teamId : MAIN_TEAM;
  }

  /**
   * Returns the heroes of a battle team with their positions and partners. Partners who have left the main team are
   * omitted.
   */
  getTeam(teamId: number): readonly TeamSlot_BattleFormation_S2C[] {
    return Array.from(this.teams.get(teamId)?.slots ?? [], ({ pos, uuid, partnerUuid = '' }) =>
      HeroModule.Ins.isHeroOnFormation(partnerUuid) ? { pos, uuid, partnerUuid } : { pos, uuid },
    );
  }

  /**
   * Returns the heroes of a team as they fight in it. Requests the teams again if heroes have changed since the last
   * request; `TeamUpdate` reports the answer.
   */
  getHeroes(teamId: number): readonly Hero[] {
    if (teamId === MAIN_TEAM) return HeroModule.Ins.getOnPosHerosInfo();
    this.refreshStaleTeams();
    return this.teams.get(teamId)?.heroes ?? [];
  }

  /**
   * Returns a hero as it fights in a team: with its gear in the team, and with the level and the rank of its partner.
   */
  getTrueTeamHeroInfo(teamId: number, uuid: string): Hero | undefined {
    return this.getHeroes(teamId).find((hero) => hero.uuid === uuid);
  }

  /** Returns a hero's gear in a team: its own four pieces of equipment, and the gear that was chosen for the team. */
  getTeamGear(teamId: number, heroUuid: string): HeroGear {
    const wornGear = this.teams.get(teamId)?.gear?.find((each) => each.heroUuid === heroUuid);
    const runes: Rune[] = [];
    for (const [pos, uuid] of wornGear?.runeUuids ?? new Dictionary<number, string>()) {
      const rune = RuneModule.Ins.getRuneByUuid(uuid);
      if (rune) runes.push({ ...rune, heroUuid, pos });
    }
    const toy = HeroArtifactModule.Ins.getArtifact(wornGear?.artifactUuid);
    const magical = MagicalModule.Ins.getMagical(wornGear?.magicalUuid);
    return { equips: gearOf(heroUuid).equips, toy, magical, runes };
  }

  /** Returns the ID of the hero who has this relic in a team. `heroUuid` is empty if no hero has it. */
  getTeamMagical(teamId: number, uuid: string): { heroUuid: string } {
    const wearer = this.teams.get(teamId)?.gear?.find(({ magicalUuid }) => magicalUuid === uuid);
    return { heroUuid: wearer?.heroUuid ?? '' };
  }

  /** Returns the gear that a hero has in a team, if this toy is part of the gear; otherwise undefined. */
  getTeamArtifacrt(teamId: number, uuid: string, heroUuid: string): TeamGear_BattleFormation_S2C | undefined {
    return this.teams
      .get(teamId)
      ?.gear?.find((wornGear) => wornGear.artifactUuid === uuid && wornGear.heroUuid === heroUuid);
  }

  /** Gives a piece of gear to a hero of a team. Without a `uuid`, removes the current piece. */
  changeGear(change: MessageOut<typeof ChangeTeamGear_BattleFormation_C2S>, onEnd?: OnEnd): void {
    BattleFormationProxy.Ins.ChangeTeamGearRequest(change, change.uuid ? [playEquipSound] : [], (failure) => {
      this.fetchNewGear(change);
      onEnd?.(failure);
    });
  }

  /**
   * Requests all gear of a type again if the team has a piece that the client doesn't know. This happens because a
   * piece that is taken from a stack gets a new ID.
   */
  private fetchNewGear({ teamId = MAIN_TEAM, type }: MessageOut<typeof ChangeTeamGear_BattleFormation_C2S>): void {
    const stores = [HeroArtifactModule, MagicalModule, RuneModule].map(({ Ins }) => Ins.store);
    const uuids = Array.from(this.teams.get(teamId)?.gear ?? [], gearUuidsOf).flat();
    const isKnown = uuids.every((uuid) => !uuid || stores.some((store) => store.find(uuid)));
    if (!isKnown) stores.find((store) => store.type === type)?.fetch();
  }

  /** Requests new positions and partners for the whole team. */
  changeTeam(teamId: number, slots: readonly TeamSlot_BattleFormation_S2C[], onEnd?: OnEnd): void {
    BattleFormationProxy.Ins.ChangeBattleTeamRequest({ teamId, slots }, [], onEnd);
  }
}

const gearUuidsOf = ({
  artifactUuid,
  magicalUuid,
  runeUuids,
}: TeamGear_BattleFormation_S2C): (string | undefined)[] => [
  artifactUuid,
  magicalUuid,
  ...(runeUuids?.getValues() ?? []),
];

export class BattleFormationUtil {
  static readonly teamIds: readonly number[] = Array.from({ length: EXTRA_TEAM_COUNT + 1 }, (_, teamId) => teamId);

  static getTeamName(teamId: number): string {
    return teamId === MAIN_TEAM ? '主队' : `${teamId}队`;
  }

  static isTeamUnlock(teamId: number, showTips = false): boolean {
    return teamId === MAIN_TEAM || UnlockMgr.Ins.checkPass(Module.BattleFormation + teamId, showTips).allow;
  }
}
