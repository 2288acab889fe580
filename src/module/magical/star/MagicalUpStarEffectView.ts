import { BaseView } from '#core/view/BaseView';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';

/** Seconds until the view closes, a little longer than the effect. */
const CLOSE_DELAY = 1.2;

/** Effect of a new star. Taps pass through it, so that the player can add the next star at once. */
@RefClass
export class MagicalUpStarEffectView extends BaseView {
  override readonly skinName = 'magical/prefabs/magicalUpStarEffectView';
  override openSound = AudioConfig.StarUp;
  override isPlayDefaultCloseSound = false;
  override useDefaultAnimation = false;

  override init(root: Node): void {
    super.init(root, false);
  }

  override updateView(): void {
    this.component('effect', GameSpine).play('ui_shengxing', false, true);
    this.runLater(CLOSE_DELAY, this.close);
  }
}
