/*
 * Builds the rows that compare two ranks: the rank itself, its level cap, then one row for each
 * attribute of the new rank.
 */
import { SummonerUtils } from '#config/growth/SummonerUtils';
import { SummonerUpSectionLO } from '#config/tables/summoner';
import { Json } from '#extension/collection/Json';
import { attributeChange, type ValueChange } from '../growth/HeroUpgradeAttrItem';

/** Returns the differences between two sections of the summoner, for display. */
export function sectionChanges(before: number, after: number): ValueChange[] {
  // Attributes are paired by index below, so both ranks must list them in the same order. An
  // attribute beyond the end of the old list gets undefined as its old value.
  const [old, now] = [before, after].map((section) => Json.parse(SummonerUpSectionLO.get(section)?.attr) ?? []);
  return [
    { name: '阶级：', leftAttr: before, rightAttr: after },
    { name: '等级上限：', leftAttr: SummonerUtils.getMaxLevel(before), rightAttr: SummonerUtils.getMaxLevel(after) },
    ...now.map(([type, value], i) => attributeChange(type, old[i]?.[1], value, 0)),
  ];
}
