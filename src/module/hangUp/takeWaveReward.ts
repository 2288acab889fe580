import type { EntityRecord } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import { JumpMgr } from '#core/jump/JumpMgr';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { CommonModule } from '../common/CommonModule';
import { HomeNews, HomeNewsOrder } from '../common/HomeNews';
import type { ServerRewardList } from '../entity/serverLists';
import { HeroModule } from '../hero/HeroModule';
import { HangUpModule } from './HangUpModule';

/** What a won wave pays comes in passing, without a view that would hold the player up. */
export function takeWaveReward(reward: ServerRewardList): void {
  reward.handleClientReward();
  let coins = 0;
  for (const { type, code, num, greetingView, entity } of reward.rewardList.entites) {
    if (type === Entity.EEntityTypeMoney && code === Money.EPropertyTypeGold) coins += num;
    if (greetingView) {
      HomeNews.Ins.tell(HomeNewsOrder.NewHero, () => !isAtWork(entity) && JumpMgr.Ins.jumpTo(greetingView, entity));
    }
  }
  HangUpModule.Ins.showCoins(coins);
  CommonModule.Ins.followReward();
}

/** The player has met him already: he has a place in the team, or has eaten. */
function isAtWork({ type, code }: EntityRecord): boolean {
  const hero = type === Entity.EEntityTypeHero && HeroModule.Ins.getHeroBySubType(HeroLO.get(code)?.subType ?? 0);
  return Boolean(hero && (hero.pos || (hero.level ?? 1) > 1));
}
