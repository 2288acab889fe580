import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BagModule } from '#module/bag/BagModule';
import { HeroModule } from '#module/hero/HeroModule';
import type { HeroChoice } from '#module/hero/roster/HeroSelectView';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { createSampleHeroes, sampleHero } from '../sampleHeroes';
import type { Samples } from '../views';

export default {
  /** `HeroMainView?late=1` shows heroes after years of play, whose numbers need the most space. */
  HeroMainView: (address: URLSearchParams) => {
    createSampleHeroes();
    if (!address.has('late')) return;
    const late = { star: 15, level: 199, sectionLevel: 11, fightCap: 98_765_432_100 };
    HeroModule.Ins.addHeroes([30, 29, 27, 19, 12].map((kind, i) => sampleHero(kind, { ...late, pos: i + 1 })));
  },
  HeroBagView: () => {
    createSampleHeroes();
    UnlockMgr.Ins.setCheck(Unlock.Level, () => true);
    BagModule.Ins.addItems([4, 14].map((kind) => ({ code: 31000000 + kind, num: 50 })));
  },
  HeroSelectView: (): HeroChoice => {
    createSampleHeroes();
    return { onSelect() {} };
  },
} satisfies Samples;
