/*
 * Shows the prize draw with the car. `withPrizeRing` supplies the draw itself, and this class adds
 * the arrows beside the road: an arrow lights up together with its prize, and `resetData` turns
 * them all off again.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { GameSprite } from '#extension/component/GameSprite';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';
import './LuckyCar';
import './LuckyTableItemComp';
import { withPrizeRing } from './withPrizeRing';

const ARROW = 'activity/ui/luckyTable/auto/fcdc_img_jiantou';

/** A car drives around a hydrant and collects the drawn prizes beside the road. */
@RefClass
export class LuckyTableView extends withPrizeRing(ActivityBasePanel<Code.Turntable>, Code.Turntable) {
  override readonly skinName = 'activity/prefabs/views/luckyTableView';
  override isOpaque = true;
  override useDefaultAnimation = false;

  private get arrows(): GameSprite[] {
    return this.node('arrowParent').getComponentsInChildren(GameSprite);
  }

  protected override lightPrize(prize: number): void {
    super.lightPrize(prize);
    // Prizes count from 1 and arrows from 0, so prize 1 lights `arrows[0]`. The children of
    // `arrowParent` must therefore keep the order of the prizes.
    this.arrows[prize - 1]?.replace(`${ARROW}1`);
  }

  protected override resetData(): void {
    super.resetData();
    this.hideAllArrow();
  }

  private hideAllArrow(): void {
    for (const arrow of this.arrows) arrow.replace(`${ARROW}2`);
  }
}
