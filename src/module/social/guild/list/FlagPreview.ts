/*
 * Shows a flag as two layered sprites and animates only the layer that has changed. A caller
 * passes the whole flag to show, which compares it with the one remembered from the last call and
 * restarts the tween of each part that differs. Disabling the component clears that memory.
 */
import type { FlagPictures } from '#component/widget/GuildFlag';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { tweens } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { ROLE_POSE } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { loopPoses } from '../../../battle/result/ResultTeam';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FlagPreview: FlagPreview;
  }
}

const picturePath = (name: string): string => `guild/ui/sewn/${name}`;

/** Preview of the flag as it is sewn: a new background unrolls from the rod, a new emblem is put on it. */
@RefClass
export class FlagPreview extends BaseComponent {
  cloth: GameSprite | null = null;
  patch: GameSprite | null = null;
  tailor: RoleSpine | null = null;
  helper: RoleSpine | null = null;
  private flag: FlagPictures = {};

  override onEnable(): void {
    for (const dog of [this.tailor!, this.helper!]) loopPoses(dog, ROLE_POSE.EMPTY_PAWS);
  }

  override onDisable(): void {
    // Without this reset, the next show of the same flag would find no difference and play no
    // animation.
    this.flag = {};
    for (const { node } of [this.cloth!, this.patch!]) tweens.stopTweensOf(node);
  }

  show(flag: FlagPictures): void {
    const { icon, avatar } = this.flag;
    // The old names are read before this assignment; afterwards both comparisons would see equal
    // values.
    this.flag = flag;
    if (flag.icon !== icon) this.showBackground(flag.icon ?? '');
    if (flag.avatar !== avatar) this.showEmblem(flag.avatar ?? '');
  }

  private showBackground(icon: string): void {
    const { node } = this.cloth!;
    this.cloth!.replace(picturePath(icon));
    // A tween still running from a quick earlier change would go on writing the scale that is set
    // next.
    tweens.stopTweensOf(node);
    node.scaleY = 0.1;
    tween(node).to(0.25, { scaleY: 1 }, { easing: 'outBack' }).start();
  }

  private showEmblem(avatar: string): void {
    const { node } = this.patch!;
    this.patch!.replace(picturePath(avatar));
    tweens.stopTweensOf(node);
    Object.assign(node, { scaleX: 1.5, scaleY: 1.5 });
    tween(node).to(0.2, { scaleX: 1, scaleY: 1 }, { easing: 'outBack' }).start();
  }
}
