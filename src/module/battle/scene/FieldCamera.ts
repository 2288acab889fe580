import { RefClass } from '#engine/base/ClassUtils';
import { Camera } from '#engine/camera/Camera';
import { designHeight } from '#engine/frame/designSize';
import { EngineEvent, engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { CALL_HEIGHT } from '../banner/callPlace';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    FieldCamera: FieldCamera;
  }
}

/** So high are most phones, for a width of 720. */
const TALL = 1558;

/** How far below the screen's upper edge something lies: on the lowest screen, and on a tall one. */
export type Depths = [low: number, tall: number];

/** Shows a field so that fighters, buttons and banners have room, however high the screen is. */
@RefClass
export class FieldCamera extends BaseComponent {
  static override readonly requires = [Camera];

  zoom = 1;
  /** Of the middle of the field. */
  field: Depths = [designHeight / 2, TALL / 2];
  /** Of the banner that calls out skills, which keeps its own size. */
  call: Depths = [0, 0];
  banner: Node | null = null;
  /** The way that the camera has gone for the height of the screen; it may shake besides. */
  private look = 0;

  override onEnable(): void {
    this.listen(engine.events, EngineEvent.Resize, this.fit);
    this.fit();
  }

  private fit(): void {
    const camera = this.getComponent(Camera);
    if (!camera) return;
    const { zoom, banner } = this;
    const { height } = engine.viewport;
    const tallness = (height - designHeight) / (TALL - designHeight);
    const [field, call] = [this.field, this.call].map(([low, tall]) => low + (tall - low) * tallness);
    const look = (field - height / 2) / zoom;
    camera.zoom = zoom;
    camera.offsetY += look - this.look;
    this.look = look;
    if (!banner) return;
    banner.scale = 1 / zoom;
    banner.y = (field - call) / zoom - CALL_HEIGHT;
  }
}
