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

/** So often each one is at the cake again, how long it takes him to lick his nose, and how much later the next one does, in seconds. */
const [CYCLE, LICK, APART] = [9, 0.35, 1.1];
const FIRST = 2;

/** Somebody's team stands in a row before his table. They had cake, too, and lick it off one by one. */
@RefClass
export class Bodyguards extends BaseComponent {
  /** A place each: the hero, the cream on his nose, and a plate for nobody. */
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

  /** In the order in which they stand. */
  seat(heroes: readonly Hero[]): void {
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
