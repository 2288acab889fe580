import { Asset } from '../assets/Asset';
import { ShaderEffect } from './BatchElement';
import type { RenderComponent } from './RenderComponent';

/** Shader effect for everything that a render component draws. */
export class Material extends Asset {
  static readonly normal = new Material(ShaderEffect.Normal);

  constructor(readonly effect: ShaderEffect) {
    super();
  }
}

/**
 * Overrides the materials of the renderers in a branch of nodes. `materialFor` returns null for a renderer that keeps
 * its own material.
 */
export interface MaterialOverride {
  materialFor(renderer: RenderComponent): Material | null;
}
