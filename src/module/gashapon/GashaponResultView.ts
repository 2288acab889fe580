/*
 * Shows the results of the last draw and offers further draws. The catches come from
 * `GashaponModule.temData`, which the view reads at each refresh and clears on closing.
 * `updateView` and the currency watcher both lead to `updatePrices`, which shows the catches again
 * along with the prices, because the star buttons in the cells depend on what the player owns.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { BaseView } from '#core/view/BaseView';
import { AudioConfig } from '#define/AudioConfig';
import { GashaponConfig } from '#define/GashaConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { ResourseBarItemComponent } from '../common/resource/ResourseBarItemComponent';
import { splitIntoRows } from '../common/reward/RewardRow';
import { watchCurrencies } from '../growth/watchCurrencies';
import type { CatchResult } from './catchResults';
import { connectSkipToggle } from './connectSkipToggle';
import { EGashaEventType, GashaponModule, priceOf } from './GashaponModule';
import { GashaponResultItemComponent } from './GashaponResultItemComponent';

const { Once, Ten } = GashaponConfig.High;

/** Lists the catches of the last draw in their order. */
@RefClass
export class GashaponResultView extends BaseView {
  override readonly skinName = 'gacha/prefabs/gashaponResultView';
  override openSound = AudioConfig.Reward;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;

  /** Turns off the default animation: the backdrop and the other nodes have their own. */
  override get animatedNodes(): readonly Node[] {
    return [];
  }

  override initRunData(): void {
    // `priceOf` may return nothing; type and code are then 0.
    const [type = 0, code = 0] = priceOf(Once) ?? [];
    const money = { type: Entity.EEntityTypeMoney, code: Money.EPropertyTypeDiamond, hasWay: true };
    this.component('haveInfo_money', ResourseBarItemComponent).setData(money);
    this.component('haveInfo_item', ResourseBarItemComponent).setData({ type, code, hasWay: true });
  }

  override addEvents(): void {
    const module = GashaponModule.Ins;
    this.onTap('btn_sure', this.close);
    this.onTap('btn_return', this.close);
    this.onTap('btn_1', () => module.draw(Once));
    this.onTap('btn_10', () => module.draw(Ten));
    this.onTap('btn_buy', () => module.showSources(Once));
    // The handlers of the draw buttons don't close the view themselves. Closing waits for this
    // event, so the results stay on screen until a draw has really started.
    this.listen(module, EGashaEventType.DrawStart, this.close);
    connectSkipToggle(this);
    watchCurrencies(this, this.updatePrices);
  }

  override updateView(): void {
    this.updatePrices();
  }

  override show(): void {
    this.component('title_effect', GameSpine).play('ui_gongxihuode_1_01', false, true);
  }

  override onClose(): void {
    // Drops the results; a refresh after this finds no catches and falls back to an empty list.
    GashaponModule.Ins.temData = null;
  }

  /** Updates the prices of further draws, and shows which heroes can get a star. */
  private updatePrices(): void {
    const module = GashaponModule.Ins;
    for (const [button, code] of [
      ['btn_1', Once],
      ['btn_10', Ten],
    ] as const) {
      // A free draw makes the expression false and a missing price makes it undefined. Both end in
      // the empty array, so `type` is undefined and the button's cost is cleared.
      const [type, itemCode, num] = (!module.hasFree(code) && priceOf(code)) || [];
      this.component(button, ColorCostBtnComponent).cost = type && itemCode ? { type, code: itemCode, num } : undefined;
    }
    this.node('btn_buy').active = !module.gashapon1Redpoint();
    this.showCatches(module.temData?.catches ?? []);
  }

  private showCatches(catches: readonly CatchResult[]): void {
    // One hero alone goes to the `single` cell. One catch of shards, several catches or none leave
    // this undefined and go to the list, where `splitIntoRows` groups them.
    const single = catches.length === 1 && catches[0].isHero ? catches[0] : undefined;
    this.node('gp_rewards').active = !single;
    this.node('single').active = single !== undefined;
    if (single) this.component('single', GashaponResultItemComponent).data = single;
    else this.component('gp_rewards', ScrollerListComponent).dataProvider = splitIntoRows(catches);
  }
}
