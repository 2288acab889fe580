import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { nextStepOf } from '../hero/growHero';

/** Whether there is food for another level, and room above. */
export function canHeroRise(hero: Hero | undefined): boolean {
  if (!hero) return false;
  const { kind, cost, isBlocked } = nextStepOf(hero);
  return kind === 'level' && !isBlocked && EntityDataLoader.Ins.checkEnough(cost);
}
