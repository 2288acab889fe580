/*
 * Shows the returned items and one of two buttons, depending on whether the reset has a price.
 * Both buttons lead to the same confirmation, which checks the price, closes the panel and then
 * calls back. Closing the panel in another way calls nothing.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import type { EntityRecord } from '#config/schema/entities';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

export interface ResetQuestion {
  /** Items that the player gets back. */
  readonly rewards: Iterable<EntityRecord>;
  /** Undefined if the reset is free. */
  readonly cost?: EntityRecord;
  readonly tip?: string;
  readonly confirm: () => void;
}

/** Asks whether to reset an upgrade, and shows what the player gets back. */
@RefClass
export class CommonResetView extends BasePanel<ResetQuestion> {
  override readonly skinName = 'resources/prefabs/view/common/common_reset_view';
  private question!: ResetQuestion;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('cost', this.confirm);
    this.onTap('confirmBtn', this.confirm);
  }

  override updateView(question: ResetQuestion): void {
    this.question = question;
    const { rewards, cost, tip = '' } = question;
    this.component('reward_list', ScrollerListComponent).dataProvider = [
      ...EntityDataLoader.Ins.getRewardList(rewards).entites,
    ];
    this.label('tip_lb').string = tip;
    this.node('tip_lb').active = tip !== '';
    this.node('cost').active = cost !== undefined;
    // The exact opposite of the line above, so one button is visible at a time.
    this.node('confirmBtn').active = cost === undefined;
    this.component('cost', ColorCostBtnComponent).cost = cost;
  }

  private confirm(): void {
    const { cost, confirm } = this.question;
    // If the player can't pay, the panel stays open and the callback isn't called. A cost without
    // a count is checked as 0.
    if (cost && !EntityDataLoader.Ins.checkEnough([[cost.type, cost.code, cost.num ?? 0]], true)) return;
    // Closes first, so that a view opened by the callback isn't affected by this close.
    this.close();
    confirm();
  }
}
