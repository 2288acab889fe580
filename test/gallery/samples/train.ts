import { HeroModule } from '#module/hero/HeroModule';
import type { HeroTraining } from '#module/hero/train/HeroQuickTrainView';
import type { HeroGrowth } from '#module/hero/train/HeroUpSectionSuccessView';
import { createSampleHeroes, sampleHero, setUpTeam } from '../sampleHeroes';
import { equipSampleRunes } from '../sampleRunes';
import type { Samples } from '../views';

/**
 * Id of a hero in the formation. `?place=3` selects another position. In the running game, the hero is one of the
 * player's own.
 */
function heroUuidAt(urlParams?: URLSearchParams): string {
  if (!HeroModule.Ins.getHeroInfoRequestDone) equipSampleRunes();
  return HeroModule.Ins.uuidListOnPos[Number(urlParams?.get('place') ?? 1) - 1];
}

export default {
  HeroQuickTrainView: (urlParams?: URLSearchParams): HeroTraining => ({
    heroUuid: heroUuidAt(urlParams),
    type: Number(urlParams?.get('page') ?? 0),
  }),
  HeroUpLevelSubView: () => ({ myHeroUuid: heroUuidAt() }),
  HeroUpSectionView: () => {
    const heroUuid = heroUuidAt();
    HeroModule.Ins.addHero(sampleHero(30, { star: 8, level: 40, sectionLevel: 1, pos: 1 }));
    return { heroUuid };
  },
  BattleFormationTeamHeroTrainView: () => {
    const partnerUuid = heroUuidAt();
    setUpTeam(1, [{ pos: 1, uuid: 'hero-22', partnerUuid }]);
    return { teamId: 1, heroUuid: 'hero-22' };
  },
  HeroUpSectionSuccessView: (): HeroGrowth => {
    createSampleHeroes();
    const [, hero] = HeroModule.Ins.getOnPosHerosInfo();
    return {
      oldHero: sampleHero(29, { star: 9, level: 20, sectionLevel: 1 }),
      newHero: { ...sampleHero(29, { star: 9, level: 20, sectionLevel: 2 }), uuid: hero.uuid },
    };
  },
} satisfies Samples;
