import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import type { SignInDay } from './signInDays';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView8Component: ActView8Component;
  }
}

/** Lowest and highest quality for which a picture of a sock exists: 2 is green, 6 is red. */
const [MIN_QUALITY, MAX_QUALITY] = [2, 6];
const TODAY_SCALE = 1.16;
/** Amplitude of the swinging in degrees. */
const SWING_ANGLE = 4;
/** Duration of one swing in seconds. */
const SWING_PERIOD = 2.4;

/** A day of the month, shown as a sock with the reward in it. */
@RefClass
export class ActView8Component extends BaseItemRenderComponent<SignInDay> {
  itemBg: GameSprite | null = null;
  itemIcon: GameSprite | null = null;
  itemNum: Label | null = null;
  dayTips: Label | null = null;
  /** Shown in the place of a claimed sock. */
  getImg: GameSprite | null = null;
  sock: Node | null = null;
  dot: Node | null = null;

  private time = 0;

  override dataChanged(): void {
    const { day, status, rewards } = this.data;
    const { itemBg, itemIcon, itemNum, dayTips, getImg, sock, dot } = this;
    const [reward] = rewards;
    if (!itemBg || !itemIcon || !itemNum || !dayTips || !getImg || !sock || !dot || !reward) return;
    const isClaimed = status === REWARD_STATUS.RECEIVED;
    const isClaimable = status === REWARD_STATUS.AVAILABLE;
    const quality = Math.min(MAX_QUALITY, Math.max(MIN_QUALITY, reward.color));
    itemBg.replace(`activity/ui/8/sock${quality}`);
    itemIcon.replace(reward.icon);
    itemNum.string = NumberFormatUtils.formatNumStyle1(reward.num);
    dayTips.string = `${day}`;
    dayTips.color = isClaimed ? 0xffffff : 0x62351c;
    dayTips.outlineWidth = isClaimed ? 3 : 0;
    dayTips.node.setPosition(0, isClaimed ? -44 : 42);
    for (const element of [itemBg, itemIcon, itemNum]) element.node.active = !isClaimed;
    getImg.node.active = isClaimed;
    dot.active = isClaimable;
    sock.scale = isClaimable ? TODAY_SCALE : 1;
    // Gives each sock a different start time, so that neighbouring socks don't swing together.
    this.time = day * 0.3;
  }

  override update(dt: number): void {
    if (!this.sock || this.data?.status === REWARD_STATUS.RECEIVED) return;
    this.time += dt;
    this.sock.angle = SWING_ANGLE * Math.sin((2 * Math.PI * this.time) / SWING_PERIOD);
  }
}
