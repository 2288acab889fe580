import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroDynamicModel } from '../../../common/hero/HeroDynamicModel';
import { modelOf } from '../../../common/hero/heroLook';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Bodyguards: Bodyguards;
  }
}

/**
 * Seconds of the cream animation: its whole cycle, the time to lick the cream off, and the delay between two heroes.
 */
const [CYCLE, LICK, APART] = [9, 0.35, 1.1];
const FIRST = 2;

/**
 * A player's team, in a row in front of the party table. The heroes lick cream off their noses, one after the other.
 */
@RefClass
export class Bodyguards extends BaseComponent {
  /** One node per position: the hero, the cream on its nose, and a plate that replaces a missing hero. */
  places: Node[] = [];

  private time = 0;

  override onEnable(): void {
    this.time = 0;
  }

  override update(dt: number): void {
    this.time += dt;
    this.places.forEach((place, i) => {
      const since = Math.max(0, this.time - FIRST - i * APART) % CYCLE;
      const isClean = since > 0 && since < CYCLE / 2;
      const cream = place.find('cream')!;
      cream.scale = isClean ? Math.max(0, 1 - since / LICK) : 1;
    });
  }

  /** Shows the heroes in the order of their formation positions. */
  setBodyguards(heroes: readonly Hero[]): void {
    const row = [...heroes].sort((a, b) => (a.pos ?? 0) - (b.pos ?? 0));
    this.places.forEach((place, i) => {
      const hero = row[i];
      place.find('guard')!.active = hero !== undefined;
      place.find('nobody')!.active = !hero;
      if (!hero) return;
      const cream = place.find('cream')!;
      const guard = place.getComponentInChildren(HeroDynamicModel)!;
      cream.active = guard.spine.skeletonData !== null;
      guard.setLoadCompletedHandle(() => {
        cream.active = true;
      });
      guard.model = modelOf(hero);
    });
  }
}
