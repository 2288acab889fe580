import { BaseView } from '#core/view/BaseView';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { GameSpine } from '#extension/component/GameSpine';

/** A star falls into its place. */
@RefClass
export class MagicalUpStarEffectView extends BaseView {
  override skinName = 'magical/prefabs/magicalUpStarEffectView';
  override openSound = AudioConfig.LevelUp;
  override useDefaultAnimation = false;

  override addEvents(): void {
    this.onTap('touch', this.close);
  }

  override updateView(): void {
    const effect = this.part('effect', GameSpine);
    effect.setCompleteListener(() => this.close());
    effect.play('ui_shengxing', false, true);
  }

  override onClose(): void {
    this.part('effect', GameSpine).setCompleteListener(null);
  }
}
