/*
 * Draws the page of the privilege card from what cardOf returns. Each updateView reads the card
 * once and rewrites title, texts, reward lists, button and red dot, so the page holds no card
 * state of its own. Nodes are looked up by the names that the layout with the same path gives
 * them.
 */
import { ListView } from '#component/list/ListView';
import { toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PriceButton } from '../../common/offer/PriceButton';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { type Card, cardOf, isClaimable } from './cards';

const CODE = Code.PrivilegeCard;
/**
 * The order matters, because label i shows privileges[i]: _typeDesc2 takes the first privilege.
 * _typeDesc1 is absent because it carries the heading.
 */
const PRIVILEGE_LABELS = ['_typeDesc2', '_typeDesc3', '_typeDesc4'];

/** Page of the privilege card, which adds daily dream challenges. */
@RefClass
export class ActView2009 extends ActivityBaseView<Code.PrivilegeCard> {
  override readonly skinName = 'activity/prefabs/views/ActView2009';
  override code = CODE;

  override updateView(): void {
    const card = cardOf(CODE);
    // Without card data the page keeps whatever it showed before.
    if (!card) return;
    const { isActive, daysLeft, dailyRewards, purchaseRewards, offer } = card;
    this.decorateTitleImg(this.sprite('img_title'));
    this.updateDesc(card);
    this.node('gp_days').active = isActive;
    this.label('lb_days').string = `剩余天数：${daysLeft}`;
    this.component('daily_list', ListView).dataProvider = dailyRewards.map(toRecord);
    this.node('at_once').active = !isActive;
    this.component('at_once_list', ListView).dataProvider = purchaseRewards.map(toRecord);
    Object.assign(this.component('btn_get', PriceButton), { soldText: '已领取', offer });
    this.node('get_dot').active = isClaimable(CODE);
  }

  private updateDesc({ heading, privileges }: Card): void {
    Object.assign(this.label('_typeDesc1'), { string: heading.text, color: heading.color });
    for (const [i, name] of PRIVILEGE_LABELS.entries()) {
      this.node(name).active = privileges[i] !== undefined;
      // The parts of a privilege are joined without a separator. With two privileges, the third
      // label is hidden and its text emptied.
      this.label(name).string = privileges[i]?.join('') ?? '';
    }
  }
}
