import {
  type Effect,
  ExtensionType,
  extensions,
  type InstructionSet,
  type Matrix,
  type WebGLRenderer,
} from '../render/pixi';
import type { View } from '../render/View';
import type { BaseNode } from '../scene/BaseNode';

/** Properties of a node that define the rectangle to which it is clipped. */
export type ClipArea = Pick<BaseNode, 'view' | 'width' | 'height' | 'anchorX' | 'anchorY'>;

/** A rectangle on the canvas, in pixels from the canvas's upper left corner. */
interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/**
 * Hides whatever a node and its descendants draw outside the node's rectangle. This costs two draw calls, but moving
 * the node costs nothing extra.
 */
export class Clip implements Effect {
  readonly pipe = 'clip';
  readonly priority = 0;
  readonly box: Box = { left: 0, top: 0, right: 0, bottom: 0 };
  /** Clip of the nearest ancestor that has one. */
  outerClip: Clip | null = null;

  constructor(readonly area: ClipArea) {}

  destroy(): void {}
}

interface ClipInstruction {
  renderPipeId: 'clip';
  canBundle: false;
  clip: Clip;
  isStart: boolean;
}

/** Sets the scissor rectangle between draw calls, because the renderer has no support for it. */
class ClipPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'clip' } as const;

  constructor(private readonly renderer: WebGLRenderer) {}

  push(clip: Clip, view: View, instructions: InstructionSet): void {
    clip.outerClip = null;
    for (let ancestor = view.parent; ancestor && !clip.outerClip; ancestor = ancestor.parent) {
      clip.outerClip = ancestor.effects?.find((effect) => effect instanceof Clip) ?? null;
    }
    this.add(clip, true, instructions);
  }

  pop(clip: Clip, _view: View, instructions: InstructionSet): void {
    this.add(clip, false, instructions);
  }

  execute({ clip, isStart }: ClipInstruction): void {
    if (isStart) this.updateBox(clip);
    this.applyScissor(isStart ? clip : clip.outerClip);
  }

  destroy(): void {}

  private add(clip: Clip, isStart: boolean, instructions: InstructionSet): void {
    this.renderer.renderPipes.batch.break(instructions);
    const instruction: ClipInstruction = { renderPipeId: 'clip', canBundle: false, clip, isStart };
    instructions.add(instruction);
  }

  private updateBox({ area, box, outerClip }: Clip): void {
    const { width, height, anchorX, anchorY } = area;
    const { resolution } = this.renderer.renderTarget.renderTarget;
    const matrix: Matrix = area.view.worldTransform;
    const { a, b, c, d, tx, ty } = matrix;
    const left = -anchorX * width;
    const bottom = -anchorY * height;
    // Computes the bounding box of the rectangle, because a rotated rectangle can only be clipped to that.
    const x = a * left + c * bottom + tx;
    const y = b * left + d * bottom + ty;
    const widthVectorX = a * width;
    const widthVectorY = b * width;
    const heightVectorX = c * height;
    const heightVectorY = d * height;
    box.left = Math.round((x + Math.min(0, widthVectorX) + Math.min(0, heightVectorX)) * resolution);
    box.right = Math.round((x + Math.max(0, widthVectorX) + Math.max(0, heightVectorX)) * resolution);
    box.top = Math.round((y + Math.min(0, widthVectorY) + Math.min(0, heightVectorY)) * resolution);
    box.bottom = Math.round((y + Math.max(0, widthVectorY) + Math.max(0, heightVectorY)) * resolution);
    if (!outerClip) return;
    box.left = Math.max(box.left, outerClip.box.left);
    box.right = Math.min(box.right, outerClip.box.right);
    box.top = Math.max(box.top, outerClip.box.top);
    box.bottom = Math.min(box.bottom, outerClip.box.bottom);
  }

  private applyScissor(clip: Clip | null): void {
    const { gl } = this.renderer;
    if (!clip) {
      gl.disable(gl.SCISSOR_TEST);
      return;
    }
    const { left, top, right, bottom } = clip.box;
    const { pixelHeight, isRoot } = this.renderer.renderTarget.renderTarget;
    gl.enable(gl.SCISSOR_TEST);
    // The canvas counts its rows from the bottom, textures from the top.
    gl.scissor(left, isRoot ? pixelHeight - bottom : top, Math.max(0, right - left), Math.max(0, bottom - top));
  }
}

extensions.add(ClipPipe);
