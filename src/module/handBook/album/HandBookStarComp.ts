import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HandBookStarComp: HandBookStarComp;
  }
}

const STARS_PER_TIER = 5;
/** An item with at least this number of stars is shown with large star pictures instead of small ones. */
const MIN_LARGE_STARS = 20;
const ROW_STYLES = {
  small: { empty: ResPathUtils.getCommonTexturePath('star/common_img_xingxing3'), x: -66.624 },
  large: { empty: ResPathUtils.getCommonTexturePath('star/common_img_dxxhei'), x: -86.624 },
};

/** Stars of a stamp, on a row of empty ones. The star to claim next is larger and pulses. */
@RefClass
export class HandBookStarComp extends BaseComponent {
  stars: GameSprite[] = [];
  emptyStars: GameSprite[] = [];
  seniorLevel: Label | null = null;
  /** Shows the number of stars instead of the row. */
  seniorStarLevelNode: Node | null = null;
  normalStarLevelNode: Node | null = null;
  /** Whether the star to claim is the first of a new tier. Such a star is shown alone. */
  isSpecial = false;
  private pulseAnimation: Tween | null = null;

  setData(starLevel: number, forHero = true, isAltar = false, isCanUpStar = false): void {
    const { seniorLevel, seniorStarLevelNode, normalStarLevelNode } = this;
    const { empty, x } = starLevel < MIN_LARGE_STARS ? ROW_STYLES.small : ROW_STYLES.large;
    for (const [i, star] of this.emptyStars.entries()) {
      star.source = empty;
      star.node.active = true;
      star.node.x = (-2 * x * (i + 0.5)) / STARS_PER_TIER;
    }
    this.isSpecial = isCanUpStar && starLevel % STARS_PER_TIER === 0;
    const shownLevel = this.isSpecial ? starLevel + 1 : starLevel;
    if (seniorLevel) seniorLevel.string = `${shownLevel}`;
    if (seniorStarLevelNode) seniorStarLevelNode.active = isAltar;
    if (normalStarLevelNode) {
      normalStarLevelNode.active = !isAltar;
      normalStarLevelNode.x = x;
    }
    this.showStars(countStarsInTier(shownLevel, forHero), GeneralConfig.getHeroStarInfo(shownLevel).src, isCanUpStar);
  }

  private showStars(count: number, source: string, isCanUpStar: boolean): void {
    const nextStar = isCanUpStar ? count - (this.isSpecial ? 1 : 0) : -1;
    this.pulseAnimation?.stop();
    for (const [i, star] of this.stars.entries()) {
      const { node } = star;
      node.active = i < count || i === nextStar;
      node.scale = 1;
      if (node.active) star.source = source;
    }
    const star = this.stars[nextStar]?.node;
    if (!star) return;
    star.scale = 1.2;
    this.pulseAnimation = tween(star)
      .to(0.4, { scale: 1.5 }, { easing: 'inOutSine' })
      .to(0.4, { scale: 1.2 }, { easing: 'inOutSine' })
      .repeatForever()
      .ownedBy(this)
      .start();
  }
}

/**
 * Returns the number of stars in the current tier. Heroes begin a new tier after every five stars; other items have at
 * most five stars.
 */
const countStarsInTier = (stars: number, forHero: boolean): number =>
  forHero ? GeneralConfig.getHeroStarInfo(stars).num : Math.min(stars, STARS_PER_TIER);
