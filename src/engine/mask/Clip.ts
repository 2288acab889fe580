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

/** A rectangle around the origin of `view`, in the space of that view. */
export type ClipArea = Pick<BaseNode, 'view' | 'width' | 'height' | 'anchorX' | 'anchorY'>;

/** A rectangle in pixels of the canvas, from its upper left corner. */
interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/**
 * Clips a node and its descendants to the node's upright rectangle. This costs two draw calls, and nothing more when
 * the node moves.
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
    // A rotated rectangle is clipped to its bounding box.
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
