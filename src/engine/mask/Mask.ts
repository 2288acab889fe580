import type { SpriteFrame } from '../assets/SpriteFrame';
import { RefClass } from '../base/ClassUtils';
import { type BatchElement, Mesh, Quad, ShaderEffect } from '../render/BatchElement';
import { Texture } from '../render/pixi';
import { View } from '../render/View';
import type { BaseNode } from '../scene/BaseNode';
import { Component } from '../scene/Component';
import { NodeEvent } from '../scene/Node';
import { stretchQuad } from '../sprite/shapes';
import { Clip } from './Clip';
import { ellipseOutline, fillMesh, isInside, type Outline, rectangleOutline } from './outline';

export type MaskType = 'rectangle' | 'ellipse' | 'polygon' | 'picture';

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    Mask: Mask;
  }
}

/** Shows its node and all descendants only inside a shape, and lets touches through only there. */
@RefClass
export class Mask extends Component {
  private shape: MaskType = 'rectangle';
  private corners: Outline = [];
  private frame: SpriteFrame | null = null;
  /** Used for upright rectangles, because it is cheaper than the stencil. */
  private clip: Clip | null = null;
  /** Stencil for all shapes that `clip` can't handle. */
  private stencil: View | null = null;

  get type(): MaskType {
    return this.shape;
  }
  set type(type: MaskType) {
    this.shape = type;
    this.applyMask();
  }

  /**
   * Corners of a polygon in the node's space, as alternating x and y values. Straight lines from the first corner to
   * all others must lie inside the polygon.
   */
  get points(): Outline {
    return this.corners;
  }
  set points(points: Outline) {
    this.corners = points;
    this.redraw();
  }

  /**
   * Picture whose shape is used in mode 'picture'. The node is hidden wherever this picture is more than half
   * transparent.
   */
  get spriteFrame(): SpriteFrame | null {
    return this.frame;
  }
  set spriteFrame(frame: SpriteFrame | null) {
    this.frame = frame;
    this.redraw();
  }

  contains(x: number, y: number): boolean {
    const usesOutline = this.shape === 'ellipse' || this.shape === 'polygon';
    return usesOutline ? isInside(this.outline(), x, y) : this.node.contains(x, y);
  }

  override lateUpdate(): void {
    if (this.shape === 'rectangle' && isRotated(this.node) !== !!this.stencil) this.applyMask();
  }

  protected override attach(): void {
    this.node.clip = this;
    this.node.on(NodeEvent.SizeChanged, this.redraw, this);
    this.applyMask();
  }

  protected override detach(): void {
    this.node.clip = null;
    this.node.off(NodeEvent.SizeChanged, this.redraw, this);
    this.removeMask();
  }

  private removeMask(): void {
    const { view } = this.node;
    if (this.clip) view.removeEffect(this.clip);
    if (this.stencil) {
      view.mask = null;
      this.stencil.destroy();
    }
    this.clip = null;
    this.stencil = null;
  }

  private applyMask(): void {
    if (!this.enabledInHierarchy) return;
    this.removeMask();
    const { node } = this;
    if (this.shape === 'rectangle' && !isRotated(node)) {
      this.clip = new Clip(node);
      node.view.addEffect(this.clip);
    } else {
      this.stencil = new View();
      // Adds the stencil after the views of the node's children, because the children's indices must not change.
      node.view.addChild(this.stencil);
      node.view.mask = this.stencil;
      this.redraw();
    }
  }

  private redraw(): void {
    if (this.stencil) this.stencil.elements = this.drawShape(this.stencil);
  }

  private drawShape(view: View): readonly BatchElement[] {
    if (this.shape === 'picture') {
      if (!this.frame) return [];
      const quad = new Quad(view, this.frame.texture);
      quad.effect = ShaderEffect.Cutout;
      stretchQuad(quad, this.frame, this.node);
      return [quad];
    }
    const mesh = new Mesh(view, Texture.WHITE);
    fillMesh(mesh, this.outline());
    return [mesh];
  }

  private outline(): Outline {
    if (this.shape === 'polygon') return this.corners;
    return this.shape === 'ellipse' ? ellipseOutline(this.node) : rectangleOutline(this.node);
  }
}

function isRotated(node: BaseNode): boolean {
  for (let ancestor: BaseNode | null = node; ancestor; ancestor = ancestor.parent)
    if (ancestor.angle !== 0) return true;
  return false;
}
