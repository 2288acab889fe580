import { RefClass } from '#engine/base/ClassUtils';
import { MaterialEffect } from './MaterialEffect';

/** Draws things as black shapes, so that players can't recognise them yet. */
@RefClass
export class SilhouetteEffect extends MaterialEffect {
  protected readonly effectName = '剪影';
  protected readonly materialNames = ['2d-silhouette-sprite', 'black-spine'] as const;
}
