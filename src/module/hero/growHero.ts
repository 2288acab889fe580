import type { GrowthStep } from '#config/growth/GrowthStep';
import { HeroUtils } from '#config/growth/HeroUtils';
import { JumpMgr } from '#core/jump/JumpMgr';
import type { BaseView } from '#core/view/BaseView';
import { pointer } from '#engine/input/Pointer';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { autoContinue } from '../growth/autoContinue';
import { canUpgradeNow } from '../growth/canUpgradeNow';
import type { GrowthButton } from '../growth/GrowthButton';
import { SummonerModule } from '../summoner/SummonerModule';
import { HeroModule } from './HeroModule';
import { HeroProxy } from './HeroProxy';

/** Returns the upgrade that the hero's button offers now. */
export const getNextHeroUpgrade = (hero: Hero): GrowthStep =>
  HeroUtils.getNextStep(
    hero,
    SummonerModule.Ins.maxHeroLevel,
    (cost) => EntityDataLoader.Ins.checkEnough(cost),
    HeroUtils.getUpgradableLevels(HeroModule.Ins.getOnPosHerosInfo().filter(({ uuid }) => uuid !== hero.uuid)),
  );

/** Whether the hero's next upgrade is a new rank that the player can pay for. */
export const canRankUp = (hero: Hero | undefined): boolean =>
  hero !== undefined && HeroUtils.isUpSectionLevel(hero) && HeroModule.Ins.isHeroCanUpLevelOrUpSection(hero);

/** Opens the panel with a hero's next rank. */
export const openRankPanel = (heroUuid: string | undefined): boolean =>
  JumpMgr.Ins.jumpTo('HeroUpSectionView', { heroUuid });

/** Upgrades a hero, or shows what is missing. After the last level of a rank, offers the next rank. */
export function growHero(hero: Hero, button: GrowthButton): void {
  const { uuid, level = 1 } = hero;
  const step = getNextHeroUpgrade(hero);
  if (step.kind === 'section' && !step.isBlocked) openRankPanel(uuid);
  else if (canUpgradeHeroNow(step)) {
    const { lastDownTime } = pointer;
    const showUpgrade = () => {
      button.showPaidWithSound(step.cost);
      autoContinue(button.node, () => canRankUp(HeroModule.Ins.getHero(uuid)) && openRankPanel(uuid), lastDownTime);
    };
    HeroProxy.Ins.HeroUpGradeRequest({ uuid, level: level + step.upLevel }, [showUpgrade], button.lock());
  }
}

/** Raises a hero's rank. The success view shows this hero, even if the page has changed to another one. */
export function raiseHeroRank(view: BaseView, button: string, hero: Hero): void {
  const { uuid, sectionLevel = 0 } = hero;
  if (!canUpgradeHeroNow(getNextHeroUpgrade(hero))) return;
  const showSuccess = view.whileShown(() => {
    JumpMgr.Ins.jumpTo('HeroUpSectionSuccessView', { oldHero: hero, newHero: HeroModule.Ins.getHero(uuid) });
  });
  HeroProxy.Ins.HeroUpSectionRequest({ uuid, sectionLevel: sectionLevel + 1 }, [showSuccess], view.lockButton(button));
}

const canUpgradeHeroNow = (step: GrowthStep): boolean => canUpgradeNow(step, '狗将不能比主人更厉害，先提升主人的阶级');
