import type { BatchElement } from './BatchElement';
import { ViewContainer } from './pixi';
import './ElementBatcher';
import './ElementPipe';

const nothing: readonly BatchElement[] = [];

/** The drawn side of a node. It keeps the node's place, and draws nothing until a render component gives it pieces. */
export class View extends ViewContainer {
  override readonly batched = true;
  private drawn = nothing;

  constructor() {
    super({});
    this.allowChildren = true;
    this.pipe = '';
  }

  get pieces(): readonly BatchElement[] {
    return this.drawn;
  }

  set pieces(pieces: readonly BatchElement[]) {
    this.drawn = pieces;
    this.pipe = pieces.length > 0 ? 'pieces' : '';
    this.rebuild();
  }

  /** Call after vertices moved or took another colour. */
  redraw(): void {
    if (this.drawn.length > 0) this.onViewUpdate();
  }

  /** Call after a piece took another texture or another number of vertices. */
  rebuild(): void {
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  // Nodes answer questions about their place themselves.
  protected override updateBounds(): void {}

  private set pipe(id: string) {
    (this as { renderPipeId: string }).renderPipeId = id;
  }
}
