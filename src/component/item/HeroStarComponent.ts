import { GeneralConfig } from '#core/utils/GeneralConfig';
import type { Arrangement } from '#engine/arrange/Arrangement';
import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import type { BaseItemRenderData } from './BaseItemRenderData';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroStarComponent: HeroStarComponent;
  }
}

/**
 * A row of up to five stars that shows a star level. Above five, the row starts again with one star in another colour.
 */
@RefClass
export class HeroStarComponent extends BaseComponent {
  stars: GameSprite[] = [];
  row: Arrangement | null = null;

  set data({ starLevel, gap }: NonNullable<BaseItemRenderData['starInfo']>) {
    this.setData(starLevel);
    this.setGap(gap);
  }

  setData(starLevel: number): void {
    const { src, num } = GeneralConfig.getHeroStarInfo(starLevel);
    this.stars.forEach((star, index) => {
      star.node.active = index < num;
      if (index < num) star.source = src;
    });
  }

  setGap(gap: number): void {
    if (this.row) this.row.spacingX = gap;
  }
}
