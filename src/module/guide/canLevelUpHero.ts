import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { getNextHeroUpgrade } from '../hero/growHero';

/** Whether the player can pay for the hero's next level, and the leader's rank allows it. */
export function canLevelUpHero(hero: Hero | undefined): boolean {
  if (!hero) return false;
  const { kind, cost, isBlocked } = getNextHeroUpgrade(hero);
  return kind === 'level' && !isBlocked && EntityDataLoader.Ins.checkEnough(cost);
}
