import { HangUpLO } from './tables/stage';

/** The stages of the campaign that end with a boss: he comes alone. */
export const bossStages = (): number[] =>
  HangUpLO.store
    .getValues()
    .filter(({ round }) => round?.length === 1)
    .map(({ id }) => id);
