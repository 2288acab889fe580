import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';
import type { BatchElement } from './BatchElement';
import { Material } from './Material';
import { redrawQueue } from './redrawQueue';

const noElements: readonly BatchElement[] = [];

/** Base class of all components that draw. A node has at most one of them. */
export abstract class RenderComponent extends Component {
  private isRepaintQueued = false;
  private currentMaterial = Material.normal;

  get material(): Material {
    return this.currentMaterial;
  }

  /**
   * Applies the nearest material override of the node or its ancestors. Called automatically when the component is
   * enabled.
   */
  updateMaterial(): void {
    let material: Material | null = null;
    for (let node: Node | null = this.node; node && !material; node = node.parent) {
      if (node.materialOverride) material = node.materialOverride.materialFor(this);
    }
    material ??= Material.normal;
    if (this.currentMaterial === material) return;
    this.currentMaterial = material;
    this.repaint();
  }

  /** Requests a redraw. Several requests in a frame cause only one. */
  repaint(): void {
    if (this.isRepaintQueued || !this.enabledInHierarchy) return;
    this.isRepaintQueued = true;
    redrawQueue.add(this);
  }

  /** Called by `redrawQueue`. */
  paint(): void {
    this.isRepaintQueued = false;
    if (!this.enabledInHierarchy) return;
    const { view } = this.node;
    const elements = this.draw();
    for (const element of elements) element.effect = this.currentMaterial.effect;
    if (elements !== view.elements) view.elements = elements;
    else view.redraw();
  }

  /**
   * Returns the elements to draw. If the array is the same as in the last call, but a texture or a vertex count has
   * changed, `view.rebuild` must be called, too.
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
    if (this.node.view.elements.length > 0) this.node.view.elements = noElements;
  }
}
