import { BaseItem } from '#component/item/BaseItem';
import { showRows } from '#component/list/showRows';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { FOOD } from '#config/food';
import { toRecord } from '#config/schema/entities';
import { TouchGoldHandRewardsLO } from '#config/tables/activity';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { PopMgr } from '#core/tip/PopMgr';
import { TooltipMgr } from '#core/tip/TooltipMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BasePanel } from '#core/view/BasePanel';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import { CommonModule } from '../common/CommonModule';
import { CommonModuleEventType } from '../common/CommonModuleEventType';
import { multiplierText } from '../common/reward/CommonRewardBaseItem';
import { EntityDataLoader, EntityGetWayType } from '../entity/EntityDataLoader';
import { watchCurrencies } from '../growth/watchCurrencies';
import { HangUpModule, HangUpModuleEventType } from '../hangUp/HangUpModule';
import { FoodScale } from './FoodScale';
import { TouchGoldRewardView } from './TouchGoldRewardView';
import { type ExchangeYields, touchGoldEventType, touchGoldModule } from './touchModule';

/** Buttons for paid exchanges, with the number of exchanges that each one makes. */
const PAID_EXCHANGES = [
  { name: 'oneBtn', times: 1, color: BTN_COLOR.BLUE },
  { name: 'tenBtn', times: 10, color: BTN_COLOR.YELLOW },
] as const;

/** Exchanges diamonds for food. A random factor can raise the amount. */
@RefClass
export class TouchGoldView extends BasePanel {
  override readonly skinName = 'touchGold/prefabs/touchGoldView';

  private get scale(): FoodScale {
    return this.component('scale', FoodScale);
  }

  /** Labels on the dial. */
  private get dialLabels(): Label[] {
    return this.scale.node.getComponentsInChildren(Label);
  }

  override addEvents(): void {
    const updateSoon = () => this.runOnNextFrame(this.updateView);
    this.onTap('btn_close', this.close);
    this.onTap('freeBtn', this.exchangeFree);
    for (const { name, times } of PAID_EXCHANGES) this.onTap(name, () => this.buy(times));
    this.onTap('skip', () => this.scale.finish());
    this.onTap('luck', this.showChances);
    this.showNotice(NoticeType.TouchGoldFree, 'freeBtn');
    this.listen(touchGoldModule.Ins, touchGoldEventType.updateInfo, updateSoon);
    this.listen(touchGoldModule.Ins, touchGoldEventType.touchGold, (_, [yields]) => this.showFactor(yields));
    this.listen(HangUpModule.Ins, HangUpModuleEventType.ChallengeInfoUpdate, () =>
      this.runOnNextFrame(this.showMinYield),
    );
    this.listen(CommonModule.Ins, CommonModuleEventType.ItemAccessJump, this.close);
    watchCurrencies(this, this.updateButtons);
  }

  override updateView(): void {
    const { remainingExchanges, maxExchanges } = touchGoldModule.Ins;
    const [type, code] = FOOD;
    this.component('base_item', BaseItem).loader = EntityDataLoader.Ins.getDataLoader({ type, code }) ?? null;
    showRows(this.dialLabels, TouchGoldHandRewardsLO.store.getValues(), (field, { rate }) => {
      field.string = multiplierText(rate / 100);
    });
    this.label('numTimes').string = `${remainingExchanges}/${maxExchanges}`;
    this.showMinYield();
    this.updateButtons();
  }

  override onClose(): void {
    this.node('skip').active = false;
  }

  private showMinYield(): void {
    this.label('itemNum').string = NumberFormatUtils.formatNumStyle1(touchGoldModule.Ins.baseYield);
  }

  /**
   * Updates the price and colour of each button. A button is grey if its exchange isn't available, and a tap on it
   * shows the reason. Paid exchanges aren't available before the free one is used, because they give less food and the
   * panel shows only one amount.
   */
  private updateButtons(): void {
    const { remainingExchanges } = touchGoldModule.Ins;
    const hasFree = touchGoldModule.Ins.hasFreeExchange();
    this.component('freeBtn', ColorCostBtnComponent).color = hasFree ? BTN_COLOR.GREEN : BTN_COLOR.GRAY;
    for (const { name, times, color } of PAID_EXCHANGES) {
      const price = remainingExchanges >= times ? touchGoldModule.Ins.priceOf(times) : [];
      const canBuy = !hasFree && price.length > 0 && EntityDataLoader.Ins.checkEnough(price);
      const button = this.component(name, ColorCostBtnComponent);
      [button.cost] = price.map(toRecord);
      button.color = canBuy ? color : BTN_COLOR.GRAY;
    }
  }

  private showChances(): void {
    const chances = TouchGoldHandRewardsLO.store
      .getValues()
      .map(({ rate, chance }) => `${multiplierText(rate / 100)} ${chance}%`);
    TooltipMgr.Ins.show(chances.join('\n'), this.node('luck'));
  }

  private exchangeFree(): void {
    if (!touchGoldModule.Ins.hasInfo) touchGoldModule.Ins.fetch();
    else if (touchGoldModule.Ins.hasFreeExchange()) touchGoldModule.Ins.exchangeFree(this.lockAllButtons());
    else PopMgr.Ins.showReason('今天的免费兑换已领取，明天再来吧');
  }

  private buy(times: number): void {
    const { remainingExchanges, hasInfo } = touchGoldModule.Ins;
    if (!hasInfo) touchGoldModule.Ins.fetch();
    else if (touchGoldModule.Ins.hasFreeExchange()) PopMgr.Ins.showReason('先领取今天的免费兑换吧');
    else if (remainingExchanges < times)
      PopMgr.Ins.showReason(
        remainingExchanges ? `今天只剩${remainingExchanges}次兑换了` : '今天的兑换次数已用完，明天再来吧',
      );
    else if (EntityDataLoader.Ins.checkEnough(touchGoldModule.Ins.priceOf(times), true, EntityGetWayType.Panel)) {
      touchGoldModule.Ins.exchangePaid(times, this.lockAllButtons());
    }
  }

  /**
   * Locks all three buttons until the answer arrives, because the next request needs the number of exchanges in this
   * answer.
   */
  private lockAllButtons(): OnEnd {
    const unlockButtons = ['freeBtn', 'oneBtn', 'tenBtn'].map((name) => this.lockButton(name));
    return GameMgr.Ins.reconnectOnTimeout((failure) => {
      for (const unlockButton of unlockButtons) unlockButton(failure);
    });
  }

  /**
   * Moves the needle to the highest factor in `yields`. If the dial has no field for this factor, the needle moves to
   * the last field.
   */
  private showFactor(yields: ExchangeYields): void {
    const highestRate = Math.max(...yields.map(({ rate = 0 }) => rate));
    const skip = this.node('skip');
    skip.active = true;
    const field = TouchGoldHandRewardsLO.store.getValues().findIndex(({ rate }) => rate === highestRate);
    this.scale.swingToField(Math.min(Math.max(0, field), this.dialLabels.length - 1), () => {
      skip.active = false;
      UIMgr.Ins.open(TouchGoldRewardView, UILayerType.View, yields);
    });
  }
}
