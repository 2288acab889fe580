import type { HeroLO } from '#config/tables/hero';
import type { HeroDynamicModel } from '../common/hero/HeroDynamicModel';
import { loaderOf } from '../common/hero/heroLook';

/** Lets a boss stand there. They differ in build; each is as large beside the others as in fights. */
export function standBoss(model: HeroDynamicModel, boss: HeroLO, scale = 1.25): void {
  const { size } = loaderOf({ code: boss.code }).avatarConfig;
  model.code = boss.code;
  model.node.scale = (scale * size) / 100;
}
