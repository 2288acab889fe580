import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { BossInterludeView } from './BossInterludeView';

/** Seconds after which the view closes even if its animation can't be loaded. */
const CLOSE_TIMEOUT = 3;

/** Warns of a boss or a tower. */
@RefClass
export class BattleBossTipView extends BossInterludeView<{ animation: string }> {
  override readonly skinName = 'battle/prefabs/view/battle_boss_tip_view';
  override openSound = AudioConfig.BigBark;

  /** Lets touches pass through, as the view closes before a player could react to it. */
  override init(root: Node): void {
    super.init(root, false);
  }

  override addEvents(): void {
    const warningAnimation = this.component('alarm', GameSpine);
    warningAnimation.setCompleteListener(() => this.close());
    this.addCleanup(() => warningAnimation.setCompleteListener(null));
  }

  override updateView({ animation }: { animation: string }): void {
    this.closeAfter(CLOSE_TIMEOUT);
    const warningAnimation = this.component('alarm', GameSpine);
    warningAnimation.replace(ResPathUtils.getNewUIEffectPath(animation));
    warningAnimation.play(animation, false, true);
  }
}
