import { CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { ConfigMgr } from '../ConfigMgr';
import { CanyonLO } from '../tables/challenge';

/** A player's state in the canyon. */
export interface CanyonState {
  readonly stageId?: number;
  readonly hStageId?: number;
  readonly cTimes?: number;
  readonly isNewRound?: boolean;
  readonly hasMoppedUp?: boolean;
  readonly status?: Status;
}

/** Number of the next wave, or of the last one if all are won. */
export const getNextWave = ({ stageId = 1 }: CanyonState = {}): number => Math.min(stageId, CanyonLO.store.length);

/**
 * Action of the main button. `rest`: the canyon is closed today. `done`: all waves of this week are won. `sweep`: wins
 * earlier waves again without a fight.
 */
export type CanyonAction = 'rest' | 'done' | 'talents' | 'lineUp' | 'fight' | 'sweep' | 'buy';

const ACTION_BY_STATUS = {
  [Status.SweepTalents]: 'talents',
  [Status.LineUp]: 'lineUp',
  [Status.NextFight]: 'fight',
  [Status.Fight]: 'fight',
  [Status.Talent]: 'fight',
} as const;

/** Returns the action of the canyon's main button. Client and server both use this function. */
export function getCanyonAction(stage: CanyonState, isOpen: boolean): CanyonAction {
  const { stageId = 1, cTimes = 0, isNewRound, hasMoppedUp, status = Status.Over } = stage;
  if (!isOpen) return 'rest';
  if (status !== Status.Over) return ACTION_BY_STATUS[status];
  if (!isNewRound && stageId > CanyonLO.store.length) return 'done';
  if (cTimes === 0) return 'buy';
  return hasMoppedUp ? 'lineUp' : 'sweep';
}

/**
 * Returns the number of the last wave that a sweep wins without a fight; 0 or less if no sweep is possible. `passed` is
 * the number of waves that the player has won before.
 */
export const getLastSweptWave = (passed: number): number => passed - ConfigMgr.getConstValue('CanyonMopUpSectionNum');

/** Number of waves after which the player gets a talent. */
export const WAVES_PER_TALENT = 3;
