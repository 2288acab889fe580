import { RefClass } from '#engine/base/ClassUtils';
import { MaterialEffect } from './MaterialEffect';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GrayEffect: GrayEffect;
  }
}

/** Greys out things that were claimed or can't be used now. */
@RefClass
export class GrayEffect extends MaterialEffect {
  protected readonly effectName = '置灰';
  protected readonly materialNames = ['2d-gray-sprite', 'gray-spine'] as const;
  protected override readonly appliesToTexts = true;
}
