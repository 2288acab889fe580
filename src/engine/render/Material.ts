import { Asset } from '../assets/Asset';
import { Look } from './Piece';
import type { RenderComponent } from './RenderComponent';

/** How a renderer's pictures look as a whole. */
export class Material extends Asset {
  static readonly normal = new Material(Look.Normal);

  constructor(readonly look: Look) {
    super();
  }
}

/** Lends materials to the renderers of a branch; those for which it has none keep their own look. */
export interface Coat {
  materialFor(renderer: RenderComponent): Material | null;
}
