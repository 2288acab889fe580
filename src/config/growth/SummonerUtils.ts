import { Json } from '#extension/collection/Json';
import type { EntityTriple } from '../schema/entities';
import type { AttrList } from '../tables/attribute';
import { SummonerDermaLO, SummonerDestinyLO, SummonerUpGradeLO, SummonerUpSectionLO } from '../tables/summoner';
import { sumTriples } from './costs';
import { type CanPay, type GrowthStep, getCanUpLevelAndCostInfo, NO_STEP } from './GrowthStep';
import { createRowCache } from './rows';

/** Upgrades of the player's leader. */
export interface UpgradedSummoner {
  level?: number;
  sectionLevel?: number;
  /** Number of points that the player has activated on the destiny path, a series of upgrades for the leader. */
  destiny?: number;
}

/** Number of skills that the leader uses in a fight. */
export const MAX_SUMMONER_SKILLS = 4;

const destinyPath = createRowCache(SummonerDestinyLO.store, () => SummonerDestinyLO.store.getValues().getArray());

/** Rules for upgrading the player's leader, shared by client and server. */
export class SummonerUtils {
  /** Returns the leader's maximum level at a rank. This maximum also applies to the levels of the heroes. */
  static getMaxLevel(sectionLevel = 0): number {
    return SummonerUpSectionLO.get(sectionLevel)?.levelLimit ?? SummonerUpGradeLO.store.length - 1;
  }

  /** Whether the leader needs the next rank before the next level. */
  static isUpSectionLevel({ level = 0, sectionLevel = 0 }: UpgradedSummoner): boolean {
    return level >= SummonerUtils.getMaxLevel(sectionLevel) && SummonerUpSectionLO.get(sectionLevel + 1) !== undefined;
  }

  /** Returns the cost of reaching `level` from the level below. */
  static getSummonerLevelCfgCost(level: number): readonly EntityTriple[] {
    return Json.parse(SummonerUpGradeLO.get(level)?.cost) ?? [];
  }

  /** Returns the cost of the next rank. */
  static getSummonerUpSectionCost(sectionLevel = 0): readonly EntityTriple[] {
    return Json.parse(SummonerUpSectionLO.get(sectionLevel)?.cost) ?? [];
  }

  static getNextStep(summoner: UpgradedSummoner, canPay: CanPay): GrowthStep {
    const { level = 0, sectionLevel = 0 } = summoner;
    if (SummonerUtils.isUpSectionLevel(summoner)) {
      const cost = SummonerUtils.getSummonerUpSectionCost(sectionLevel);
      return { kind: 'section', upLevel: 0, cost, isBlocked: false };
    }
    const sectionMaxLevel = SummonerUtils.getMaxLevel(sectionLevel);
    if (level >= sectionMaxLevel) return NO_STEP;
    const priceOf = (from: number) => SummonerUtils.getSummonerLevelCfgCost(from + 1);
    // Checks whether the player could pay the cost twice. This way, the leader's upgrades leave half of the food for
    // the heroes.
    const canPayTwice: CanPay = (cost) => canPay(sumTriples(cost, cost));
    return getCanUpLevelAndCostInfo(level, sectionMaxLevel, priceOf, canPayTwice);
  }

  /** Returns the default skin of the leader. */
  static getDefaultSkin(): number {
    return SummonerDermaLO.store.find(({ startDerma }) => startDerma === 1)?.code ?? 0;
  }

  /** Returns the points of the leader's destiny path, in order. */
  static getDestinyPath(): readonly SummonerDestinyLO[] {
    return destinyPath();
  }

  /** Returns the skills from the activated points of the destiny path. */
  static getLearntSkills({ destiny = 0 }: UpgradedSummoner): number[] {
    const activatedPoints = SummonerUtils.getDestinyPath().slice(0, destiny);
    return activatedPoints.flatMap(({ desSkill }) => Json.parse(desSkill) ?? []);
  }

  /** Returns the attributes that the whole team gains from the leader's level, rank and destiny path. */
  static getAttributes({ level = 0, sectionLevel = 0, destiny = 0 }: UpgradedSummoner): AttrList[] {
    const points = SummonerUtils.getDestinyPath().slice(0, destiny);
    return [
      SummonerUpGradeLO.get(level)?.attr,
      SummonerUpSectionLO.get(sectionLevel)?.attr,
      ...points.map(({ baseAttr }) => baseAttr),
    ].map((text) => Json.parseOnce(text) ?? []);
  }
}
