import { drawPrize } from '#config/gashapon';
import { GashaponConfig } from '#define/GashaConfig';
import { toList } from '#extension/collection/List';
import { BagModule } from '#module/bag/BagModule';
import { EGashaEventType, GashaponModule, priceOf } from '#module/gashapon/GashaponModule';
import { HeroModule } from '#module/hero/HeroModule';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

const { Type, Once, Ten } = GashaponConfig.High;

/**
 * Prepares hero draws that give both new heroes and copies of owned ones. `catch=41002901` sets the hero of the first
 * draw. `new` removes this hero from the player's heroes first.
 */
function prepareDraws(urlParams = new URLSearchParams()): void {
  createSampleHeroes();
  const ownedHero = HeroModule.Ins.heroList.find(({ code }) => isSameHero(code, Number(urlParams.get('catch') ?? 0)));
  if (urlParams.has('new') && ownedHero?.uuid) HeroModule.Ins.removeHeroes([ownedHero.uuid]);
  BagModule.Ins.addItems([{ code: priceOf(Once)![1], num: 28 }]);
  GashaponModule.Ins.updateInfo({ type: Type, freeTimes: urlParams.has('free') ? 1 : 0, draws: 13 });
}

/** Whether two codes belong to the same hero, regardless of stars. */
const isSameHero = (one = 0, other = 0) => Math.floor(one / 100) === Math.floor(other / 100);

/** Prizes of `count` draws, as the server would send them. The hero `firstHeroCode` is the first one. */
function createPrizes(count: number, firstHeroCode = 0) {
  return toList(
    Array.from({ length: count }, (_, i) => {
      const [type, code, num] = drawPrize(Type, i + 1, (i * 0.618 + 0.31) % 1);
      const prize =
        firstHeroCode && i === 0 ? { type: Entity.EEntityTypeHero, code: firstHeroCode, num: 1 } : { type, code, num };
      const heroType = Math.floor(prize.code / 100);
      const isCopy = prize.type === Entity.EEntityTypeHero && HeroModule.Ins.hasHeroBySubType(heroType);
      const shards = isCopy ? { type: Entity.EEntityTypeItem, code: heroType - 410000 + 31000000, num: 10 } : undefined;
      if (shards) BagModule.Ins.addItems([shards]);
      return { prize, shards };
    }),
  );
}

export default {
  /** Replaces the server: each draw creates its own prizes. */
  GashaponMainView: (urlParams = new URLSearchParams()) => {
    prepareDraws(urlParams);
    const module = GashaponModule.Ins;
    module.draw = (code) => {
      module.dispatchEvent(EGashaEventType.DrawStart);
      module.runLater(0.05, () =>
        module.onDrawn(createPrizes(code === Ten ? 10 : 1, Number(urlParams.get('catch') ?? 0))),
      );
    };
  },
  GashaponResultView: (urlParams = new URLSearchParams()) => {
    prepareDraws();
    GashaponModule.Ins.onDrawn(createPrizes(urlParams.has('one') ? 1 : 10));
  },
  GashaponDetailPanel: () => prepareDraws(),
} satisfies Samples;
