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

  /** Changes of texture or size call `View.rebuild`, so the existing batch always fits. */
  validateRenderable(): boolean {
    return false;
  }

  destroy(): void {}
}

extensions.add(ElementPipe);
