import type { EBattleResult_Battle_Enum } from '#proxy/BattleProto';
import type { BattleAgency } from '../BattleAgency';
import type { BattleEntityData } from '../BattleEntityData';
import { BattleAIMainLoop } from './BattleAIMainLoop';
import { BattleAIWorldData, type FightRules } from './BattleAIWorldData';

export interface FightOutcome {
  readonly result: EBattleResult_Battle_Enum | undefined;
  readonly round: number;
  /** Remaining life of the units, by entity id. */
  readonly entites: ReadonlyMap<number, { readonly life: number }>;
}

/** Ignores all events, for fights that aren't shown. */
export const SILENT_AGENCY: BattleAgency = {
  startOneRound() {},
  pushBattleRes() {},
  pushBattleCmdRes() {},
  endEndRound() {},
  waitClient: () => false,
  onWillFinish() {},
};

/** Simulates a whole fight at once. The same units and uuid always give the same result. */
export function simulateFight(
  units: readonly BattleEntityData[],
  rules: FightRules,
  agency: BattleAgency = SILENT_AGENCY,
): FightOutcome {
  const world = new BattleAIWorldData(agency, units, rules);
  new BattleAIMainLoop(world).simulateToEnd();
  return world;
}
