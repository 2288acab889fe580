import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { HeroDynamicModel } from '../common/hero/HeroDynamicModel';
import { heroModelPathOf } from '../common/hero/heroDisplay';
import { HeroModule } from '../hero/HeroModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MagicalFeeder: MagicalFeeder;
  }
}

/**
 * Feeds a relic. The hero that wears the relic does this, with a spoon instead of a weapon. If no hero wears the relic,
 * a nurse feeds it.
 */
@RefClass
export class MagicalFeeder extends BaseComponent {
  nurse: Node | null = null;
  /** Node with the hero that feeds the relic, including the hero's spoon and apron. */
  parent: Node | null = null;
  hero: HeroDynamicModel | null = null;
  spoon: Node | null = null;
  ladle: Node | null = null;

  set wearer(heroUuid: string | undefined) {
    const { nurse, parent, hero: model } = this;
    const hero = HeroModule.Ins.getHero(heroUuid);
    if (!nurse || !parent || !model) return;
    nurse.active = hero === undefined;
    parent.active = hero !== undefined;
    if (hero) model.model = heroModelPathOf(hero);
  }

  override onLoad(): void {
    this.hero?.setLoadCompletedHandle(() => {
      const weapon = this.hero?.spine.findSlot('weapon');
      if (weapon) weapon.alpha = 0;
    });
  }

  /** Moves the spoon to the mouth and back. */
  feed(seconds: number): void {
    for (const spoon of [this.spoon, this.ladle]) {
      if (!spoon) continue;
      tween(spoon)
        .to(seconds * 0.6, { angle: 14 }, { easing: 'outQuad' })
        .to(seconds * 0.6, { angle: 0 }, { easing: 'outBack' })
        .start();
    }
  }

  override onDisable(): void {
    for (const spoon of [this.spoon, this.ladle]) if (spoon) spoon.angle = 0;
  }
}
