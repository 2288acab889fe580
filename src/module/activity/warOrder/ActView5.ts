/*
 * Adds the reached stage and the former price to the shared pass page, which supplies the list of
 * levels, the claiming and the timer. The purchase itself happens in a panel of its own.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActView5Reward } from './ActView5Reward';
import { PassPage } from './PassPage';
import { getStagePassConfig } from './passes';

/** Page of the stage pass. The player makes progress in this pass by passing campaign stages. */
@RefClass
export class ActView5 extends PassPage<Code.HangUpSystemWarOrder> {
  override readonly skinName = 'activity/prefabs/views/ActView5';
  override code = Code.HangUpSystemWarOrder;
  protected override readonly helpLines = [
    '1. 每打败一个首领，就能领取那一关的奖励。',
    '2. 高级奖励人人可领；解锁之后，豪华奖励也归你，之前通过的关卡可以补领。',
    '3. 活动结束时没有领取的奖励会通过邮件寄给你。',
  ];

  override updateView(): void {
    super.updateView();
    this.label('lb_layerId').string = `${this.data?.level ?? 0}`;
    // The third entry of the config is the former price, shown as 0 if there is no config.
    this.label('lb_oldPrice').string = `原价：${getStagePassConfig()?.[2] ?? 0}元`;
    // The base class has just set the button to hasPaidSide, so reading it here combines both
    // conditions. The price tag follows the button.
    const isForSale = this.node('btn_buy').active && !this.data?.isPurchase;
    this.node('btn_buy').active = isForSale;
    this.node('lb_oldPrice_tag').active = isForSale;
  }

  override _onBtnActivateTap(): void {
    this.openPanel(ActView5Reward);
  }
}
