/*
 * Shows the monthly and the lifetime card next to each other and keeps them current while the page
 * is open. Updates are split by cause: showCards redraws both cards, the timer redraws only the
 * countdown, and a VIP level change redraws only the mail rewards. Node names are composed from a
 * prefix and the suffix 9 or 92, as in the layout.
 */
import { ListView } from '#component/list/ListView';
import { toRecord } from '#config/schema/entities';
import { VipUpgradeLO } from '#config/tables/vip';
import { TimerManager } from '#core/time/TimerManager';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PriceButton } from '../../common/offer/PriceButton';
import { PlayerModule } from '../../player/PlayerModule';
import { PlayerModuleEventType } from '../../player/PlayerModuleEventType';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { timeLeftText } from '../common/page/timeLeftText';
import { cardOf } from './cards';
import { watchCards } from './watchCards';
import './PokerFace';

/**
 * The keys are the suffixes of node names, so key 92 leads to privileges92, btn_ope92 and so on. A
 * new key needs a full set of such nodes in the layout.
 */
const CARD_CODES = { 9: Code.MonthCard, 92: Code.WholeLifeCard } as const;

/** Page that compares the monthly card with the lifetime card. It opens when the player taps an expired card. */
@RefClass
export class ActView9 extends ActivityBaseView<Code.MonthCard> {
  override readonly skinName = 'activity/prefabs/views/ActView9';
  override isOpaque = true;
  override code = Code.MonthCard;

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    // The countdown is computed from the server time on each run instead of being decremented, so
    // late or skipped runs can't make it drift.
    this.runEvery(1, this.showTime);
    watchCards(this, this.showCards);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.VipLevelUpdate, this.showMailRewards);
  }

  override updateView(): void {
    this.showCards();
    this.showMailRewards();
  }

  private showCards(): void {
    for (const [suffix, code] of Object.entries(CARD_CODES)) {
      const card = cardOf(code);
      // A card without data is skipped, so its half keeps its earlier content while the other half
      // still updates.
      if (!card) continue;
      this.component(`privileges${suffix}`, ListView).dataProvider = [...card.privileges];
      this.component(`gp_rewards${suffix}`, ListView).dataProvider = (
        card.isActive ? card.dailyRewards : card.purchaseRewards
      ).map(toRecord);
      this.label(`lb_tip${suffix}`).string = card.isActive ? '每日可领' : '立即获得';
      // Only the first daily reward feeds the amount per day, and index 2 of it is the number
      // shown. If there are no daily rewards, the caption and the amount are both hidden.
      const [dailyReward] = card.dailyRewards;
      for (const name of ['lb_each', 'each']) this.node(`${name}${suffix}`).active = dailyReward !== undefined;
      this.label(`lb_eDayGet${suffix}`).string = `${dailyReward?.[2]}`;
      Object.assign(this.component(`btn_ope${suffix}`, PriceButton), { soldText: '已领取', offer: card.offer });
    }
    // Redraws the countdown at once, so a changed end time doesn't wait for the next timer run.
    this.showTime();
  }

  private showTime(): void {
    // Missing card data or a missing end time counts as 0, which makes the difference negative and
    // hides the countdown.
    const { endDt = 0 } = cardOf(Code.MonthCard) ?? {};
    const left = endDt - TimerManager.Ins.getServerTime();
    this.node('gp_time9').active = left > 0;
    this.label('lb_time9').string = timeLeftText(left);
  }

  /** Shows the rewards that owners of the lifetime card get by mail when they reach the next VIP level. */
  private showMailRewards(): void {
    // A player without VIP data counts as level 0, so the row of level 1 is read; at level 5 it is
    // row 6. Without a next row the rewards are empty and the group is hidden.
    const next = VipUpgradeLO.get((PlayerModule.Ins.playerVip?.vipLevel ?? 0) + 1);
    const rewards = next?.wholeLifeCardEmailRewards?.triples ?? [];
    this.node('gp_mails92').active = rewards.length > 0;
    this.label('lb_mails92').string = `升至特权${next?.level ?? 0}级\n就寄给你`;
    this.component('list_mails92', ListView).dataProvider = rewards.map(toRecord);
  }
}
