import type { EntityRecord } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import { HeroArtifactLO } from '#config/tables/toy';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { HeroArtifact_GameDef_S2C as Toy } from '#proxy/GameDefProto';
import { BattleFormationModule } from '../../formation/teams/BattleFormationModule';
import { calculateStatsWithGear, gearOf } from '../../gear/gearOf';
import { HeroArtifactModule } from '../../gear/HeroArtifactModule';
import { HeroModule } from '../../hero/HeroModule';
import type { ToyDetails } from '../toyDetails';
import type { ToyRecipient } from '../wearToy';

/** A toy that a hero could wear. */
export interface ToyChoice extends ToyDetails {
  readonly toyInfo: Toy;
  readonly heroUUid: string;
  readonly baseItemData: EntityRecord;
  readonly name: string;
  readonly color: number;
  /** Change of the hero's strength if it wore the toy. */
  readonly strengthChange: number;
  /** Whether this is the best toy for the hero among those that no hero wears. */
  readonly isBest?: boolean;
  /** Whether the toy was made for this hero. */
  readonly isMadeForHero: boolean;
  /** Uuid of the hero that wears the toy now; '' if no hero wears it. */
  readonly wearerUuid: string;
}

/**
 * Returns all toys that the hero doesn't wear. Toys that no other hero wears come first, sorted by how much they help
 * the hero.
 */
export function listToyChoices({ heroUuid, teamId }: ToyRecipient): ToyChoice[] {
  const teams = BattleFormationModule.Ins;
  const hero = teamId ? teams.getTrueTeamHeroInfo(teamId, heroUuid) : HeroModule.Ins.getHero(heroUuid);
  if (!hero) return [];
  const gear = teamId ? teams.getTeamGear(teamId, heroUuid) : gearOf(heroUuid);
  const subType = HeroLO.get(hero.code ?? 0)?.subType;
  const currentStrength = calculateStatsWithGear(hero, gear, gear).fightCap;
  const wearerUuidOf = teamId ? createTeamWearerFinder(teamId) : ({ heroUuid: wearerUuid = '' }: Toy) => wearerUuid;
  // Changes of the hero's strength, by toy code. Each change is calculated only once, because toys with the same code
  // have the same effect.
  const strengthChanges = new Map<number, number>();
  const strengthChangeOf = (code: number): number => {
    const strengthChange =
      strengthChanges.get(code) ??
      calculateStatsWithGear(hero, gear, { ...gear, toy: { code } }).fightCap - currentStrength;
    strengthChanges.set(code, strengthChange);
    return strengthChange;
  };
  const choices = HeroArtifactModule.Ins.artifactList.flatMap((toyInfo): ToyChoice[] => {
    const { code = 0, num } = toyInfo;
    const row = HeroArtifactLO.get(code);
    const wearerUuid = wearerUuidOf(toyInfo);
    if (!row || wearerUuid === heroUuid) return [];
    const { name, color, exType } = row;
    const baseItemData = { type: Entity.EEntityTypeHeroArtifact, code, num, originData: toyInfo };
    const isMadeForHero = exType > 0 && exType === subType;
    return [
      {
        toyInfo,
        heroUUid: heroUuid,
        teamId,
        baseItemData,
        name,
        color,
        strengthChange: strengthChangeOf(code),
        isMadeForHero,
        wearerUuid,
      },
    ];
  });
  choices.sort(
    (a, b) => Number(a.wearerUuid !== '') - Number(b.wearerUuid !== '') || b.strengthChange - a.strengthChange,
  );
  const [best, ...others] = choices;
  return best?.strengthChange > 0 && !best.wearerUuid ? [{ ...best, isBest: true }, ...others] : choices;
}

/**
 * Returns a function that finds the hero in this battle team that wears a toy. The function ignores gear that heroes
 * wear outside the team.
 */
function createTeamWearerFinder(teamId: number): (toy: Toy) => string {
  const wearers = new Map<string, string>();
  for (const { uuid = '' } of BattleFormationModule.Ins.getTeam(teamId)) {
    const worn = BattleFormationModule.Ins.getTeamGear(teamId, uuid).toy?.uuid;
    if (worn) wearers.set(worn, uuid);
  }
  return ({ uuid = '' }) => wearers.get(uuid) ?? '';
}
