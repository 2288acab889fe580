import { SummonerUtils } from '#config/growth/SummonerUtils';
import { SummonerUpSectionLO } from '#config/tables/summoner';
import { Json } from '#extension/collection/Json';
import { createAttributeChange, type ValueChange } from '../growth/HeroUpgradeAttrItem';

/** Returns the values that differ between two ranks of the leader. The panels show them to the player. */
export function getSectionChanges(before: number, after: number): ValueChange[] {
  const [oldAttributes, newAttributes] = [before, after].map(
    (section) => Json.parse(SummonerUpSectionLO.get(section)?.attr) ?? [],
  );
  return [
    { name: '阶级：', leftAttr: before, rightAttr: after },
    { name: '等级上限：', leftAttr: SummonerUtils.getMaxLevel(before), rightAttr: SummonerUtils.getMaxLevel(after) },
    ...newAttributes.map(([type, value], i) => createAttributeChange(type, oldAttributes[i]?.[1], value, 0)),
  ];
}
