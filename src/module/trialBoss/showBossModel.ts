import type { HeroLO } from '#config/tables/hero';
import type { HeroDynamicModel } from '../common/hero/HeroDynamicModel';
import { heroLoaderOf } from '../common/hero/heroDisplay';

/** Shows the model of a boss. Its size relative to other bosses is the same as in fights. */
export function showBossModel(model: HeroDynamicModel, boss: HeroLO, scale = 1.25): void {
  const { size } = heroLoaderOf({ code: boss.code }).avatarConfig;
  model.code = boss.code;
  model.node.scale = (scale * size) / 100;
}
