import { List } from '#extension/collection/List';
import { type BattleActionVo, BattleRoundVo } from '#proxy/BattleDefProto';
import type { FightRules } from './ai/BattleAIWorldData';
import { type FightOutcome, SILENT_AGENCY, simulateFight } from './ai/simulateFight';
import type { BattleEntityData } from './BattleEntityData';

/** Simulates a whole fight at once. Returns its outcome and everything that happens in it. */
export function simulateWithReport(
  units: readonly BattleEntityData[],
  rules: FightRules,
): { outcome: FightOutcome; rounds: List<BattleRoundVo> } {
  const rounds = new List<BattleRoundVo>();
  const outcome = simulateFight(units, rules, {
    ...SILENT_AGENCY,
    startOneRound: (roundNum) => writeRound(rounds, roundNum),
    pushBattleRes: (action) => writeAction(rounds, action),
  });
  // Removes event results. They only announce damage, and a replay finds the damage in the results that follow.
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

/** Adds a unit's action to the newest round. The simulation later adds further results to the same action. */
export function writeAction(rounds: List<BattleRoundVo>, action: BattleActionVo): void {
  rounds[rounds.length - 1]?.actions.add(action);
}

/** Total damage and healing of one unit in a fight. */
export interface UnitTotals {
  dealt: number;
  healed: number;
  taken: number;
}

/**
 * Returns the damage and healing of each unit, by entity id. Damage from buffs only counts as damage taken, because it
 * has no source.
 */
export function calculateUnitTotals(rounds: readonly BattleRoundVo[]): Map<number, UnitTotals> {
  const totals = new Map<number, UnitTotals>();
  const totalsOf = (entityId: number): UnitTotals => {
    const unitTotals = totals.get(entityId) ?? { dealt: 0, healed: 0, taken: 0 };
    totals.set(entityId, unitTotals);
    return unitTotals;
  };
  const results = rounds.flatMap(({ actions }) => actions.flatMap((action) => action.results));
  for (const { sourceId, baseResVo, isEventRes, isSham } of results) {
    // Event results only announce damage. The damage itself is in separate results.
    if (isEventRes || isSham) continue;
    const { entityId, value, buffAccount = [] } = baseResVo;
    if (value < 0) totalsOf(sourceId).dealt -= value;
    else if (value > 0) totalsOf(sourceId).healed += value;
    for (const change of [value, ...buffAccount.map((account) => account.value ?? 0)]) {
      if (change < 0) totalsOf(entityId).taken -= change;
    }
  }
  return totals;
}
