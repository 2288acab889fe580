import { Widget } from '#engine/arrange/Widget';
import { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { GameSprite } from '#extension/component/GameSprite';
import { RedDot } from '#extension/component/RedDot';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

export enum NoticeImgTypes {
  Simple,
  /** The dot shows a number. */
  HasNum,
}

/**
 * Position, scale and type of a red dot on a node. Without `x` and `y` the dot is at the upper right corner of the
 * node.
 */
export interface NoticePlacement {
  readonly x?: number;
  readonly y?: number;
  readonly scale?: number;
  readonly type?: NoticeImgTypes;
}

const MAX_SHOWN_COUNT = 99;

/** The red dot on a node. */
export class NoticeDot {
  private readonly node = new Node('notice_dot');
  private readonly dot: RedDot;
  private readonly label: Label | undefined;

  constructor(parent: Node, placement: NoticePlacement = {}) {
    const { node } = this;
    node.touchable = false;
    node.addComponent(GameSprite, { sizeMode: 'raw', source: ResPathUtils.getCommonTexturePath('btn/red_dot') });
    this.dot = node.addComponent(RedDot, { host: parent.getComponent(GameSprite) });
    if (placement.type === NoticeImgTypes.HasNum) this.label = this.addLabel();
    this.setPlacement(placement);
    parent.addChild(node);
  }

  setPlacement({ x, y, scale = 1 }: NoticePlacement): void {
    const { node } = this;
    this.dot.size = node.scale = scale;
    if (x !== undefined || y !== undefined) node.setPosition(x ?? 0, y ?? 0);
    else if (!node.getComponent(Widget)) node.addComponent(Widget, { top: -4, right: -4 });
  }

  show(count: number): void {
    this.node.active = count > 0;
    this.label?.showNumber(Math.min(count, MAX_SHOWN_COUNT));
  }

  remove(): void {
    this.node.destroy();
  }

  private addLabel(): Label {
    const node = new Node('num');
    this.node.addChild(node);
    return node.addComponent(Label, { fontSize: 17, color: 0xffffff, bold: true });
  }
}
