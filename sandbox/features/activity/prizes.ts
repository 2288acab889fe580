import { prizeNow } from '#rules/activities/prizes';
import type { Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { foodASecond } from '../campaign/pot';

/** What the rows of activities name, as it is worth to the player now. */
export const atStage = (player: Player, entities: readonly Triple[]): Triple[] =>
  entities.map((entity) => prizeNow(entity, foodASecond(player)));
