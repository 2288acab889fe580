import { ListView } from '#component/list/ListView';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import type { EntityTriple } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { multiplyAmounts } from '../../../common/multiplyAmounts';
import { CountPanel } from '../../../common/offer/CountPanel';
import { type Offer, priceOf } from '../../../common/offer/Offer';
import { ResourseBarComponent } from '../../../common/resource/ResourseBarComponent';
import { ActivityModule } from '../ActivityModule';
import type { ActivityRow } from './ActivityRow';

/** A row whose reward can be bought or used several times at once. `ext` is the cost per unit. */
export interface UseRow extends Partial<Omit<ActivityRow, 'ext'>> {
  readonly activityCode: number;
  readonly ext: readonly EntityTriple[];
  readonly btn_buyText?: string;
  readonly tittleText?: string;
  readonly showResourseBar?: boolean;
  readonly showAdd10?: boolean;
}

/** Creates an offer for a row that has none. A purchase sends the chosen number to the activity. */
const createOffer = ({ activityCode: code, id, rewards = [], ext, key = 0, max = 1 }: UseRow): Offer => ({
  rewards,
  costs: ext,
  limit: { period: Period.Unlimit, max, bought: key },
  buy: (num, onEnd) => ActivityModule.Ins.doCommonOperation({ code, jsonArgs: JSON.stringify({ id, num }) }, onEnd),
});

/**
 * Lets the player choose how many units of a row to use or buy. The answer is handled by the page that opened this
 * panel.
 */
@RefClass
export class Actview88UseView extends CountPanel<UseRow> {
  override readonly skinName = 'activity/prefabs/views/Actview88UseView';
  protected override readonly buyButtonName = 'btn_buy';

  override updateView(row: UseRow): void {
    const { ext, offer = createOffer(row), showAdd10 = false, showResourseBar = false } = row;
    this.label('lb_title').string = row.tittleText ?? row.title ?? '';
    this.component('btn_buy', ColorCostBtnComponent).string = row.btn_buyText ?? '购买';
    const { m10Btn, a10Btn } = this.countChooser;
    for (const changeBy10Button of [m10Btn, a10Btn]) if (changeBy10Button) changeBy10Button.node.active = showAdd10;
    const bar = this.component('resourceBar', ResourseBarComponent);
    bar.node.active = showResourseBar;
    bar.setData({ data: ext.map(([type, code]) => [type, code]) });
    this.showOffer(offer);
  }

  protected override showPrice(): void {
    const { num } = this.countChooser;
    this.component('gp_reward', ListView).dataProvider = multiplyAmounts(this.offer.rewards, num);
    this.component('btn_buy', ColorCostBtnComponent).price = priceOf(this.offer, num);
  }
}
