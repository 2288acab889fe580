import { Json } from '#extension/collection/Json';
import type { EntityTriple } from '../schema/entities';
import type { AttrList } from '../tables/attribute';
import { SummonerDermaLO, SummonerDestinyLO, SummonerUpGradeLO, SummonerUpSectionLO } from '../tables/summoner';
import { sumTriples } from './costs';
import { type CanPay, type GrowthStep, getCanUpLevelAndCostInfo, NO_STEP } from './GrowthStep';
import { fromRows } from './rows';

/** The player's leader as he has been raised. */
export interface RaisedSummoner {
  level?: number;
  sectionLevel?: number;
  /** So many points of his destiny shine. */
  destiny?: number;
}

/** He casts so many skills, one after another. */
export const SUMMONER_SKILLS = 4;

const destinyPath = fromRows(SummonerDestinyLO.store, () => SummonerDestinyLO.store.getValues().getArray());

/** The rules by which he grows. Client and server go by the same ones. */
export class SummonerUtils {
  /** The level that a section ends at. His heroes come no further either. */
  static getMaxLevel(sectionLevel = 0): number {
    return SummonerUpSectionLO.get(sectionLevel)?.levelLimit ?? SummonerUpGradeLO.store.length - 1;
  }

  /** His next step is another section, not another level. */
  static isUpSectionLevel({ level = 0, sectionLevel = 0 }: RaisedSummoner): boolean {
    return level >= SummonerUtils.getMaxLevel(sectionLevel) && SummonerUpSectionLO.get(sectionLevel + 1) !== undefined;
  }

  /** What leads to a level from the one below. */
  static getSummonerLevelCfgCost(level: number): readonly EntityTriple[] {
    return Json.parse(SummonerUpGradeLO.get(level)?.cost) ?? [];
  }

  /** What leads out of a section. */
  static getSummonerUpSectionCost(sectionLevel = 0): readonly EntityTriple[] {
    return Json.parse(SummonerUpSectionLO.get(sectionLevel)?.cost) ?? [];
  }

  static getNextStep(summoner: RaisedSummoner, canPay: CanPay): GrowthStep {
    const { level = 0, sectionLevel = 0 } = summoner;
    if (SummonerUtils.isUpSectionLevel(summoner)) {
      const cost = SummonerUtils.getSummonerUpSectionCost(sectionLevel);
      return { kind: 'section', upLevel: 0, cost, isBlocked: false };
    }
    const end = SummonerUtils.getMaxLevel(sectionLevel);
    if (level >= end) return NO_STEP;
    const priceOf = (from: number) => SummonerUtils.getSummonerLevelCfgCost(from + 1);
    // What he eats makes all of them stronger: he gets one half, and his pack the other.
    const canShare: CanPay = (cost) => canPay(sumTriples(cost, cost));
    return getCanUpLevelAndCostInfo(level, end, priceOf, canShare);
  }

  /** The skin that everybody has, and wears without a choice. */
  static getFirstSkin(): number {
    return SummonerDermaLO.store.find(({ startDerma }) => startDerma === 1)?.code ?? 0;
  }

  /** The points of his destiny, one after another. */
  static getDestinyPath(): readonly SummonerDestinyLO[] {
    return destinyPath();
  }

  /** The skills that his destiny has taught him. */
  static getLearntSkills({ destiny = 0 }: RaisedSummoner): number[] {
    const shining = SummonerUtils.getDestinyPath().slice(0, destiny);
    return shining.flatMap(({ desSkill }) => Json.parse(desSkill) ?? []);
  }

  /** What he gives his whole pack: the lists of his level, his section and his destiny. */
  static getAttributes({ level = 0, sectionLevel = 0, destiny = 0 }: RaisedSummoner): AttrList[] {
    const points = SummonerUtils.getDestinyPath().slice(0, destiny);
    return [
      SummonerUpGradeLO.get(level)?.attr,
      SummonerUpSectionLO.get(sectionLevel)?.attr,
      ...points.map(({ baseAttr }) => baseAttr),
    ].map((text) => Json.parseOnce(text) ?? []);
  }
}
