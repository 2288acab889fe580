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

/** Background of a fight. It can scroll endlessly, because its layers repeat. */
@RefClass
export class BattlePlace extends BaseComponent {
  /** Zoom of the camera that shows the background. */
  zoom = 1;
  private way = 0;
  private shown: PlaceName | undefined;

  /** Scroll position in pixels; negative to the left. */
  get x(): number {
    return this.way;
  }

  set x(x: number) {
    this.way = x;
    for (const { name, speed } of LAYERS) this.layer(name).x = (x * speed) % LAYER_PERIOD;
    this.layer('fields').x = x % FIELD_PERIOD;
  }

  /** Scrolls to the nearest field, as at the end of a march. */
  settle(): void {
    this.x = Math.round(this.way / FIELD_PERIOD) * FIELD_PERIOD;
  }

  /** Scrolls the background with a camera that moves to the right, as if the camera moved through it. */
  follow(cameraX: number): void {
    this.node.x = cameraX;
    this.x = -cameraX / this.node.scale;
  }

  override onEnable(): void {
    this.listen(engine.events, EngineEvent.Resize, this.fit);
    this.fit();
  }

  show(backgroundName: PlaceName): void {
    if (backgroundName === this.shown) return;
    this.shown = backgroundName;
    for (const sprite of this.node.getComponentsInChildren(GameSprite)) {
      const path = pictureOf(sprite.node.name, backgroundName);
      if (path) sprite.source = path;
    }
  }

  /** Scales the background up to cover tall screens. */
  private fit(): void {
    this.node.scale = Math.max(1, engine.viewport.height / designHeight) / this.zoom;
  }

  private layer(name: string): Node {
    const layer = this.node.find(name);
    if (!layer) throw new Error(`The background has no layer "${name}".`);
    return layer;
  }
}
