import { HeroLO } from '#config/tables/hero';
import { List } from '#extension/collection/List';
import { BattleTeam_BattleDef_S2C } from '#proxy/BattleDefProto';
import type { FightOutcome } from '#rules/battle/ai/decideFight';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { toEntity } from '#rules/battle/entities';
import { fighterOf } from '#rules/battle/fighters';

/** Two sides of five heroes of the same level, others for each number. */
export function evenTeams(index: number, level = 50): List<BattleTeam_BattleDef_S2C> {
  const codes = HeroLO.store
    .getValues()
    .flatMap(({ code, isShow, initStar }) => (isShow && initStar === 1 ? code : []));
  return new List(
    ...[1, 2].map((camp) => {
      const team = new BattleTeam_BattleDef_S2C();
      team.camp = camp;
      for (let slot = 1; slot <= 5; slot++) {
        const code = codes[(index * 7 + camp * 25 + slot * 5) % codes.length];
        const fighter = fighterOf(camp * 1000 + 100 + slot, { code, level, sectionLevel: 2 });
        if (!fighter) throw new Error(`There is no hero ${code}`);
        team.entities.add(fighter);
      }
      return team;
    }),
  );
}

export const evenMatch = (index: number, level?: number): BattleEntityData[] =>
  evenTeams(index, level).flatMap(({ entities }) => entities.getArray().map((fighter) => toEntity(fighter, 0)));

/** Who won when, and what everybody had left, in one text. */
export const endOf = ({ result, round, entites }: FightOutcome): string =>
  [result, round, ...[...entites.values()].map(({ life }) => life)].join();
