import { Asset } from '../assets/Asset';
import { ShaderEffect } from './BatchElement';
import type { RenderComponent } from './RenderComponent';

/** How a renderer's pictures look as a whole. */
export class Material extends Asset {
  static readonly normal = new Material(ShaderEffect.Normal);

  constructor(readonly effect: ShaderEffect) {
    super();
  }
}

/** Lends materials to the renderers of a branch; those for which it has none keep their own look. */
export interface MaterialOverride {
  materialFor(renderer: RenderComponent): Material | null;
}
