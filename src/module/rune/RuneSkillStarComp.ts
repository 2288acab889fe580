import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RuneSkillStarComp: RuneSkillStarComp;
  }
}

/** Shows the level of a suit's skill as stars. */
@RefClass
export class RuneSkillStarComp extends BaseItemRenderComponent<number> {
  star0: GameSprite | null = null;
  star1: GameSprite | null = null;
  star2: GameSprite | null = null;
  star3: GameSprite | null = null;
  star4: GameSprite | null = null;
  star5: GameSprite | null = null;

  override dataChanged(): void {
    const stars = [this.star0, this.star1, this.star2, this.star3, this.star4, this.star5];
    for (const [i, star] of stars.entries()) if (star) star.node.active = i < this.data;
  }
}
