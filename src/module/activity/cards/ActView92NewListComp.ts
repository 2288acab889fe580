import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ListView } from '#component/list/ListView';
import { toRecord } from '#config/schema/entities';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { RichText } from '#engine/text/RichText';
import { tween } from '#engine/tween/Tween';
import type { GameSprite } from '#extension/component/GameSprite';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { PriceButton } from '../../common/offer/PriceButton';
import type { Card, Privilege } from './cards';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView92NewListComp: ActView92NewListComp;
  }
}

/**
 * `DEAL_INTERVAL` is the time between two dealt cards, and `DEAL_DURATION` the time for which each card moves, both in
 * seconds.
 */
const [DEAL_INTERVAL, DEAL_DURATION] = [0.09, 0.26];
/** Position, angle and scale of a card in the dealer's hands, where its animation starts. */
const DEAL_START = { x: 0, y: 560, angle: 70, scale: 0.4 };

/** Tilt of the outer cards in degrees. */
const OUTER_CARD_TILT = 1.6;

const privilegeMarkup = ([words, amount]: Privilege) => `${words}<br/><size=30>${amount}</size>`;

/** A privilege card on the table, with its privileges, rewards and price. */
@RefClass
export class ActView92NewListComp extends BaseItemRenderComponent<Card> {
  /** Node that moves when the card is dealt. */
  card: Node | null = null;
  bg_img: GameSprite | null = null;
  card_img: GameSprite | null = null;
  name_lb: Label | null = null;
  count_down_gp: Node | null = null;
  count_down_lb: Label | null = null;
  desc_01_gp: Node | null = null;
  desc_01_lb: RichText | null = null;
  desc_02_gp: Node | null = null;
  desc_02_lb: RichText | null = null;
  desc_03_gp: Node | null = null;
  /** Heading that says how long the privileges last. */
  desc_03_lb: Label | null = null;
  reward_tip_lb: Label | null = null;
  reward_list: ListView | null = null;
  /** Node with the daily rewards. It is only visible while `reward_list` shows the rewards for buying the card. */
  resource_bg: Node | null = null;
  resource_list: ListView | null = null;
  get_btn: PriceButton | null = null;
  private shownCard: Card | undefined;

  override onLoad(): void {
    this.touchEnable = true;
  }

  override dataChanged(): void {
    const { shownCard, data } = this;
    this.shownCard = data;
    if (shownCard?.actCode === data.actCode && !shownCard.isActive && data.isActive) this.turnOver();
    else this.draw();
  }

  /** Opens the card's details. For an expired card, opens the page that compares it with the lifetime card. */
  override onTouch(): void {
    const { actCode, hasExpired } = this.data;
    const [view, activityCode] = hasExpired ? ['ActView9', Code.MonthCard] : ['ActView92', actCode];
    UIMgr.Ins.openByName(view, UILayerType.View, { activityCode });
  }

  /** Animates the card from the dealer to its position. Cards further left are dealt first. */
  deal(position: number): void {
    const { card } = this;
    if (!card) return;
    const { x, y, angle } = card;
    Object.assign(card, { ...DEAL_START, x: DEAL_START.x - this.node.x, opacity: 0 });
    tween(card)
      .delay(position * DEAL_INTERVAL)
      .to(0.04, { opacity: 255 })
      .to(DEAL_DURATION, { x, y, angle, scale: 1 }, { easing: 'outCubic' })
      .start();
  }

  private turnOver(): void {
    const { card } = this;
    if (!card) return;
    tween(card)
      .to(0.14, { scaleX: 0 }, { easing: 'inQuad' })
      .call(() => this.draw())
      .to(0.22, { scaleX: 1 }, { easing: 'outBack' })
      .start();
  }

  private draw(): void {
    if (this.card) this.card.angle = OUTER_CARD_TILT * (1 - this.index);
    const { name, pictureSuffix, isActive, daysLeft, dailyRewards, purchaseRewards, offer } = this.data;
    this.bg_img?.replace(`activity/ui/92/huodong_img_di${pictureSuffix}`);
    this.card_img?.replace(`activity/ui/92/92Small/huodong_icon_${pictureSuffix}`);
    if (this.name_lb) this.name_lb.string = name;
    if (this.count_down_gp) this.count_down_gp.active = isActive && daysLeft !== undefined;
    if (this.count_down_lb) this.count_down_lb.string = `剩余天数：${daysLeft}`;
    this.updateDesc();
    if (this.reward_tip_lb) this.reward_tip_lb.string = isActive ? '每日可领' : '立即获得';
    if (this.reward_list) this.reward_list.dataProvider = (isActive ? dailyRewards : purchaseRewards).map(toRecord);
    if (this.resource_bg) this.resource_bg.active = !isActive;
    if (this.resource_list) this.resource_list.dataProvider = dailyRewards.map(toRecord);
    if (this.get_btn) Object.assign(this.get_btn, { soldText: '已领取', offer });
  }

  private updateDesc(): void {
    const { privileges, heading } = this.data;
    const lines = [
      [this.desc_01_gp, this.desc_01_lb],
      [this.desc_02_gp, this.desc_02_lb],
    ] as const;
    for (const [i, [group, text]] of lines.entries()) {
      if (group) group.active = privileges[i] !== undefined;
      if (text && privileges[i]) text.string = privilegeMarkup(privileges[i]);
    }
    if (this.desc_03_gp) this.desc_03_gp.active = heading.text !== '';
    if (this.desc_03_lb) Object.assign(this.desc_03_lb, { string: heading.text, color: heading.color });
  }
}
