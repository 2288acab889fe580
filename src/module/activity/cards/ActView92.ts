/*
 * Shows one card in detail and offers a tab for each card that cardsOf returns. The shared state
 * is this.code: updateView passes it to the tab bar, a tab selection overwrites it, and showCard
 * draws the card that it names. Card changes run showCard too, so the selected tab survives them.
 */
import { ListView } from '#component/list/ListView';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { View } from '#extension/view/View';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { CardCode } from '#rules/activities/cards';
import { PriceButton } from '../../common/offer/PriceButton';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import type { ActivityViewData } from '../common/page/withActivity';
import { ui } from './cardElements';
import { type Card, cardsOf, isClaimable, PAID_CARDS } from './cards';
import { watchCards } from './watchCards';
import './PokerFace';

/**
 * The free card is appended here, because the paid cards are also listed without it on the page
 * ActView92_new.
 */
const TAB_CODES: readonly CardCode[] = [...PAID_CARDS, Code.WholeLifeCard1092];

/** Page with the details of one privilege card. The player can switch to the other cards with tabs. */
@RefClass
export class ActView92 extends ActivityBaseView<CardCode> {
  override readonly skinName = 'activity/prefabs/views/ActView92';
  override isOpaque = true;

  private get tabs(): TabBarComponent {
    return this.component('tabbar', TabBarComponent);
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    watchCards(this, this.showCard);
  }

  override updateView(viewData: ActivityViewData): void {
    super.updateView(viewData);
    // The index of a tab is an activity code and not a position, so the callback can store its
    // argument as this.code directly.
    this.tabs.onItemSelectCallback = (code) => {
      this.code = code;
      this.showCard();
    };
    this.tabs.currentIndex = this.code;
    this.showCard();
  }

  private showCard(): void {
    const cards = cardsOf(TAB_CODES);
    // The tabs are rebuilt on each redraw, so they follow the cards that exist now. slice(2) drops
    // the first two characters of the name: 尊享月卡 becomes 月卡.
    this.tabs.setData(
      cards.map(({ actCode, name, pictureSuffix }) => ({
        index: actCode,
        text: name.slice(2),
        icon: ui(`letter_${pictureSuffix}`),
      })),
    );
    const card = cards.find(({ actCode }) => actCode === this.code);
    // If the selected card is not among the current ones, the tabs are already updated but the
    // details stay as they were.
    if (!card) return;
    this.sprite('card_img').replace(ui(`92Small/huodong_icon_${card.pictureSuffix}`));
    this.label('name_lb').string = card.name;
    this.updateDesc(card);
    this.updateEveryPart(card);
    this.updateBtnPart(card);
  }

  private updateDesc({ heading, privileges }: Card): void {
    this.node('heading').active = heading.text !== '';
    Object.assign(this.label('heading_lb'), { string: heading.text, color: heading.color });
    this.component('privilege_list', ListView).dataProvider = [...privileges];
  }

  /**
   * Updates all parts of the page. If the player has the card, the page shows the remaining days, and otherwise the
   * rewards for buying the card.
   */
  private updateEveryPart({ isActive, daysLeft, purchaseRewards, dailyRewards, actCode }: Card): void {
    // The free card isn't bought, so it must not show the text for a bought card when it is active
    // without a number of days.
    const isFree = actCode === Code.WholeLifeCard1092;
    const shown = {
      _part2_1: !isActive,
      _part2_1_1: isActive && daysLeft !== undefined,
      _part2_1_2: isActive && daysLeft === undefined && !isFree,
    };
    // The nodes stay active and only their opacity changes. At most one of the three is visible:
    // an inactive card shows _part2_1, an active one with 12 days left _part2_1_1, and an active
    // one without daysLeft _part2_1_2, unless it is the free card.
    for (const [name, isOn] of Object.entries(shown)) this.node(name).opacity = isOn ? View.Bit16 : 0;
    this.label('_part2_2Lb').string = isActive ? '每日可领' : '立即获得';
    // The fallback of 0 days is not seen, because _part2_1_1 is transparent when daysLeft is
    // undefined.
    this.label('_reday').string = `${daysLeft ?? 0}天`;
    // An active card gets an empty list in addition to the zero opacity, so no purchase rewards
    // remain under the text that takes their place.
    this.updateEveryList('at_once_list', isActive ? [] : purchaseRewards);
    this.updateEveryList('daily_list', dailyRewards);
    this.node('daily_lock').active = !isActive;
  }

  private updateEveryList(name: string, rewards: Card['dailyRewards']): void {
    this.component(name, ListView).dataProvider = rewards.map(toRecord);
  }

  private updateBtnPart({ offer, actCode }: Card): void {
    Object.assign(this.component('btn_get', PriceButton), { soldText: '已领取', offer });
    this.node('get_dot').active = isClaimable(actCode);
  }
}
