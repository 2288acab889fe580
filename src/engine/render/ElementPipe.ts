import { ExtensionType, extensions, type InstructionSet, type WebGLRenderer } from './pixi';
import type { View } from './View';

/** Adds the elements of a node to the batch. */
class ElementPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'elements' } as const;

  constructor(private readonly renderer: WebGLRenderer) {}

  addRenderable(view: View, instructions: InstructionSet): void {
    const { batch } = this.renderer.renderPipes;
    for (const element of view.elements) if (element.indexSize > 0) batch.addToBatch(element, instructions);
  }

  updateRenderable(view: View): void {
    for (const element of view.elements) if (element.indexSize > 0) element._batcher.updateElement(element);
  }

  /**
   * Whether the batch must be rebuilt. Always false, because changes of texture or size already call `View.rebuild`.
   */
  validateRenderable(): boolean {
    return false;
  }

  destroy(): void {}
}

extensions.add(ElementPipe);
