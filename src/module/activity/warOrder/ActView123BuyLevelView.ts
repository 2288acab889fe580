import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { sumTriples } from '#config/growth/costs';
import { toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { CountPanel } from '../../common/offer/CountPanel';
import { mostOf } from '../../common/offer/Offer';
import { timesCosts } from '../../common/timesCosts';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityModuleEventType as Event } from '../common/ActivityModuleEventType';
import { levelOffer, passOf } from './passes';

const CODE = Code.ExperienceWarOrder;

/** Lets the player choose how many levels he buys, and shows what they unlock. */
@RefClass
export class ActView123BuyLevelView extends CountPanel<unknown> {
  override skinName = 'activity/prefabs/views/ActView123BuyLevelView';
  protected override readonly buyButton = 'btn_buy';

  override addEvents(): void {
    super.addEvents();
    this.listen(ActivityModule.Ins, Event.DATA_UPDATE, (_type, [code]) => {
      if (code === CODE) this.soon(this.updateView);
    });
    this.listen(ActivityModule.Ins, Event.INFOS_UPDATE, () => this.soon(this.updateView));
  }

  override updateView(): void {
    const offer = levelOffer();
    if (!offer?.limit || offer.limit.most <= offer.limit.done) this.close();
    else
      this.present(this.closingWith(offer), mostOf(offer), Math.min(this.chooser.num || 1, Math.max(1, mostOf(offer))));
  }

  protected override showPrice(): void {
    const pass = passOf(CODE);
    if (!pass) return;
    const { num } = this.chooser;
    const { level } = pass.state;
    const unlocked = pass.levels.filter(([each]) => each > level && each <= level + num);
    const rewards = sumTriples(...unlocked.flatMap(([, free, paid]) => [free, paid]));
    this.label('lb_use').string = `${level + num}级`;
    this.part('gp_allRewards', ScrollerListComponent).dataProvider = rewards.map(toRecord);
    this.part('btn_buy', ColorCostBtnComponent).cost = timesCosts(this.offer.costs, num)[0];
  }
}
