import { ConstLO } from '#config/tables/constant';
import { HOUR } from '#define/Time';
import type { Triple } from './trade';

declare module '#config/tables/constant' {
  interface Constants {
    NewPlayerRewards: readonly Triple[];
  }
}

/** What every new player gets. */
export const startingEntities = (): readonly Triple[] => ConstLO.value('NewPlayerRewards') ?? [];

/** So long does the idle campaign accumulate, in seconds. */
export const startingHangUpLimit = 8 * HOUR;
