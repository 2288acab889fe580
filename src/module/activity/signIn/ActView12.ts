/*
 * Runs the first-week sign-in, where the number of claimed days decides both the layout of the
 * cards and the size of the dog. An update places everything directly. After a claim,
 * commonRewardHandle holds the reward back, slides the cards to their new places and lets the dog
 * grow, then releases the reward.
 */
import { showRows } from '#component/list/showRows';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ActivityAnswer } from '../common/ActivityModuleEventType';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';
import { ActView12Component } from './ActView12Component';
import { GrowingDog } from './GrowingDog';
import { claimableDayOf, signInDays } from './signInDays';

/** Vertical positions of the two rows of days. */
const [UPPER_ROW_Y, LOWER_ROW_Y] = [206, -28];
const upperRow = (x: number) => [x, UPPER_ROW_Y] as const;
const lowerRow = (x: number) => [x, LOWER_ROW_Y] as const;

/**
 * Positions of the days, for each number of claimed days. Claimed days lie on the dog's back, the others ahead of the
 * dog.
 */
// biome-ignore format: a day a line
const DAY_POSITIONS = [
  [upperRow(-56), upperRow(66), upperRow(182), lowerRow(70), lowerRow(-66), lowerRow(-202)],
  [upperRow(-198), upperRow(80), upperRow(204), lowerRow(70), lowerRow(-66), lowerRow(-202)],
  [upperRow(-198), upperRow(-96), upperRow(204), lowerRow(70), lowerRow(-66), lowerRow(-202)],
  [upperRow(-134), upperRow(-8), upperRow(118), lowerRow(22), lowerRow(-126), lowerRow(-248)],
  [upperRow(-134), upperRow(-8), upperRow(118), lowerRow(168), lowerRow(-88), lowerRow(-232)],
  [upperRow(-134), upperRow(-8), upperRow(118), lowerRow(168), lowerRow(66), lowerRow(-184)],
  [upperRow(-134), upperRow(-8), upperRow(118), lowerRow(168), lowerRow(66), lowerRow(-36)],
];
/**
 * Applies to the claimable day only if it has an entry in DAY_POSITIONS.
 */
const TODAY_SCALE = 1.2;

/** Sign-in of the first week. Each claimed day feeds a dog, who grows until he reaches his bowl. */
@RefClass
export class ActView12 extends ActivityBasePanel<Code.SevenLoginDay> {
  override readonly skinName = 'activity/prefabs/views/ActView12';
  override code = Code.SevenLoginDay;

  private get cards(): ActView12Component[] {
    return this.node('rewardList').getComponentsInChildren(ActView12Component);
  }

  /**
   * Counts claimed days rather than taking the latest day number, so missed days don't advance the
   * layout.
   */
  private get claimedDayCount(): number {
    return signInDays(Code.SevenLoginDay).filter(({ status }) => status === REWARD_STATUS.RECEIVED).length;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('closeBtn', this.close);
    this.onTap('getBtn', this.claimToday);
  }

  override updateView(): void {
    const days = signInDays(Code.SevenLoginDay);
    // The table has rows for 0 to 6 claimed days, so the index is capped and 7 claimed days use
    // the last row. With 2 claimed, the first two cards stand at x -198 and -96 and the third at
    // 204.
    const positions = DAY_POSITIONS[Math.min(this.claimedDayCount, DAY_POSITIONS.length - 1)];
    const next = claimableDayOf(Code.SevenLoginDay);
    showRows(this.cards, days, (card, { day, status, rewards: [reward] }, i) => {
      // The last day of the list is the big one, and a day without rewards passes undefined as its
      // item.
      card.data = { day, status, itemData: reward?.entity, isBig: day === days.length };
      // Each row of the table has six entries, so a seventh card keeps the position it already
      // has.
      const [x, y] = positions[i] ?? [card.node.x, card.node.y];
      card.node.setPosition(x, y);
      card.node.scale = day === next && positions[i] ? TODAY_SCALE : 1;
    });
    this.component('dog', GrowingDog).show(this.claimedDayCount);
    // The claim text also stays once all days are claimed; only a wait for another day changes it.
    this.component('getBtn', CommonButtonComponent).string =
      next || this.claimedDayCount === days.length ? '领 取' : '明天再来';
    // Gray whenever nothing can be claimed, including after the last day.
    this.component('getBtn', GrayEffect).enabled = next === undefined;
    this.node('get_dot').active = next !== undefined;
  }

  /** The dog eats and grows, and the days move, before the reward appears. */
  override commonRewardHandle(_type: unknown, [, answer]: [unknown, ActivityAnswer]): void {
    // The returned function shows the reward and must be called, which happens when the dog has
    // finished growing.
    const showReward = this.holdReward(answer);
    const positions = DAY_POSITIONS[Math.min(this.claimedDayCount, DAY_POSITIONS.length - 1)];
    this.cards.forEach(({ node }, i) => {
      // Scale 1 also shrinks the card that was enlarged as claimable. Cards without a table entry
      // stay where they are.
      if (positions[i]) tween(node).delay(0.1).to(0.5, { x: positions[i][0], y: positions[i][1], scale: 1 }).start();
    });
    this.component('dog', GrowingDog).grow(this.claimedDayCount, () => showReward());
  }

  private claimToday(): void {
    const day = claimableDayOf(Code.SevenLoginDay);
    // Without a claimable day the tap does nothing, even though the button can still be tapped
    // when gray.
    if (day) this.claim({ day }, 'getBtn');
  }
}
