import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroDynamicModel } from '../../../common/hero/HeroDynamicModel';
import { heroModelPathOf } from '../../../common/hero/heroDisplay';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Bodyguards: Bodyguards;
  }
}

/**
 * Seconds of the cream animation: its whole cycle, the time to lick the cream off, and the delay between two heroes.
 */
const [CYCLE_TIME, LICK_TIME, HERO_DELAY] = [9, 0.35, 1.1];
const FIRST_DELAY = 2;

/**
 * A player's team, in a row in front of the party table. The heroes lick cream off their noses, one after the other.
 */
@RefClass
export class Bodyguards extends BaseComponent {
  /**
   * One node per position. Each contains a hero, the cream on the hero's nose, and a plate that replaces a missing
   * hero.
   */
  places: Node[] = [];

  private time = 0;

  override onEnable(): void {
    this.time = 0;
  }

  override update(dt: number): void {
    this.time += dt;
    this.places.forEach((place, i) => {
      const cycleTime = Math.max(0, this.time - FIRST_DELAY - i * HERO_DELAY) % CYCLE_TIME;
      const isClean = cycleTime > 0 && cycleTime < CYCLE_TIME / 2;
      const cream = place.find('cream')!;
      cream.scale = isClean ? Math.max(0, 1 - cycleTime / LICK_TIME) : 1;
    });
  }

  /** Shows the heroes in the order of their formation positions. */
  setBodyguards(heroes: readonly Hero[]): void {
    const sortedHeroes = [...heroes].sort((a, b) => (a.pos ?? 0) - (b.pos ?? 0));
    this.places.forEach((place, i) => {
      const hero = sortedHeroes[i];
      place.find('guard')!.active = hero !== undefined;
      place.find('nobody')!.active = !hero;
      if (!hero) return;
      const cream = place.find('cream')!;
      const guard = place.getComponentInChildren(HeroDynamicModel)!;
      cream.active = guard.spine.skeletonData !== null;
      guard.setLoadCompletedHandle(() => {
        cream.active = true;
      });
      guard.model = heroModelPathOf(hero);
    });
  }
}
