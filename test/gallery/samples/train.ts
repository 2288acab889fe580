import { HeroModule } from '#module/hero/HeroModule';
import type { HeroTraining } from '#module/hero/train/HeroQuickTrainView';
import type { HeroGrowth } from '#module/hero/train/HeroUpSectionSuccessView';
import { createSampleHero, createSampleHeroes, setUpTeam } from '../sampleHeroes';
import { equipSampleRunes } from '../sampleRunes';
import type { Samples } from '../views';

/**
 * Returns the id of a hero in the formation. `?place=3` selects another position than the first. Sample heroes are
 * created only if the client has no heroes yet.
 */
function getHeroUuid(urlParams?: URLSearchParams): string {
  if (!HeroModule.Ins.getHeroInfoRequestDone) equipSampleRunes();
  return HeroModule.Ins.uuidListOnPos[Number(urlParams?.get('place') ?? 1) - 1];
}

export default {
  HeroQuickTrainView: (urlParams?: URLSearchParams): HeroTraining => ({
    heroUuid: getHeroUuid(urlParams),
    type: Number(urlParams?.get('page') ?? 0),
  }),
  HeroUpLevelSubView: () => ({ myHeroUuid: getHeroUuid() }),
  HeroUpSectionView: () => {
    const heroUuid = getHeroUuid();
    HeroModule.Ins.addHero(createSampleHero(30, { star: 8, level: 40, sectionLevel: 1, pos: 1 }));
    return { heroUuid };
  },
  BattleFormationTeamHeroTrainView: () => {
    const partnerUuid = getHeroUuid();
    setUpTeam(1, [{ pos: 1, uuid: 'hero-22', partnerUuid }]);
    return { teamId: 1, heroUuid: 'hero-22' };
  },
  HeroUpSectionSuccessView: (): HeroGrowth => {
    createSampleHeroes();
    const [, hero] = HeroModule.Ins.getOnPosHerosInfo();
    return {
      oldHero: createSampleHero(29, { star: 9, level: 20, sectionLevel: 1 }),
      newHero: { ...createSampleHero(29, { star: 9, level: 20, sectionLevel: 2 }), uuid: hero.uuid },
    };
  },
} satisfies Samples;
