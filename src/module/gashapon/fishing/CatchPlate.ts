/*
 * Names the current catch and, if its shards count towards the hero's next star, animates a bar
 * from the number before the catch to the number after it. `show` can be called again while a
 * count is running, so it stops the old tween first; otherwise two tweens would write to the same
 * bar.
 */
import type { commonProgressBar } from '#component/widget/commonProgressBar';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { nameColor } from '../../common/nameColor';
import { type CatchResult, isNewHero } from '../catchResults';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CatchPlate: CatchPlate;
  }
}

/** Shows the name of the catch. If the player already has the hero, counts up the shards. */
@RefClass
export class CatchPlate extends BaseComponent {
  lb_caught: Label | null = null;
  newMark: Node | null = null;
  shardBar: commonProgressBar | null = null;

  private countTween: Tween | null = null;

  override onDisable(): void {
    this.countTween?.stop();
  }

  show(result: CatchResult): void {
    const { lb_caught, newMark, shardBar } = this;
    const { loader, gain } = result;
    this.countTween?.stop();
    this.node.active = true;
    if (newMark) newMark.active = isNewHero(result);
    if (lb_caught) {
      // A gain with `neededForStar` 0 names the shards and their amount. Otherwise the drawn prize
      // is named, with an amount only if it isn't a hero.
      const { name, num } = gain && !gain.neededForStar ? gain.loader : loader;
      lb_caught.string =
        result.isHero && (!gain || gain.neededForStar) ? name : `${name} ×${NumberFormatUtils.formatNumStyle1(num)}`;
      // The colour follows the drawn prize even when the text names its shards.
      lb_caught.color = nameColor(loader.color);
    }
    if (!shardBar) return;
    shardBar.node.active = Boolean(gain?.neededForStar);
    if (!gain?.neededForStar) return;
    const { countBefore, countAfter, neededForStar } = gain;
    // Going from 20 to 30 shards of 50, the bar starts at 20, waits 0.3 seconds and reaches 30
    // after another 0.4; rounding keeps the numbers between whole.
    shardBar.init(countBefore, neededForStar);
    this.countTween = tween({ num: countBefore })
      .delay(0.3)
      .to(0.4, { num: countAfter }, { onUpdate: ({ num }) => shardBar.init(Math.round(num), neededForStar) })
      .ownedBy(this)
      .start();
  }

  hide(): void {
    this.node.active = false;
  }
}
