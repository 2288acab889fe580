import { SummonerUtils } from '#config/growth/SummonerUtils';
import { SummonerUpSectionLO } from '#config/tables/summoner';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { Json } from '#extension/collection/Json';
import type { ValueChange } from '../growth/HeroUpgradeAttrItem';

/** What a section of the player's leader has over the one before. */
export function sectionChanges(before: number, after: number): ValueChange[] {
  const [old, now] = [before, after].map((section) => Json.parse(SummonerUpSectionLO.get(section)?.attr) ?? []);
  return [
    { name: '阶级：', leftAttr: before, rightAttr: after },
    { name: '等级上限：', leftAttr: SummonerUtils.getMaxLevel(before), rightAttr: SummonerUtils.getMaxLevel(after) },
    ...now.map(([type, value], i): ValueChange => {
      const suffix = GeneralConfig.getAttrSuffix(type);
      return {
        name: `${GeneralConfig.getAttrName(type)}：`,
        leftAttr: GeneralConfig.getAttrValue(type, old[i]?.[1]),
        leftAttrSuffix: suffix,
        rightAttr: GeneralConfig.getAttrValue(type, value),
        rightAttrSuffix: suffix,
        formatValue: true,
      };
    }),
  ];
}
