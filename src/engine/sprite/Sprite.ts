import type { SpriteFrame } from '../assets/SpriteFrame';
import { RefClass } from '../base/ClassUtils';
import { type BatchElement, Mesh, Quad } from '../render/BatchElement';
import { RenderComponent } from '../render/RenderComponent';
import { type FillType, fillBar, fillRing, slice, stretch, tile } from './shapes';

export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'filled';

/** Whether the node keeps its own size or takes that of the picture. */
export type SizeMode = 'custom' | 'raw';

const noElements: readonly BatchElement[] = [];

@RefClass
export class Sprite extends RenderComponent {
  private frame: SpriteFrame | null = null;
  private shape: SpriteType = 'simple';
  private fit: SizeMode = 'custom';
  private readonly fill = { type: 'horizontal' as FillType, start: 0, range: 1 };
  private pieces: readonly [Quad] | readonly [Mesh] | null = null;

  get spriteFrame(): SpriteFrame | null {
    return this.frame;
  }
  set spriteFrame(frame: SpriteFrame | null) {
    if (this.frame === frame) return;
    this.frame = frame;
    this.resize();
    this.repaint();
  }

  get type(): SpriteType {
    return this.shape;
  }
  set type(type: SpriteType) {
    if (this.shape === type) return;
    this.shape = type;
    this.repaint();
  }

  get sizeMode(): SizeMode {
    return this.fit;
  }
  set sizeMode(mode: SizeMode) {
    this.fit = mode;
    this.resize();
  }

  get fillType(): FillType {
    return this.fill.type;
  }
  set fillType(type: FillType) {
    this.fill.type = type;
    this.repaint();
  }
  get fillStart(): number {
    return this.fill.start;
  }
  set fillStart(start: number) {
    this.fill.start = start;
    this.repaint();
  }
  get fillRange(): number {
    return this.fill.range;
  }
  set fillRange(range: number) {
    if (this.fill.range === range) return;
    this.fill.range = range;
    this.repaint();
  }

  protected override draw(): readonly BatchElement[] {
    const { frame, node } = this;
    if (!frame || node.width <= 0 || node.height <= 0) return noElements;
    const element = this.piece(frame);
    if (element instanceof Quad) {
      stretch(element, frame, node);
      return this.pieces!;
    }
    const { indexSize } = element;
    const { type, start, range } = this.fill;
    if (this.shape === 'sliced') slice(element, frame, node);
    else if (this.shape === 'tiled') tile(element, frame, node);
    else if (type === 'radial') fillRing(element, frame, node, start, range);
    else fillBar(element, frame, node, type, start, range);
    if (element.indexSize !== indexSize) node.view.rebuild();
    return this.pieces!;
  }

  private piece(frame: SpriteFrame): BatchElement {
    const { view } = this.node;
    const ElementType = this.shape === 'simple' ? Quad : Mesh;
    const element = this.pieces?.[0];
    if (!(element instanceof ElementType)) {
      this.pieces = ElementType === Quad ? [new Quad(view, frame.texture)] : [new Mesh(view, frame.texture)];
      return this.pieces[0];
    }
    if (element.texture !== frame.texture) {
      element.texture = frame.texture;
      view.rebuild();
    }
    return element;
  }

  private resize(): void {
    if (this.frame && this.fit === 'raw') this.node.setSize(this.frame.width, this.frame.height);
  }
}
