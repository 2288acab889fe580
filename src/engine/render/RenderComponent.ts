import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';
import type { BatchElement } from './BatchElement';
import { Material } from './Material';
import { redrawQueue } from './redrawQueue';

const nothing: readonly BatchElement[] = [];

/** Base of everything that draws. A node has at most one of them. */
export abstract class RenderComponent extends Component {
  private isWaiting = false;
  private current = Material.normal;

  get material(): Material {
    return this.current;
  }

  /** Puts on what the branch lends. Happens by itself when the renderer comes into the scene. */
  updateMaterial(): void {
    let material: Material | null = null;
    for (let node: Node | null = this.node; node && !material; node = node.parent) {
      if (node.materialOverride) material = node.materialOverride.materialFor(this);
    }
    material ??= Material.normal;
    if (this.current === material) return;
    this.current = material;
    this.repaint();
  }

  /** Asks for a new picture; several changes in one frame cost one. */
  repaint(): void {
    if (this.isWaiting || !this.enabledInHierarchy) return;
    this.isWaiting = true;
    redrawQueue.add(this);
  }

  /** Called by the painter. */
  paint(): void {
    this.isWaiting = false;
    if (!this.enabledInHierarchy) return;
    const { view } = this.node;
    const pieces = this.draw();
    for (const element of pieces) element.effect = this.current.effect;
    if (pieces !== view.pieces) view.pieces = pieces;
    else view.redraw();
  }

  /**
   * Gives the pieces as they now are. The same array as before means that only vertices and colours changed; after a
   * change of texture or vertex count call `view.rebuild`.
   */
  protected abstract draw(): readonly BatchElement[];

  protected override attach(): void {
    this.node.renderer = this;
    this.updateMaterial();
    this.repaint();
  }

  protected override detach(): void {
    if (this.node.renderer !== this) return;
    this.node.renderer = null;
    if (this.node.view.pieces.length > 0) this.node.view.pieces = nothing;
  }
}
