import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { commonProgressBar } from '#component/widget/commonProgressBar';
import { JumpMgr } from '#core/jump/JumpMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { countLevelsForSale, getLastLevel } from '#rules/activities/passes';
import { PriceList, PriceListEvent } from '../../common/offer/PriceList';
import { ActView123BuyLevelView } from './ActView123BuyLevelView';
import { ActView123RewardView } from './ActView123RewardView';
import { PassPage } from './PassPage';
import { getTaskPassConfig } from './passes';

/** Page of the pass whose levels are reached by daily tasks. */
@RefClass
export class ActView123 extends PassPage<Code.ExperienceWarOrder> {
  override readonly skinName = 'activity/prefabs/views/ActView123';
  override code = Code.ExperienceWarOrder;
  protected override readonly helpLines = [
    '1. 完成日常任务获得历练积分，积分满了就升一级。',
    '2. 每一级的高级奖励人人可领；解锁之后，豪华奖励也归你，之前达到的等级可以补领。',
    '3. 解锁之后还可以用钻石兑换等级。',
    '4. 活动结束时没有领取的奖励会通过邮件寄给你。',
  ];

  override addEvents(): void {
    super.addEvents();
    this.onTap('jumpBtn', this.openTaskView);
    this.listen(PriceList.Ins, PriceListEvent.Update, this.showPrice);
  }

  override updateView(): void {
    super.updateView();
    const { level = 0, extra, isPurchase = false } = this.data ?? {};
    const { exp = 0 } = extra ?? {};
    const [, pointsPerLevel, , , levels] = getTaskPassConfig() ?? [0, 1, 0, 0, []];
    const isFull = level >= getLastLevel(levels);
    this.label('lb_level').string = `Lv.${level}`;
    this.label('allProgressNum').string = isFull ? '已满级' : extra ? `${exp}/${pointsPerLevel}` : '';
    const bar = this.component('bonus_points_pro_bar', commonProgressBar);
    Object.assign(bar, { maxValue: pointsPerLevel, curValue: isFull ? pointsPerLevel : exp });
    this.component('btn_buy', CommonButtonComponent).string = isPurchase ? '兑换等级' : '解锁豪华奖励';
    this.showPrice();
  }

  openTaskView(): void {
    JumpMgr.Ins.jumpTo(Module.Task);
  }

  override _onBtnActivateTap(): void {
    const { level = 0, isPurchase = false } = this.data ?? {};
    const row = getTaskPassConfig();
    if (!isPurchase) this.openPanel(ActView123RewardView);
    else if (!row || countLevelsForSale(row, level) === 0) PopMgr.Ins.showReason('已经最大级了');
    else this.openPanel(ActView123BuyLevelView);
  }

  private showPrice(): void {
    const { price } = PriceList.Ins.find(getTaskPassConfig()?.[0] ?? 0) ?? {};
    const { rebate } = this.content?.extra ?? {};
    const isForSale = !this.data?.isPurchase && this.node('btn_buy').active;
    this.label('lb_use').string = `${price}元`;
    this.node('lb_use_tag').active = isForSale && price !== undefined;
    this.label('mult_lb').string = `${rebate}倍返利`;
    this.node('seal').active = isForSale && rebate !== undefined;
  }
}
