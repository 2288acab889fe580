import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { sumTriples } from '#config/growth/costs';
import { toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { CountPanel } from '../../common/offer/CountPanel';
import { priceOf } from '../../common/offer/Offer';
import { createLevelOffer, passOf } from './passes';

const CODE = Code.ExperienceWarOrder;

/** Lets the player choose how many levels to buy, and shows the rewards that they unlock. */
@RefClass
export class ActView123BuyLevelView extends CountPanel<unknown> {
  override readonly skinName = 'activity/prefabs/views/ActView123BuyLevelView';
  protected override readonly buyButtonName = 'btn_buy';

  override updateView(): void {
    const offer = createLevelOffer();
    if (offer) this.showOffer(offer);
    else this.close();
  }

  protected override showPrice(): void {
    const pass = passOf(CODE);
    if (!pass) return;
    const { num } = this.countChooser;
    const { level } = pass.state;
    const unlocked = pass.levels.filter(([each]) => each > level && each <= level + num);
    const rewards = sumTriples(...unlocked.flatMap(([, free, paid]) => [free, paid]));
    this.label('lb_use').string = `${level + num}级`;
    this.component('gp_allRewards', ScrollerListComponent).dataProvider = rewards.map(toRecord);
    this.component('btn_buy', ColorCostBtnComponent).price = priceOf(this.offer, num);
  }
}
