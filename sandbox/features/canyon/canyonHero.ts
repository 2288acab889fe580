import * as CanyonHeroProto from '#proxy/CanyonHeroProto';
import type { Player } from '#sandbox/core/Player';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { canyonState } from './run';

/** Returns the heroes who were hurt in the run. `life` is the remaining life in thousandths of the full life. */
export const woundedHeroes = (player: Player) =>
  Object.entries(canyonState(player).run.lives).map(([uuid, life]) => ({
    hero: { uuid, life: Math.ceil(1000 * life) },
    isAlive: life > 0,
  }));

handleRequests(CanyonHeroProto, { GetCanyonHeros: ({ player }) => ({ heros: woundedHeroes(player) }) });
