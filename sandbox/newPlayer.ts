import { ConstLO } from '#config/tables/constant';
import { Json } from '#extension/collection/Json';
import type { Triple } from './trade';

/** What every new player gets. */
export const startingEntities = (): readonly Triple[] =>
  Json.parse<readonly Triple[]>(ConstLO.get('NewPlayerRewards')?.constValue ?? '') ?? [];

/** So long does the idle campaign accumulate, in seconds. */
export const startingHangUpLimit = 8 * 3600;
