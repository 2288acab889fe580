/*
 * Shows one hero before, during and after an upgrade. Views that look the hero up by id get it
 * through `addUpgradedHero`, which stores it in the hero module. The success views instead receive
 * an old and a new hero directly from `growthData`.
 */
import { HeroModule } from '#module/hero/HeroModule';
import type { HeroGrowth } from '#module/hero/train/HeroUpSectionSuccessView';
import { createSampleHero, createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

const HUSKY_NUMBER = 30;

/**
 * Adds an upgraded hero and returns its id. `&star=5&awake=1` sets the hero's stars and awakening level, which is the
 * number of improved skills.
 */
function addUpgradedHero(urlParams: URLSearchParams): string {
  createSampleHeroes();
  // The default applies only when the parameter is absent. Text that isn't a number becomes `NaN`.
  const readNumber = (name: string, defaultValue: number) => Number(urlParams.get(name) ?? defaultValue);
  const hero = createSampleHero(HUSKY_NUMBER, {
    star: readNumber('star', 8),
    level: 112,
    sectionLevel: 7,
    awakeLevel: readNumber('awake', 1),
    pos: 1,
  });
  HeroModule.Ins.addHero(hero);
  return hero.uuid!;
}

/**
 * Both heroes have the same number and common fields, so they differ only in what the caller
 * passes, for example 8 and 9 stars. `before` and `after` are spread last and can override the
 * common fields.
 */
const growthData = (before: Parameters<typeof createSampleHero>[1], after: typeof before) => (): HeroGrowth => {
  createSampleHeroes();
  const commonFields = { level: 112, sectionLevel: 7 };
  return {
    oldHero: createSampleHero(HUSKY_NUMBER, { ...commonFields, ...before }),
    newHero: createSampleHero(HUSKY_NUMBER, { ...commonFields, ...after }),
  };
};

const HERO_CODE = 41003008;

export default {
  HeroUpStarSubView: (urlParams: URLSearchParams) => ({ myHeroUuid: addUpgradedHero(urlParams) }),
  HeroUpStarAutoExchangePanel: (urlParams: URLSearchParams) => {
    addUpgradedHero(urlParams);
    // Gives 41003012. Only the last two digits change, so it is still the same hero.
    return { heroCode: HERO_CODE + 4 };
  },
  HeroUpStarSuccessView: growthData({ star: 8 }, { star: 9 }),
  HeroAwakeSuccessView: growthData({ star: 8, awakeLevel: 1 }, { star: 8, awakeLevel: 2 }),
  HeroAwakeView: { heroCode: HERO_CODE, awakeLevel: 2 },
  HeroSkillAwakeDetailView: { heroCode: HERO_CODE, awakeLevel: 3, rank: 4 },
  SkillDetailPanel: { code: 2001, posInfo: { x: -200, y: -100, width: 100, height: 100 }, rank: 2 },
} satisfies Samples;
