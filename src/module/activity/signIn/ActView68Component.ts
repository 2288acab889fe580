/*
 * Shows a week of sign-in days, with one selected day whose rewards and claim button appear below.
 * New data picks a day by itself, a tap picks one by hand, and both end in choose, which stores
 * the index and redraws everything. The claim button then acts on that stored index and reports
 * the day number through onClaim. The owner should set onClaim before the player can tap, as the
 * default does nothing.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ListView } from '#component/list/ListView';
import type { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { GameSprite } from '#extension/component/GameSprite';
import { GrayEffect } from '#extension/effect/GrayEffect';
import type { SignInDay } from './signInDays';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView68Component: ActView68Component;
  }
}

const { AVAILABLE, RECEIVED } = REWARD_STATUS;

/** Seven nights. One of them is selected and shows its rewards. */
@RefClass
export class ActView68Component extends BaseItemRenderComponent<readonly SignInDay[]> {
  gp_rewards: ListView | null = null;
  btn_ope: CommonButtonComponent | null = null;
  /** Called with the day to claim. */
  onClaim: (day: number) => void = () => {};

  private selectedIndex = 0;

  override onEnable(): void {
    this.dayGroups.forEach((group, i) => {
      this.listen(group.getComponent(GameButton)!, BtnEventType.OnTouchTap, () => this.choose(i));
    });
    if (this.btn_ope) this.listen(this.btn_ope, BtnEventType.OnTouchTap, this.claim);
  }

  /**
   * Selects the first claimable day, else the first day not yet claimed. With two claimed days and
   * a claimable third, index 2 is chosen. If all are claimed, both searches give -1 and Math.max
   * falls back to index 0. New data therefore replaces a selection made by hand.
   */
  override dataChanged(): void {
    const claimable = this.data.findIndex(({ status }) => status === AVAILABLE);
    const next = this.data.findIndex(({ status }) => status !== RECEIVED);
    this.choose(Math.max(0, claimable >= 0 ? claimable : next));
  }

  private get dayGroups() {
    return [1, 2, 3, 4, 5, 6, 7].map((day) => this.node.find(`gp_${day}`)!);
  }

  private choose(selectedIndex: number): void {
    // The taps are registered in onEnable, which doesn't wait for data, so a tap may come before
    // there is anything to show.
    if (!this.data) return;
    this.selectedIndex = selectedIndex;
    this.dayGroups.forEach((group, i) => {
      // The data needs an entry for each of the seven groups; a shorter array would make this
      // destructuring throw.
      const { day, status, rewards } = this.data[i];
      const child = (name: string) => group.find(name)!;
      child('lb_day').getComponent(Label)!.string = `第 ${day} 天`;
      child('lb_name').getComponent(Label)!.string = rewards[0]?.name ?? '';
      child('img_icon')
        .getComponent(GameSprite)!
        .replace(rewards[0]?.icon ?? '');
      child('img_got').active = status === RECEIVED;
      child('img_notice').active = status === AVAILABLE;
      child('img_chose').active = i === selectedIndex;
    });
    const { status, rewards } = this.data[selectedIndex];
    if (this.gp_rewards) this.gp_rewards.dataProvider = rewards.map(({ entity }) => entity);
    if (!this.btn_ope) return;
    this.btn_ope.string = status === RECEIVED ? '已领取' : '领取';
    this.btn_ope.getComponent(GrayEffect)!.enabled = status !== AVAILABLE;
  }

  private claim(): void {
    const { day, status } = this.data[this.selectedIndex];
    // Graying the button is only a visual effect here, so the status is checked again before the
    // claim.
    if (status === AVAILABLE) this.onClaim(day);
  }
}
