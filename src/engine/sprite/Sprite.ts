/*
 * Shows a picture on a node as a stretched quad, a nine-slice, tiles, or a partly filled bar or
 * sector. A change of picture, type or fill is stored and requests a repaint; `draw` then gets the
 * batch element for the current type and lets a function of `shapes` write its vertices. The
 * element is kept between draws and replaced only on a switch between 'simple' and the other
 * types, which share a mesh. The view is told to rebuild when a kept element gets another texture
 * or a mesh changes its number of indices.
 */
import type { SpriteFrame } from '../assets/SpriteFrame';
import { RefClass } from '../base/ClassUtils';
import { type BatchElement, Mesh, Quad } from '../render/BatchElement';
import { RenderComponent } from '../render/RenderComponent';
import { buildNineSlice, buildTiles, type FillType, fillBar, fillSector, stretchQuad } from './shapes';

export type SpriteType = 'simple' | 'sliced' | 'tiled' | 'filled';

/** Whether the node keeps its own size ('custom') or takes the size of the picture ('raw'). */
export type SizeMode = 'custom' | 'raw';

const noElements: readonly BatchElement[] = [];

@RefClass
export class Sprite extends RenderComponent {
  private frame: SpriteFrame | null = null;
  private spriteType: SpriteType = 'simple';
  private nodeSizeMode: SizeMode = 'custom';
  /**
   * Used only by type 'filled', but kept while another type is active. The defaults show the whole
   * picture.
   */
  private readonly fillOptions = { type: 'horizontal' as FillType, start: 0, range: 1 };
  private elements: readonly [Quad] | readonly [Mesh] | null = null;

  get spriteFrame(): SpriteFrame | null {
    return this.frame;
  }
  set spriteFrame(frame: SpriteFrame | null) {
    if (this.frame === frame) return;
    this.frame = frame;
    this.applySizeMode();
    this.repaint();
  }

  get type(): SpriteType {
    return this.spriteType;
  }
  set type(type: SpriteType) {
    if (this.spriteType === type) return;
    this.spriteType = type;
    this.repaint();
  }

  get sizeMode(): SizeMode {
    return this.nodeSizeMode;
  }
  set sizeMode(mode: SizeMode) {
    this.nodeSizeMode = mode;
    this.applySizeMode();
  }

  get fillType(): FillType {
    return this.fillOptions.type;
  }
  set fillType(type: FillType) {
    this.fillOptions.type = type;
    this.repaint();
  }
  get fillStart(): number {
    return this.fillOptions.start;
  }
  set fillStart(start: number) {
    this.fillOptions.start = start;
    this.repaint();
  }
  get fillRange(): number {
    return this.fillOptions.range;
  }
  set fillRange(range: number) {
    if (this.fillOptions.range === range) return;
    this.fillOptions.range = range;
    this.repaint();
  }

  protected override draw(): readonly BatchElement[] {
    const { frame, node } = this;
    if (!frame || node.width <= 0 || node.height <= 0) return noElements;
    const element = this.getElement(frame);
    if (element instanceof Quad) {
      stretchQuad(element, frame, node);
      return this.elements!;
    }
    // Must be read before the shape is built, because the functions below overwrite it. A picture
    // of 100x100 tiled over 250x100 needs 3 quads, so 18 indices; at a width of 200 it needs 12,
    // which forces a rebuild. At 220 it stays at 18, and only vertices change.
    const { indexSize } = element;
    const { type, start, range } = this.fillOptions;
    if (this.spriteType === 'sliced') buildNineSlice(element, frame, node);
    else if (this.spriteType === 'tiled') buildTiles(element, frame, node);
    else if (type === 'radial') fillSector(element, frame, node, start, range);
    else fillBar(element, frame, node, type, start, range);
    if (element.indexSize !== indexSize) node.view.rebuild();
    return this.elements!;
  }

  private getElement(frame: SpriteFrame): BatchElement {
    const { view } = this.node;
    const ElementType = this.spriteType === 'simple' ? Quad : Mesh;
    const element = this.elements?.[0];
    if (!(element instanceof ElementType)) {
      this.elements = ElementType === Quad ? [new Quad(view, frame.texture)] : [new Mesh(view, frame.texture)];
      return this.elements[0];
    }
    if (element.texture !== frame.texture) {
      element.texture = frame.texture;
      view.rebuild();
    }
    return element;
  }

  private applySizeMode(): void {
    // Without a picture, or in 'custom' mode, the node keeps its present size, so leaving 'raw'
    // doesn't bring back an earlier one.
    if (this.frame && this.nodeSizeMode === 'raw') this.node.setSize(this.frame.width, this.frame.height);
  }
}
