import { CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { ConfigMgr } from '../ConfigMgr';
import { CanyonLO } from '../tables/challenge';

/** How the canyon stands for a player. */
export interface CanyonStage {
  readonly stageId?: number;
  readonly hStageId?: number;
  readonly cTimes?: number;
  readonly isNewRound?: boolean;
  readonly hasMoppedUp?: boolean;
  readonly status?: Status;
}

/** The wave that is to come. Whoever has won all stays at the last one. */
export const nextWave = ({ stageId = 1 }: CanyonStage = {}): number => Math.min(stageId, CanyonLO.store.length);

/** What a tap on the main button leads to. `rest` is a time without fights, `done` a week without waves. */
export type CanyonDeed = 'rest' | 'done' | 'talents' | 'lineUp' | 'fight' | 'sweep' | 'buy';

const UNDER_WAY = {
  [Status.SweepTalents]: 'talents',
  [Status.LineUp]: 'lineUp',
  [Status.NextFight]: 'fight',
  [Status.Fight]: 'fight',
  [Status.Talent]: 'fight',
} as const;

/** Button, red dot, entrance and server go by it. */
export function canyonDeed(stage: CanyonStage, isOpen: boolean): CanyonDeed {
  const { stageId = 1, cTimes = 0, isNewRound, hasMoppedUp, status = Status.Over } = stage;
  if (!isOpen) return 'rest';
  if (status !== Status.Over) return UNDER_WAY[status];
  if (!isNewRound && stageId > CanyonLO.store.length) return 'done';
  if (cTimes === 0) return 'buy';
  return hasMoppedUp ? 'lineUp' : 'sweep';
}

/** Up to this wave a sweep leads whoever has passed so many; there may be none. */
export const sweepTarget = (passed: number): number => passed - ConfigMgr.getConstValue('CanyonMopUpSectionNum');

/** After every third wave the player gets a talent. */
export const WAVES_A_TALENT = 3;
