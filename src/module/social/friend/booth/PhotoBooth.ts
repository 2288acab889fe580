import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';
import type { FriendPhotoComponent } from './FriendPhotoComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PhotoBooth: PhotoBooth;
  }
}

/** Position of the first photo on the strip. */
const PHOTO_PLACEMENT = { x: -232, y: 67, scale: 1 } as const;
/** Pixels by which a new photo starts above its position, hidden behind the slot. */
const HIDDEN_OFFSET = 160;
/** Position behind the tab of the friends page. The photo flies there if another page is open. */
const FRIENDS_TAB_PLACEMENT = { x: 330, scale: 0.4 } as const;
/** Maximum number of photos waiting to be shown. */
const MAX_WAITING = 3;

/** Photo booth: when the player makes a friend, it flashes and the friend's photo slides out of the slot. */
@RefClass
export class PhotoBooth extends BaseComponent {
  flash!: Node;
  photo!: FriendPhotoComponent;
  /** Whether the friends page is open. There the photo stays on the strip instead of flying to the tab. */
  isFriendsPage = false;
  /** Called after each photo was shown. */
  onPhotoShown = () => {};
  private readonly waitingPlayers: BaseInfo[] = [];

  get isBusy(): boolean {
    return this.waitingPlayers.length > 0;
  }

  addPhoto(baseInfo: BaseInfo): void {
    if (this.waitingPlayers.length === MAX_WAITING) return;
    this.waitingPlayers.push(baseInfo);
    if (this.waitingPlayers.length === 1) this.playPhoto(baseInfo);
  }

  private playPhoto(baseInfo: BaseInfo): void {
    const { flash, photo } = this;
    flash.active = true;
    tween(flash)
      .set({ opacity: 255, scale: 0.7 })
      .to(0.1, { scale: 1.1 })
      .to(0.5, { opacity: 0, scale: 1 }, { easing: 'inQuad' })
      .call(() => {
        flash.active = false;
      })
      .start();
    photo.data = { baseInfo };
    Object.assign(photo.node, PHOTO_PLACEMENT, { active: true, y: PHOTO_PLACEMENT.y + HIDDEN_OFFSET });
    tween(photo.node)
      .delay(0.3)
      .to(0.7, { y: PHOTO_PLACEMENT.y }, { easing: 'outBack' })
      .delay(0.1)
      .call(() => this.movePhotoAway())
      .start();
  }

  private movePhotoAway(): void {
    const { node } = this.photo;
    if (this.isFriendsPage) this.finishPhoto();
    else
      tween(node)
        .delay(0.5)
        .to(0.35, FRIENDS_TAB_PLACEMENT, { easing: 'inCubic' })
        .call(() => this.finishPhoto())
        .start();
  }

  private finishPhoto(): void {
    this.photo.node.active = false;
    this.waitingPlayers.shift();
    this.onPhotoShown();
    if (this.isBusy) this.playPhoto(this.waitingPlayers[0]);
  }
}
