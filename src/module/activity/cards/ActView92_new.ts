/*
 * Fills the page that shows the cards together: a list of the paid cards, whose items
 * ActView92NewListComp draws, and a separate panel for the free card. updateView and the card
 * watcher both lead to showCards, which sets everything from the current card data. The deal
 * animation is started only from show, so a later data change doesn't deal the cards again.
 */
import { ListView } from '#component/list/ListView';
import { toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PriceButton } from '../../common/offer/PriceButton';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { ActView92NewListComp } from './ActView92NewListComp';
import { cardOf, cardsOf, isClaimable, PAID_CARDS } from './cards';
import { watchCards } from './watchCards';
import './PokerFace';

/**
 * Page with all privilege cards, shown as a card game that dogs play. It offers three cards for sale and a free card.
 */
@RefClass
export class ActView92_new extends ActivityBaseView<Code.WholeLifeCard> {
  override readonly skinName = 'activity/prefabs/views/ActView92_new';
  override isOpaque = true;
  override code = Code.WholeLifeCard;

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    watchCards(this, this.showCards);
  }

  override updateView(): void {
    this.showCards();
  }

  override show(): void {
    // deal reads the x of the item's node and the resting position and angle of the card, so it
    // must wait until the list has placed its items.
    this.runAfterLayout(() => {
      for (const [position, card] of this.component('card_list', ListView)
        .node.getComponentsInChildren(ActView92NewListComp)
        .entries())
        card.deal(position);
    });
  }

  private showCards(): void {
    this.component('card_list', ListView).dataProvider = cardsOf(PAID_CARDS);
    const freeCard = cardOf(Code.WholeLifeCard1092);
    this.node('free_card').active = freeCard !== undefined;
    // The panel is already hidden at this point, so its children can keep their old content.
    if (!freeCard) return;
    this.component('free_reward_list', ListView).dataProvider = freeCard.dailyRewards.map(toRecord);
    Object.assign(this.component('free_get_btn', PriceButton), { soldText: '已领取', offer: freeCard.offer });
    this.node('free_red_point_img').active = isClaimable(Code.WholeLifeCard1092);
  }
}
