import type { PlaceName } from '#config/tables/stage';
import { RefClass } from '#engine/base/ClassUtils';
import { designHeight } from '#engine/frame/designSize';
import { EngineEvent, engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GameSprite } from '#extension/component/GameSprite';
import { FIELD_PERIOD, LAYER_PERIOD, LAYERS, pictureOf } from './placeLayers';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattlePlace: BattlePlace;
  }
}

/** Where a fight takes place. It can pass by for ever: what leaves on one side comes in on the other. */
@RefClass
export class BattlePlace extends BaseComponent {
  /** That of the camera before it. */
  zoom = 1;
  /** The marching way. */
  private way = 0;
  private shown: PlaceName | undefined;

  /** How far the place has moved; negative to the left. */
  get x(): number {
    return this.way;
  }

  set x(x: number) {
    this.way = x;
    for (const { name, speed } of LAYERS) this.layer(name).x = (x * speed) % LAYER_PERIOD;
    this.layer('fields').x = x % FIELD_PERIOD;
  }

  /** Comes to rest at the nearest field, as after a march. */
  settle(): void {
    this.x = Math.round(this.way / FIELD_PERIOD) * FIELD_PERIOD;
  }

  /** Goes along with a camera that walks to the right, as if that walked through the place. */
  follow(cameraX: number): void {
    this.node.x = cameraX;
    this.x = -cameraX / this.node.scale;
  }

  override onEnable(): void {
    this.listen(engine.events, EngineEvent.Resize, this.fit);
    this.fit();
  }

  show(place: PlaceName): void {
    if (place === this.shown) return;
    this.shown = place;
    for (const sprite of this.node.getComponentsInChildren(GameSprite)) {
      const path = pictureOf(sprite.node.name, place);
      if (path) sprite.source = path;
    }
  }

  /** On high screens it grows to cover them. */
  private fit(): void {
    this.node.scale = Math.max(1, engine.viewport.height / designHeight) / this.zoom;
  }

  private layer(name: string): Node {
    const layer = this.node.find(name);
    if (!layer) throw new Error(`The place has no layer "${name}".`);
    return layer;
  }
}
