import type { GrowthStep } from '#config/growth/GrowthStep';
import { HeroUtils } from '#config/growth/HeroUtils';
import { JumpMgr } from '#core/jump/JumpMgr';
import type { BaseView } from '#core/view/BaseView';
import { pointer } from '#engine/input/Pointer';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { canTakeStep } from '../growth/canTakeStep';
import type { GrowthButton } from '../growth/GrowthButton';
import { leadOn } from '../growth/leadOn';
import { SummonerModule } from '../summoner/SummonerModule';
import { HeroModule } from './HeroModule';
import { HeroProxy } from './HeroProxy';

/** What a tap on the hero's button does now. */
export const nextStepOf = (hero: Hero): GrowthStep =>
  HeroUtils.getNextStep(
    hero,
    SummonerModule.Ins.heroLimit,
    (cost) => EntityDataLoader.Ins.checkEnough(cost),
    HeroUtils.hungryLevels(HeroModule.Ins.getOnPosHerosInfo().filter(({ uuid }) => uuid !== hero.uuid)),
  );

/** A hero's next step is another rank, which can be had now. */
export const canRankUp = (hero: Hero | undefined): boolean =>
  hero !== undefined && HeroUtils.isUpSectionLevel(hero) && HeroModule.Ins.isHeroCanUpLevelOrUpSection(hero);

/** Shows what a hero's next rank brings. */
export const offerRank = (heroUuid: string | undefined): boolean =>
  JumpMgr.Ins.jumpTo('HeroUpSectionView', { heroUuid });

/** Takes the next step of a hero's growth, or says what is in the way and leads there. A press that fills a rank leads on to the next. */
export function growHero(hero: Hero, button: GrowthButton): void {
  const { uuid, level = 1 } = hero;
  const step = nextStepOf(hero);
  if (step.kind === 'section' && !step.isBlocked) offerRank(uuid);
  else if (canTake(step)) {
    const { lastDown } = pointer;
    const showTaken = () => {
      button.showTaken(step.cost);
      leadOn(button.node, () => canRankUp(HeroModule.Ins.getHero(uuid)) && offerRank(uuid), lastDown);
    };
    HeroProxy.Ins.HeroUpGradeRequest({ uuid, level: level + step.upLevel }, [showTaken], button.lock());
  }
}

/** Leads a hero into its next rank. What that brought is told of this one, whoever is on the screen by then. */
export function upSection(view: BaseView, button: string, hero: Hero): void {
  const { uuid, sectionLevel = 0 } = hero;
  if (!canTake(nextStepOf(hero))) return;
  const celebrate = view.whileShown(() => {
    JumpMgr.Ins.jumpTo('HeroUpSectionSuccessView', { oldHero: hero, newHero: HeroModule.Ins.getHero(uuid) });
  });
  HeroProxy.Ins.HeroUpSectionRequest({ uuid, sectionLevel: sectionLevel + 1 }, [celebrate], view.lockButton(button));
}

const canTake = (step: GrowthStep): boolean => canTakeStep(step, '狗将不能比主人更厉害，先提升主人的阶级');
