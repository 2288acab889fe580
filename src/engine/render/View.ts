import type { BatchElement } from './BatchElement';
import { ViewContainer } from './pixi';
import './ElementBatcher';
import './ElementPipe';

const noElements: readonly BatchElement[] = [];

/**
 * Display object of a node. It stores the node's position, and draws nothing until a render component sets its
 * elements.
 */
export class View extends ViewContainer {
  override readonly batched = true;
  private currentElements = noElements;

  constructor() {
    super({});
    this.allowChildren = true;
    this.pipeId = '';
  }

  get elements(): readonly BatchElement[] {
    return this.currentElements;
  }

  set elements(elements: readonly BatchElement[]) {
    this.currentElements = elements;
    this.pipeId = elements.length > 0 ? 'elements' : '';
    this.rebuild();
  }

  /** To be called after vertices have moved or changed their colour. */
  redraw(): void {
    if (this.currentElements.length > 0) this.onViewUpdate();
  }

  /** To be called after an element has changed its texture or its number of vertices. */
  rebuild(): void {
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  // Not needed: nodes compute their bounds themselves.
  protected override updateBounds(): void {}

  private set pipeId(id: string) {
    (this as { renderPipeId: string }).renderPipeId = id;
  }
}
