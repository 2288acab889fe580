/*
 * Fills the hero module for the views that list or choose heroes. Each sample begins with
 * `createSampleHeroes` and then adds what its view needs on top, such as stronger heroes or items.
 */
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BagModule } from '#module/bag/BagModule';
import { HeroModule } from '#module/hero/HeroModule';
import type { HeroChoice } from '#module/hero/roster/HeroSelectView';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { createSampleHero, createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

export default {
  /** `HeroMainView?late=1` shows heroes after years of play, whose numbers need the most space. */
  HeroMainView: (urlParams: URLSearchParams) => {
    createSampleHeroes();
    if (!urlParams.has('late')) return;
    const strongHero = { star: 15, level: 199, sectionLevel: 11, fightCap: 98_765_432_100 };
    // The index gives the positions 1 to 5, so each of the strong heroes has its own place.
    HeroModule.Ins.addHeroes(
      [30, 29, 27, 19, 12].map((heroNumber, i) => createSampleHero(heroNumber, { ...strongHero, pos: i + 1 })),
    );
  },
  HeroBagView: () => {
    createSampleHeroes();
    UnlockMgr.Ins.setCheck(Unlock.Level, () => true);
    // Gives 50 each of the items 31000004 and 31000014.
    BagModule.Ins.addItems([4, 14].map((heroNumber) => ({ code: 31000000 + heroNumber, num: 50 })));
  },
  HeroSelectView: (): HeroChoice => {
    createSampleHeroes();
    return { onSelect() {} };
  },
} satisfies Samples;
