import { HeroLO } from '#config/tables/hero';
import type { FightOutcome } from '#rules/battle/ai/decideFight';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { toEntity } from '#rules/battle/entities';
import { fighterOf } from '#rules/battle/fighters';

/** Five heroes against five of the same level, others for each number. */
export function evenMatch(index: number, level = 50): BattleEntityData[] {
  const codes = HeroLO.store
    .getValues()
    .flatMap(({ code, isShow, initStar }) => (isShow && initStar === 1 ? code : []));
  return [1101, 1102, 1103, 1104, 1105, 2101, 2102, 2103, 2104, 2105].map((entityId, i) => {
    const code = codes[(index * 7 + i * 5) % codes.length];
    const fighter = fighterOf(entityId, { code, level, sectionLevel: 2 });
    if (!fighter) throw new Error(`There is no hero ${code}`);
    return toEntity(fighter, 0);
  });
}

/** Who won when, and what everybody had left, in one text. */
export const endOf = ({ result, round, entites }: FightOutcome): string =>
  [result, round, ...[...entites.values()].map(({ life }) => life)].join();
