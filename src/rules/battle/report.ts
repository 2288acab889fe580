import { List } from '#extension/collection/List';
import { BattleRoundVo } from '#proxy/BattleDefProto';
import type { FightRules } from './ai/BattleAIWorldData';
import { decideFight, type FightOutcome, NOBODY } from './ai/decideFight';
import type { BattleEntityData } from './BattleEntityData';

/** Decides a whole fight at once and writes down all that happens in it. */
export function reportFight(
  units: readonly BattleEntityData[],
  rules: FightRules,
): { outcome: FightOutcome; rounds: List<BattleRoundVo> } {
  const rounds = new List<BattleRoundVo>();
  const outcome = decideFight(units, rules, {
    ...NOBODY,
    startOneRound(roundNum) {
      const round = new BattleRoundVo();
      round.roundNum = roundNum;
      rounds.add(round);
    },
    pushBattleRes(action) {
      rounds[rounds.length - 1].actions.add(action);
    },
  });
  // Who replays a fight has nothing to reckon: the numbers follow the events.
  for (const { actions } of rounds) {
    for (const action of actions) action.results = action.results.filter(({ isEventRes }) => !isEventRes);
  }
  return { outcome, rounds };
}

/** What one unit did in a fight, and what was done to it. */
export interface UnitSum {
  dealt: number;
  healed: number;
  taken: number;
}

/** By entity id. What buffs take has nobody who dealt it. */
export function sumUp(rounds: readonly BattleRoundVo[]): Map<number, UnitSum> {
  const sums = new Map<number, UnitSum>();
  const of = (entityId: number): UnitSum => {
    const sum = sums.get(entityId) ?? { dealt: 0, healed: 0, taken: 0 };
    sums.set(entityId, sum);
    return sum;
  };
  for (const { sourceId, baseResVo } of rounds.flatMap(({ actions }) => actions.flatMap(({ results }) => results))) {
    const { entityId, value, buffAccount = [] } = baseResVo;
    if (value < 0) of(sourceId).dealt -= value;
    else if (value > 0) of(sourceId).healed += value;
    for (const change of [value, ...buffAccount.map((account) => account.value ?? 0)]) {
      if (change < 0) of(entityId).taken -= change;
    }
  }
  return sums;
}
