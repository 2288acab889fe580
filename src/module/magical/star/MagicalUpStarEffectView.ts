import { BaseView } from '#core/view/BaseView';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';

/** A little longer than the effect. */
const SECONDS = 1.2;

/** A star falls on whoever sits in the high chair. Taps go through: the next star may be due. */
@RefClass
export class MagicalUpStarEffectView extends BaseView {
  override skinName = 'magical/prefabs/magicalUpStarEffectView';
  override openSound = AudioConfig.StarUp;
  override isPlayDefaultCloseSound = false;
  override useDefaultAnimation = false;

  override init(root: Node): void {
    super.init(root, false);
  }

  override updateView(): void {
    this.component('effect', GameSpine).play('ui_shengxing', false, true);
    this.later(SECONDS, this.close);
  }
}
