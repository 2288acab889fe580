/*
 * Renders one day of the first recharge, with its rewards and either a claim button, a check mark
 * or a waiting text. `dataChanged` draws the row that `ActView345` supplies, and taps on the
 * button or the cell end in `onTouchItemTap`, which claims the rewards or tells the player why it
 * can't.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ListView } from '#component/list/ListView';
import type { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { toRecord } from '#config/schema/entities';
import { TimerManager } from '#core/time/TimerManager';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BtnEventType } from '#extension/component/GameButton';
import type { FirstRechargeDay } from '#rules/activities/firstRecharge';
import type { FirstReward } from './ActView345RewardComp';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView345Comp: ActView345Comp;
  }
}

export interface FirstDayRow extends FirstRechargeDay {
  readonly code: number;
  readonly isBought: boolean;
  /**
   * Called without its row object, so an implementation must not depend on `this`. `ActView345`
   * supplies an arrow function that already knows its day.
   */
  claim(day: number): void;
}

/** One of the three days on which the first recharge gives rewards. */
@RefClass
export class ActView345Comp extends BaseItemRenderComponent<FirstDayRow> {
  /**
   * The layout binds these four fields by name, so a renamed field must be renamed there too. They
   * are null until bound, hence the checks below.
   */
  reward_list: ListView | null = null;
  btn_get: CommonButtonComponent | null = null;
  item_receive: Node | null = null;
  lb_wait: Label | null = null;

  override onLoad(): void {
    this.touchEnable = true;
  }

  override onEnable(): void {
    if (this.btn_get) this.listen(this.btn_get, BtnEventType.OnTouchTap, this.onTouchItemTap);
  }

  /**
   * A day that can be claimed gets the animation and the button. Once claimed, it gets the check
   * mark and gray rewards instead. Otherwise only the waiting text is left.
   */
  override dataChanged(): void {
    const { rewards, isReceive, isCanReceive } = this.data;
    const isClaimable = isCanReceive && !isReceive;
    if (this.reward_list)
      this.reward_list.dataProvider = rewards.map(
        (reward): FirstReward => ({
          vo: toRecord(reward),
          effect: isClaimable ? 'ui_wupinkuang' : '',
          setGrey: isReceive && isCanReceive,
        }),
      );
    if (this.item_receive) this.item_receive.active = isReceive;
    if (this.btn_get) this.btn_get.node.active = isClaimable;
    // The text and the button have the same position in the layout, so the text is emptied
    // whenever the button shows.
    if (this.lb_wait) this.lb_wait.string = isReceive || isClaimable ? '' : this.waitText;
  }

  /**
   * Before the purchase, the text asks for it; afterwards it names the day of the claim.
   */
  private get waitText(): string {
    return this.data.isBought ? `第${TimerManager.Ins.num2weekDay[this.data.day]}天领取` : '购买后领取';
  }

  override onTouch(): void {
    this.onTouchItemTap();
  }

  /**
   * Tests `isReceive` first, because a claimed day can still have `isCanReceive` set and would
   * otherwise be claimed again.
   */
  onTouchItemTap(): void {
    if (!this.data) return;
    const { day, isReceive, isCanReceive, claim } = this.data;
    if (isReceive) PopMgr.Ins.showReason('已领取');
    else if (isCanReceive) claim(day);
    else PopMgr.Ins.showReason(`请第${TimerManager.Ins.num2weekDay[day]}天领取`);
  }
}
