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
const [GROUND, NAME, TEXT] = [0x3a1c12, 0xffdf99, 0xfff6dc];
const [PADDING, GAP] = [14, 8];
/** What the phone has room for, and what of a long name shows at least. */
const [ROOM, NAME_ROOM] = [364, 60];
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
    deed.string = gift ? `送出${GIFTS[gift].name}` : `买了${nameOf(goods)}`;
    player.string = name;
    player.overflow = 'none';
    const room = Math.max(NAME_ROOM, ROOM - 2 * PADDING - GAP - deed.node.width);
    if (player.node.width > room) {
      player.overflow = 'ellipsis';
      player.node.width = room;
    }
    player.node.x = PADDING;
    deed.node.x = PADDING + player.node.width + GAP;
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

/** The news may tell of goods that an old client doesn't know yet. */
function nameOf(goods?: EntityTriple): string {
  const loader = goods && EntityDataLoader.Ins.getDataLoader(toRecord(goods));
  if (!loader?.isKnown) return '好东西';
  return loader.num > 1 ? `${loader.name}×${loader.num}` : loader.name;
}
