import { Asset } from '../assets/Asset';
import { Look } from './Piece';

/** How a renderer's pictures look as a whole. */
export class Material extends Asset {
  static readonly normal = new Material(Look.Normal);

  constructor(readonly look: Look) {
    super();
  }
}
