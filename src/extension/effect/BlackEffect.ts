import { RefClass } from '#engine/base/ClassUtils';
import { MaterialEffect } from './MaterialEffect';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BlackEffect: BlackEffect;
  }
}

/** Darkens things that are locked or not owned yet. */
@RefClass
export class BlackEffect extends MaterialEffect {
  protected readonly effectName = '压黑';
  protected readonly materialNames = ['2d-black-sprite', 'black-spine'] as const;
}
