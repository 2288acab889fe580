import { HeroModule } from '#module/hero/HeroModule';
import type { HeroGrowth } from '#module/hero/train/HeroUpSectionSuccessView';
import { createSampleHeroes, sampleHero } from '../sampleHeroes';
import type { Samples } from '../views';

const HUSKY = 30;

/** `&star=5&awake=1` sets the hero's stars and awakening level. */
function raised(address: URLSearchParams): string {
  createSampleHeroes();
  const of = (name: string, usual: number) => Number(address.get(name) ?? usual);
  const hero = sampleHero(HUSKY, {
    star: of('star', 8),
    level: 112,
    sectionLevel: 7,
    awakeLevel: of('awake', 1),
    pos: 1,
  });
  HeroModule.Ins.addHero(hero);
  return hero.uuid!;
}

const growth = (before: Parameters<typeof sampleHero>[1], after: typeof before) => (): HeroGrowth => {
  createSampleHeroes();
  const same = { level: 112, sectionLevel: 7 };
  return { oldHero: sampleHero(HUSKY, { ...same, ...before }), newHero: sampleHero(HUSKY, { ...same, ...after }) };
};

const heroCode = 41003008;

export default {
  HeroUpStarSubView: (address: URLSearchParams) => ({ myHeroUuid: raised(address) }),
  HeroUpStarAutoExchangePanel: (address: URLSearchParams) => {
    raised(address);
    return { heroCode: heroCode + 4 };
  },
  HeroUpStarSuccessView: growth({ star: 8 }, { star: 9 }),
  HeroAwakeSuccessView: growth({ star: 8, awakeLevel: 1 }, { star: 8, awakeLevel: 2 }),
  HeroAwakeView: { heroCode, awakeLevel: 2 },
  HeroSkillAwakeDetailView: { heroCode, awakeLevel: 3, rank: 4 },
  SkillDetailPanel: { code: 2001, posInfo: { x: -200, y: -100, width: 100, height: 100 }, rank: 2 },
} satisfies Samples;
