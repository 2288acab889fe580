import * as CanyonHeroProto from '#proxy/CanyonHeroProto';
import { feature } from '#sandbox/core/Feature';
import type { Player } from '#sandbox/core/Player';
import { canyon } from './run';

/** Whoever isn't named is sound. */
const wounds = (player: Player) => ({
  heros: Object.entries(canyon(player).run.lives).map(([uuid, life]) => ({
    hero: { uuid, life: Math.ceil(1000 * life) },
    isAlive: life > 0,
  })),
});

export const tellWounds = (player: Player): void =>
  player.tell(CanyonHeroProto.CanyonHerosP_CanyonHero_S2C, wounds(player));

feature(CanyonHeroProto, { GetCanyonHeros: ({ player }) => wounds(player) });
