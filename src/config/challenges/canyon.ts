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
export const nextWave = ({ stageId = 1 }: CanyonState = {}): number => Math.min(stageId, CanyonLO.store.length);

/** Action of the main button. `rest`: the canyon is closed today. `done`: all waves of this week are won. */
export type CanyonAction = 'rest' | 'done' | 'talents' | 'lineUp' | 'fight' | 'sweep' | 'buy';

const ACTION_BY_STATUS = {
  [Status.SweepTalents]: 'talents',
  [Status.LineUp]: 'lineUp',
  [Status.NextFight]: 'fight',
  [Status.Fight]: 'fight',
  [Status.Talent]: 'fight',
} as const;

/** Returns the action of the main button. Red dot, entrance and server use the same rule. */
export function canyonAction(stage: CanyonState, isOpen: boolean): CanyonAction {
  const { stageId = 1, cTimes = 0, isNewRound, hasMoppedUp, status = Status.Over } = stage;
  if (!isOpen) return 'rest';
  if (status !== Status.Over) return ACTION_BY_STATUS[status];
  if (!isNewRound && stageId > CanyonLO.store.length) return 'done';
  if (cTimes === 0) return 'buy';
  return hasMoppedUp ? 'lineUp' : 'sweep';
}

/**
 * Number of the last wave that a sweep covers, if `passed` waves were won before. There is no sweep if it is 0 or less.
 */
export const lastSweptWave = (passed: number): number => passed - ConfigMgr.getConstValue('CanyonMopUpSectionNum');

/** Number of waves after which the player gets a talent. */
export const WAVES_PER_TALENT = 3;
