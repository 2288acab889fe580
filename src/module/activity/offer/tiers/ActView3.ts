/*
 * Shows one payment tier at a time, with its three day cards, its reward list and a button that
 * claims. updateView sets the red dots of all tiers and then calls changeIndexTo, which redraws
 * what depends on the chosen tier. The choice is kept in curIndex, where -1 means that none has
 * been made yet, so later data updates leave the player's tab as it is. Config rows are tuples of
 * code, sum, day and rewards, and claims are sent by code.
 */
import { BaseItem } from '#component/item/BaseItem';
import { JumpMgr } from '#core/jump/JumpMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { TierRow } from '#rules/activities/firstRecharge';
import { PriceButton } from '../../../common/offer/PriceButton';
import { parseList } from '../../activityData';
import { BalloonGiftPanel } from '../flight/BalloonGiftPanel';
import { BalloonList } from '../flight/BalloonList';
import { TIER_NODE_NAMES, TIER_SUMS } from './nodeNames';

/** Rewards for total payments. Each tier has rewards on several days. */
@RefClass
export class ActView3 extends BalloonGiftPanel<Code.FirstRecharge> {
  override readonly skinName = 'activity/prefabs/views/ActView3';
  override code = Code.FirstRecharge;

  /** Index of the shown tier. */
  private curIndex = -1;

  private get claimedCodes(): readonly number[] {
    return parseList(this.data?.rewardTargeted) as number[];
  }

  /**
   * Matches rows by sum, not by position: index 1 gives the rows whose sum is 30. An index of -1
   * has no sum and so gives no rows.
   */
  private rowsOfTier(index: number): readonly TierRow[] {
    return (this.info?.config ?? []).filter(([, sum]) => sum === TIER_SUMS[index]);
  }

  /**
   * An arrow property, because it is passed to `some` and `find` as a bare callback and still
   * needs `this`.
   */
  private canClaim = ([code]: TierRow): boolean => this.data?.ready.includes(code) ?? false;

  override initRunData(...args: Parameters<BalloonGiftPanel<Code>['initRunData']>): void {
    super.initRunData(...args);
    // Makes the next updateView choose a default tier again.
    this.curIndex = -1;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap(TIER_NODE_NAMES.close, this.close);
    this.onTap('recharge', () => JumpMgr.Ins.jumpTo(Module.Recharge));
    this.onTap(TIER_NODE_NAMES.buy, this.claimNext);
    for (const [index, sum] of TIER_SUMS.entries()) this.onTap(`btn_${sum}`, () => this.changeIndexTo(index));
    for (const day of [1, 2, 3]) this.onTap(`day_${day}`, () => this.onBtnTap(day));
  }

  override updateView(): void {
    this.label('desc').string = `当前累充${this.data?.amount ?? 0}元`;
    this.node('recharge').active = JumpMgr.Ins.hasTarget(Module.Recharge);
    TIER_SUMS.forEach((_, index) => {
      // Dots are numbered from 1 and tiers from 0, so redPoint_1 belongs to the tier of 6.
      this.node(`redPoint_${index + 1}`).active = this.rowsOfTier(index).some(this.canClaim);
    });
    this.changeIndexTo(this.curIndex < 0 ? this.findDefaultTier() : this.curIndex);
  }

  changeIndexTo(index: number): void {
    const previousIndex = this.curIndex;
    this.curIndex = index;
    // Needs the new curIndex, which it reads to find the tab to light.
    this.btnBgChange(previousIndex);
    this.rowsOfTier(index).forEach(this.showDay);
    const rows = this.rowsOfTier(index);
    // Prefers a reward that can be claimed, then the first unclaimed one, then the last row. With
    // day 1 claimed and day 2 not ready, the list shows day 2.
    const next = rows.find(this.canClaim) ?? rows.find(([code]) => !this.claimedCodes.includes(code)) ?? rows.at(-1);
    this.component(TIER_NODE_NAMES.rewards, BalloonList).dataProvider = next?.[3] ?? [];
    const isClaimable = rows.some(this.canClaim);
    Object.assign(this.component(TIER_NODE_NAMES.buy, PriceButton), {
      string: isClaimable ? '领取' : this.lockReasonOf(rows),
      color: isClaimable ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY,
    });
  }

  /** Shows the selected tier in gold and the previous one normally. */
  btnBgChange(previousIndex: number): void {
    // Hiding comes first, so a tap on the tab that is already selected leaves it gold.
    if (previousIndex >= 0) this.node(`btn_${TIER_SUMS[previousIndex]}_1`).active = false;
    this.node(`btn_${TIER_SUMS[this.curIndex]}_1`).active = true;
  }

  /** Claims the reward of a day. */
  onBtnTap(day: number): void {
    const row = this.rowsOfTier(this.curIndex).find((each) => each[2] === day);
    if (!row) return;
    if (this.canClaim(row)) this.claim({ id: row[0] });
    else
      PopMgr.Ins.showReason(
        this.claimedCodes.includes(row[0]) ? '已领取' : this.lockReasonOf(this.rowsOfTier(this.curIndex)),
      );
  }

  private claimNext(): void {
    const row = this.rowsOfTier(this.curIndex).find(this.canClaim);
    if (row) this.claim({ id: row[0] }, TIER_NODE_NAMES.buy);
  }

  /** Returns the first tier with a reward to claim, or else the first unfinished one. */
  private findDefaultTier(): number {
    const claimableTier = TIER_SUMS.findIndex((_, index) => this.rowsOfTier(index).some(this.canClaim));
    const unfinishedTier = TIER_SUMS.findIndex((_, index) =>
      this.rowsOfTier(index).some(([code]) => !this.claimedCodes.includes(code)),
    );
    // findIndex gives -1 when nothing matches, so a player who has claimed everything sees tier 0.
    return Math.max(0, claimableTier >= 0 ? claimableTier : unfinishedTier);
  }

  private lockReasonOf(rows: readonly TierRow[]): string {
    // With 60 paid, the tier of 100 reports 40 missing. The amount is checked before the claims,
    // so the last two texts appear only once the sum is reached.
    const missingAmount = (rows[0]?.[1] ?? 0) - (this.data?.amount ?? 0);
    if (missingAmount > 0) return `还差${missingAmount}元`;
    return rows.every(([code]) => this.claimedCodes.includes(code)) ? '已领取' : '明天再来';
  }

  private showDay = (row: TierRow): void => {
    const [code, , day, rewards] = row;
    const isClaimed = this.claimedCodes.includes(code);
    // A card has two cells. A day with one reward hides the whole second place and skips the rest
    // of its setup.
    [1, 2].forEach((position) => {
      const name = `item${day}_${position}`;
      const reward = rewards[position - 1];
      this.node(`${name}_place`).active = reward !== undefined;
      if (!reward) return;
      this.component(name, BaseItem).data = { type: reward[0], code: reward[1], num: reward[2] };
      this.component(name, GrayEffect).enabled = isClaimed;
      this.node(`${name}_effect`).active = this.canClaim(row);
    });
    this.label(`state_${day}`).string = isClaimed ? '已领取' : this.canClaim(row) ? '可领取' : '未到时间';
  };
}
