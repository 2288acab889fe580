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
import { claimableDay, signInDays } from './signInDays';

/** Heights of the two rows of days. */
const [UPPER, LOWER] = [206, -28];
const upper = (x: number) => [x, UPPER] as const;
const lower = (x: number) => [x, LOWER] as const;

/**
 * Positions of the days, by the number of claimed ones. Claimed days lie on the dog's back, the others ahead of the
 * dog.
 */
// biome-ignore format: a day a line
const PLACES = [
  [upper(-56), upper(66), upper(182), lower(70), lower(-66), lower(-202)],
  [upper(-198), upper(80), upper(204), lower(70), lower(-66), lower(-202)],
  [upper(-198), upper(-96), upper(204), lower(70), lower(-66), lower(-202)],
  [upper(-134), upper(-8), upper(118), lower(22), lower(-126), lower(-248)],
  [upper(-134), upper(-8), upper(118), lower(168), lower(-88), lower(-232)],
  [upper(-134), upper(-8), upper(118), lower(168), lower(66), lower(-184)],
  [upper(-134), upper(-8), upper(118), lower(168), lower(66), lower(-36)],
];
const TODAY = 1.2;

/** Sign-in of the first week. Each claimed day feeds a dog, who grows until he reaches his bowl. */
@RefClass
export class ActView12 extends ActivityBasePanel<Code.SevenLoginDay> {
  override skinName = 'activity/prefabs/views/ActView12';
  override code = Code.SevenLoginDay;

  private get cards(): ActView12Component[] {
    return this.getElm('rewardList')!.getComponentsInChildren(ActView12Component);
  }

  private get taken(): number {
    return signInDays(Code.SevenLoginDay).filter(({ status }) => status === REWARD_STATUS.RECEIVED).length;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('closeBtn', this.close);
    this.onTap('getBtn', this.take);
  }

  override updateView(): void {
    const days = signInDays(Code.SevenLoginDay);
    const places = PLACES[Math.min(this.taken, PLACES.length - 1)];
    const next = claimableDay(Code.SevenLoginDay);
    showRows(this.cards, days, (card, { day, status, rewards: [reward] }, i) => {
      card.data = { day, status, itemData: reward?.entity, isBig: day === days.length };
      const [x, y] = places[i] ?? [card.node.x, card.node.y];
      card.node.setPosition(x, y);
      card.node.scale = day === next && places[i] ? TODAY : 1;
    });
    this.component('dog', GrowingDog).show(this.taken);
    this.component('getBtn', CommonButtonComponent).string = next || this.taken === days.length ? '领 取' : '明天再来';
    this.component('getBtn', GrayEffect).enabled = next === undefined;
    this.getElm('get_dot')!.active = next !== undefined;
  }

  /** The dog eats and grows, and the days move, before the reward appears. */
  override commonRewardHandle(_type: unknown, [, answer]: [unknown, ActivityAnswer]): void {
    const pay = this.holdReward(answer);
    const places = PLACES[Math.min(this.taken, PLACES.length - 1)];
    this.cards.forEach(({ node }, i) => {
      if (places[i]) tween(node).delay(0.1).to(0.5, { x: places[i][0], y: places[i][1], scale: 1 }).start();
    });
    this.component('dog', GrowingDog).grow(this.taken, () => pay());
  }

  private take(): void {
    const day = claimableDay(Code.SevenLoginDay);
    if (day) this.claim({ day }, 'getBtn');
  }
}
