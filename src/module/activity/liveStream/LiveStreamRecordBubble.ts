import { toRecord } from '#config/schema/entities';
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
const [GROUND, NAME, TEXT] = [0x3a1c12, 0xffdf99, 0xfff6dc];
const PADDING = 14;
/** Corners of each end. */
const ROUNDNESS = 8;

/** Tells what somebody has bought or sent. Names are shown as they are: a label knows no markup. */
@RefClass
export class LiveStreamRecordBubble implements IPoolInstance {
  readonly node = new Node('record');
  private readonly ground = this.node.addComponent(Graphics);
  private readonly player = this.addText(NAME);
  private readonly deed = this.addText(TEXT);

  impl(): void {}

  recover(): void {
    tweens.stopOf(this.node);
    this.node.removeFromParent();
  }

  write({ name, goods, gift }: LiveRecord): void {
    const { player, deed, ground } = this;
    player.string = name;
    deed.string = gift ? `送出${GIFTS[gift].name}` : `买了${goods ? nameOf(goods) : '东西'}`;
    player.node.x = PADDING;
    deed.node.x = PADDING + player.node.width + 8;
    ground.clear();
    ground.polygon(pill(deed.node.x + deed.node.width + PADDING), GROUND, 170);
  }

  private addText(color: number): Label {
    const node = new Node('text');
    node.setAnchor(0, 0.5);
    this.node.addChild(node);
    return node.addComponent(Label, { fontSize: 20, color });
  }
}

/** From the point 0, 0 to the right. */
function pill(width: number): number[] {
  const radius = BUBBLE_HEIGHT / 2;
  return Array.from({ length: 2 * ROUNDNESS }, (_, i) => {
    const isLeft = i < ROUNDNESS;
    const angle = Math.PI * (0.5 + (isLeft ? i : i - 1) / (ROUNDNESS - 1));
    return [(isLeft ? radius : width - radius) + radius * Math.cos(angle), radius * Math.sin(angle)];
  }).flat();
}

function nameOf(goods: NonNullable<LiveRecord['goods']>): string {
  const { name, num } = EntityDataLoader.Ins.getDataLoader(toRecord(goods)) ?? { name: '', num: 0 };
  return num > 1 ? `${name}×${num}` : name;
}
