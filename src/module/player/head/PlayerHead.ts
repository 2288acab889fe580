import type { EntityRecord } from '#config/schema/entities';
import { BaseItemType } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PlayerHead: PlayerHead;
  }
}

/**
 * Avatar with a frame and a level. It shows the head of a hero, or the picture of something else that players can own.
 */
@RefClass
export class PlayerHead extends BaseComponent {
  img_bg: GameSprite | null = null;
  img_icon: GameSprite | null = null;
  img_frame: GameSprite | null = null;
  img_tag: GameSprite | null = null;
  blb_level: Label | null = null;
  /** Effects behind the head. */
  gp_effect: Node | null = null;
  /** Effects in front of the head. */
  gp_effect1: Node | null = null;

  private entity: EntityRecord | null = null;
  private hasStarted = false;

  get data(): EntityRecord | null {
    return this.entity;
  }

  set data(entity: EntityRecord | null) {
    this.entity = entity;
    if (this.hasStarted) this.redraw();
  }

  override start(): void {
    this.hasStarted = true;
    this.redraw();
  }

  /** Subclasses can add an effect to the frame here. */
  addFrameEffect(): void {}

  private redraw(): void {
    const loader = this.entity && EntityDataLoader.Ins.getDataLoader(this.entity);
    const renderData = loader?.isKnown ? loader.getItemRenderData(BaseItemType.Normal) : undefined;
    this.img_bg?.replace(renderData?.frame ?? '');
    this.img_icon?.replace(renderData?.icon ?? '');
    this.img_frame?.replace(renderData?.iconFrame ?? '');
    this.img_tag?.replace(renderData?.leftType ?? '');
    if (this.blb_level) this.blb_level.string = renderData && renderData.level > 0 ? String(renderData.level) : '';
    this.addFrameEffect();
  }
}
