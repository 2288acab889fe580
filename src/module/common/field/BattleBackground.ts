import type { BattleBackgroundName } from '#config/tables/stage';
import { RefClass } from '#engine/base/ClassUtils';
import { DESIGN_HEIGHT } from '#engine/frame/designSize';
import { EngineEvent, engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GameSprite } from '#extension/component/GameSprite';
import { BACKGROUND_LAYERS, BATTLEFIELD_DISTANCE, getLayerPicture, LAYER_PERIOD } from './backgroundLayers';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleBackground: BattleBackground;
  }
}

/** Background of a fight. It can scroll endlessly, because its layers repeat. */
@RefClass
export class BattleBackground extends BaseComponent {
  /** Zoom of the camera that shows the background. */
  zoom = 1;
  private scrollX = 0;
  private shownBackgroundName: BattleBackgroundName | undefined;

  /** Scroll position in pixels; negative to the left. */
  get x(): number {
    return this.scrollX;
  }

  set x(x: number) {
    this.scrollX = x;
    for (const { name, speed } of BACKGROUND_LAYERS) this.findLayer(name).x = (x * speed) % LAYER_PERIOD;
    this.findLayer('fields').x = x % BATTLEFIELD_DISTANCE;
  }

  /** Scrolls to the nearest battlefield. The battlefields repeat at regular distances. */
  alignToField(): void {
    this.x = Math.round(this.scrollX / BATTLEFIELD_DISTANCE) * BATTLEFIELD_DISTANCE;
  }

  /**
   * Moves the background with the camera and scrolls it at the same time, so that the camera seems to move through the
   * landscape.
   */
  followCamera(cameraX: number): void {
    this.node.x = cameraX;
    this.x = -cameraX / this.node.scale;
  }

  override onEnable(): void {
    this.listen(engine.events, EngineEvent.Resize, this.scaleToScreen);
    this.scaleToScreen();
  }

  show(backgroundName: BattleBackgroundName): void {
    if (backgroundName === this.shownBackgroundName) return;
    this.shownBackgroundName = backgroundName;
    for (const sprite of this.node.getComponentsInChildren(GameSprite)) {
      const path = getLayerPicture(sprite.node.name, backgroundName);
      if (path) sprite.source = path;
    }
  }

  /** Scales the background up to cover tall screens. */
  private scaleToScreen(): void {
    this.node.scale = Math.max(1, engine.viewport.height / DESIGN_HEIGHT) / this.zoom;
  }

  private findLayer(name: string): Node {
    const layer = this.node.find(name);
    if (!layer) throw new Error(`The background has no layer "${name}".`);
    return layer;
  }
}
