import { HangUpLO } from './tables/stage';

/** Returns the campaign stages with a boss. They have a single wave. */
export const bossStages = (): number[] =>
  HangUpLO.store
    .getValues()
    .filter(({ round }) => round?.length === 1)
    .map(({ id }) => id);
