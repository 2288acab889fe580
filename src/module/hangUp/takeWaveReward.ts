import { isFood } from '#config/food';
import type { EntityRecord } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import { JumpMgr } from '#core/jump/JumpMgr';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { CommonModule } from '../common/CommonModule';
import { HomeNotificationPriority, HomeNotifications } from '../common/HomeNotifications';
import type { ServerRewardList } from '../entity/serverLists';
import { HeroModule } from '../hero/HeroModule';
import { HangUpModule } from './HangUpModule';

/** Adds the reward of a won wave without opening a reward view, which would interrupt the player. */
export function takeWaveReward(reward: ServerRewardList): void {
  reward.handleClientReward();
  let coins = 0;
  for (const { type, code, num, introductionView, entity } of reward.rewardList.entites) {
    if (isFood(type, code)) coins += num;
    if (introductionView) {
      HomeNotifications.Ins.enqueue(
        HomeNotificationPriority.NewHero,
        () => !isHeroInUse(entity) && JumpMgr.Ins.jumpTo(introductionView, entity),
      );
    }
  }
  HangUpModule.Ins.showWaveReward(coins);
  CommonModule.Ins.runRewardCommands();
}

/**
 * Whether the player already uses this hero: it is in the formation, or above level 1. Such a hero needs no greeting.
 */
function isHeroInUse({ type, code }: EntityRecord): boolean {
  const hero = type === Entity.EEntityTypeHero && HeroModule.Ins.getHeroBySubType(HeroLO.get(code)?.subType ?? 0);
  return Boolean(hero && (hero.pos || (hero.level ?? 1) > 1));
}
