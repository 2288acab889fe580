import { HeroUtils } from '#config/growth/HeroUtils';
import type { EntityTriple } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { EntityDataLoader, EntityGetWayType } from '../../entity/EntityDataLoader';
import type { GrowthButton } from '../../growth/GrowthButton';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import { findAwakening } from './awakening';
import { canUseWildShards, shardNeedOf } from './shards';

/** Raises a hero's stars, or shows where to get the missing shards. */
export function raiseStar(hero: Hero, button: GrowthButton): void {
  const { uuid, code } = hero;
  const next = HeroUtils.getNextStarRow(code);
  const shardNeed = shardNeedOf(code);
  if (!next || !shardNeed) return;
  const { price, otherCosts } = shardNeed;
  if (!canPay(otherCosts)) return;
  if (canUseWildShards(shardNeed)) JumpMgr.Ins.jumpTo('HeroUpStarAutoExchangePanel', { heroCode: code });
  else if (canPay([price])) {
    const onSuccess = createSuccessCallback(hero, 'HeroUpStarSuccessView', button, [price, ...otherCosts]);
    HeroProxy.Ins.HeroUpStarRequest({ uuid, starLevel: next.initStar }, [onSuccess], button.lock());
  }
}

export function awakenHero(hero: Hero, button: GrowthButton): void {
  const { uuid, code, awakeLevel = 0 } = hero;
  const next = findAwakening(code, awakeLevel + 1);
  if (!next || !canPay(next.cost)) return;
  const onSuccess = createSuccessCallback(hero, 'HeroAwakeSuccessView', button, next.cost);
  HeroProxy.Ins.AwakeHeroRequest({ uuid, awakeLevel: next.level }, [onSuccess], button.lock());
}

const canPay = (cost: readonly EntityTriple[]) => EntityDataLoader.Ins.checkEnough(cost, true, EntityGetWayType.Panel);

/**
 * Returns a callback for a successful upgrade. The callback shows the payment and celebrates the upgraded hero, even if
 * the page now shows another hero.
 */
function createSuccessCallback(
  oldHero: Hero,
  view: string,
  button: GrowthButton,
  cost: readonly EntityTriple[],
): () => void {
  const show = UIMgr.Ins.ifViewsUnchanged(() => {
    const newHero = HeroModule.Ins.getHero(oldHero.uuid);
    if (newHero) JumpMgr.Ins.jumpTo(view, { oldHero, newHero });
  });
  return () => {
    button.showPaid(cost);
    show();
  };
}
