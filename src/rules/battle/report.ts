import { List } from '#extension/collection/List';
import { type BattleActionVo, BattleRoundVo } from '#proxy/BattleDefProto';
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
    startOneRound: (roundNum) => writeRound(rounds, roundNum),
    pushBattleRes: (action) => writeAction(rounds, action),
  });
  // Who replays a fight has nothing to reckon: the numbers follow the events.
  for (const { actions } of rounds) {
    for (const action of actions) action.results = action.results.filter(({ isEventRes }) => !isEventRes);
  }
  return { outcome, rounds };
}

export function writeRound(rounds: List<BattleRoundVo>, roundNum: number): void {
  const round = new BattleRoundVo();
  round.roundNum = roundNum;
  rounds.add(round);
}

/** Writes down what somebody does in the newest round. Results that follow from it later join its list. */
export function writeAction(rounds: List<BattleRoundVo>, action: BattleActionVo): void {
  rounds[rounds.length - 1]?.actions.add(action);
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
  const results = rounds.flatMap(({ actions }) => actions.flatMap((action) => action.results));
  for (const { sourceId, baseResVo, isEventRes, isSham } of results) {
    // The numbers of an event come in results of their own.
    if (isEventRes || isSham) continue;
    const { entityId, value, buffAccount = [] } = baseResVo;
    if (value < 0) of(sourceId).dealt -= value;
    else if (value > 0) of(sourceId).healed += value;
    for (const change of [value, ...buffAccount.map((account) => account.value ?? 0)]) {
      if (change < 0) of(entityId).taken -= change;
    }
  }
  return sums;
}
