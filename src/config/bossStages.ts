import { HangUpLO } from './tables/stage';

/** Returns the ids of the campaign stages with a boss. These are the stages with a single wave. */
export const bossStages = (): number[] =>
  HangUpLO.store
    .getValues()
    .filter(({ round }) => round?.length === 1)
    .map(({ id }) => id);
