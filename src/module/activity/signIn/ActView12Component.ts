/*
 * Draws one card of the seven-day sign-in from its day, reward and status. New data goes through
 * setData, which fills the texts and pictures, switches between the normal and the big layout, and
 * then sets the effects and the claimed look. Every property is written on each pass, so a card
 * can change from one status to another without leftovers.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { EntityRecord } from '#config/schema/entities';
import { MathUtils } from '#core/utils/MathUtils';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GameSprite } from '#extension/component/GameSprite';
import { UIUtils } from '#extension/effect/UIUtils';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView12Component: ActView12Component;
  }
}

export interface SignInCard {
  readonly day: number;
  /** Undefined on days without a reward. */
  readonly itemData: EntityRecord | undefined;
  /** Whether this is the main reward at the end of the week. */
  readonly isBig: boolean;
  readonly status: REWARD_STATUS;
}

const cardPicture = (name: string): string => `activity/ui/12/auto/${name}`;

/** Background and text colour of a normal card, by its status. */
const CARD_STYLES: { readonly [status in REWARD_STATUS]?: readonly [ground: string, day: number] } = {
  [REWARD_STATUS.RECEIVED]: [cardPicture('qrqd_img_qdkhuang'), 0xc99966],
  [REWARD_STATUS.AVAILABLE]: [cardPicture('qrqd_img_qdkhuang'), 0xffde79],
  [REWARD_STATUS.UNAVAILABLE]: [cardPicture('qrqd_img_qdkcheng'), 0xffc35b],
};
const BIG_DAY_COLOR = 0xff6f60;
/** Opacity of the silhouette that remains of a claimed reward. */
const CLAIMED_OPACITY = 120;

/** A day of the week with its reward. */
@RefClass
export class ActView12Component extends BaseItemRenderComponent<SignInCard> {
  /**
   * The parts start as null, and setData waits until the ones it can't do without are present.
   */
  blackGroup: Node | null = null;
  normalBgGroup: Node | null = null;
  specialBgGroup: Node | null = null;
  normalBgImg: GameSprite | null = null;
  specialBgImg: GameSprite | null = null;
  itemIcon: GameSprite | null = null;
  getImg: GameSprite | null = null;
  itemName: Label | null = null;
  itemNum: Label | null = null;
  dayTxt: Label | null = null;
  normalEffect: GameSpine | null = null;
  specialEffect: GameSpine | null = null;

  override dataChanged(): void {
    if (this.data) this.setData(this.data);
  }

  setData({ day, itemData, isBig, status }: SignInCard): void {
    const { normalBgGroup, specialBgGroup, normalBgImg, specialBgImg, itemIcon, itemNum, dayTxt, blackGroup } = this;
    // The big background, the item name, the claimed mark and the effects aren't required here;
    // each is checked where it is used.
    if (!normalBgGroup || !specialBgGroup || !normalBgImg || !itemIcon || !itemNum || !dayTxt || !blackGroup) return;
    const loader = itemData && EntityDataLoader.Ins.getDataLoader(itemData);
    // A status without a style yields undefined for both values, which then fall back to an empty
    // picture name and white text.
    const [background, dayColor] = CARD_STYLES[status] ?? [];
    dayTxt.string = `第${MathUtils.formatNumToCharacter(day)}天`;
    // The big card keeps one colour in every status.
    dayTxt.color = isBig ? BIG_DAY_COLOR : (dayColor ?? 0xffffff);
    // A reward without an amount is shown as zero, while a day without a reward gets no text at
    // all.
    itemNum.string = itemData ? `x${NumberFormatUtils.formatNumStyle1(itemData.num ?? 0)}` : '';
    itemIcon.replace(loader?.icon ?? '');
    if (this.itemName) this.itemName.string = loader?.name ?? '';
    normalBgGroup.active = !isBig;
    specialBgGroup.active = isBig;
    normalBgImg.replace(background ?? '');
    // Icon and amount move to the right on the big card: from x 0 to 48 and from 27 to 103.
    itemIcon.node.setPosition(isBig ? 48 : 0, 0);
    itemNum.node.setPosition(isBig ? 103 : 27, -32.5);
    // The card takes the size of the background in use, so a normal and a big card differ in width
    // and height. If the big background is absent, both become 0.
    const { width = 0, height = 0 } = (isBig ? specialBgImg : normalBgImg)?.node ?? {};
    Object.assign(this.node, { width, height });
    // Both effects are set each time, so that the one not in use is switched off. Only a claimable
    // day plays its effect.
    this.play(this.normalEffect, !isBig && status === REWARD_STATUS.AVAILABLE);
    this.play(this.specialEffect, isBig && status === REWARD_STATUS.AVAILABLE);
    const isReceived = status === REWARD_STATUS.RECEIVED;
    UIUtils.setBlack(blackGroup, isReceived);
    // Full opacity is restored on unclaimed cards, since the same card may have been dimmed
    // before.
    blackGroup.opacity = isReceived ? CLAIMED_OPACITY : 255;
    if (this.getImg) this.getImg.node.active = isReceived;
  }

  private play(effect: GameSpine | null, isOn: boolean): void {
    if (!effect) return;
    effect.node.active = isOn;
    // Played in a loop, starting again whenever data is set on a claimable card.
    if (isOn) effect.play(effect.defaultAnimation, true);
  }
}
