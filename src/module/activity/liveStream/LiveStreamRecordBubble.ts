import { type EntityTriple, toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { Node } from '#engine/scene/Node';
import { Graphics } from '#engine/shape/Graphics';
import { Label } from '#engine/text/Label';
import { tweens } from '#engine/tween/TweenGroup';
import type { IPoolInstance } from '#extension/pool/Pool';
import type { LiveRecord } from '#rules/activities/liveStream';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { GIFTS } from './liveGifts';

export const BUBBLE_HEIGHT = 28;
const [BACKGROUND_COLOR, NAME_COLOR, TEXT_COLOR] = [0x3a1c12, 0xffdf99, 0xfff6dc];
const [PADDING, GAP] = [14, 8];
/** Maximum width of a bubble, and minimum width of the player's name in it. */
const [MAX_WIDTH, MIN_NAME_WIDTH] = [364, 60];
/** Number of corners per rounded end. */
const POINTS_PER_END = 8;

/**
 * Bubble that shows what a player has bought or sent. Plain labels are used, so that markup in a player's name has no
 * effect.
 */
@RefClass
export class LiveStreamRecordBubble implements IPoolInstance {
  readonly node = new Node('record');
  private readonly background = this.node.addComponent(Graphics);
  private readonly nameLabel = this.addLabel(NAME_COLOR);
  private readonly actionLabel = this.addLabel(TEXT_COLOR);

  impl(): void {}

  recover(): void {
    tweens.stopTweensOf(this.node);
    this.node.removeFromParent();
  }

  setRecord({ name, goods, gift }: LiveRecord): void {
    const { nameLabel, actionLabel, background } = this;
    actionLabel.string = gift ? `送出${GIFTS[gift].name}` : `买了${goodsNameOf(goods)}`;
    nameLabel.string = name;
    nameLabel.overflow = 'none';
    const maxNameWidth = Math.max(MIN_NAME_WIDTH, MAX_WIDTH - 2 * PADDING - GAP - actionLabel.node.width);
    if (nameLabel.node.width > maxNameWidth) {
      nameLabel.overflow = 'ellipsis';
      nameLabel.node.width = maxNameWidth;
    }
    nameLabel.node.x = PADDING;
    actionLabel.node.x = PADDING + nameLabel.node.width + GAP;
    background.clear();
    background.polygon(createPillOutline(actionLabel.node.x + actionLabel.node.width + PADDING), BACKGROUND_COLOR, 170);
  }

  private addLabel(color: number): Label {
    const node = new Node('text');
    node.setAnchor(0, 0.5);
    this.node.addChild(node);
    return node.addComponent(Label, { fontSize: 20, color });
  }
}

/** Outline of a bar with rounded ends that extends from 0, 0 to the right. */
function createPillOutline(width: number): number[] {
  const radius = BUBBLE_HEIGHT / 2;
  return Array.from({ length: 2 * POINTS_PER_END }, (_, i) => {
    const isLeft = i < POINTS_PER_END;
    const angle = Math.PI * (0.5 + (isLeft ? i : i - 1) / (POINTS_PER_END - 1));
    return [(isLeft ? radius : width - radius) + radius * Math.cos(angle), radius * Math.sin(angle)];
  }).flat();
}

/** Returns the name of the goods, or a general text if this version of the client doesn't know them. */
function goodsNameOf(goods?: EntityTriple): string {
  const loader = goods && EntityDataLoader.Ins.getDataLoader(toRecord(goods));
  if (!loader?.isKnown) return '好东西';
  return loader.num > 1 ? `${loader.name}×${loader.num}` : loader.name;
}
