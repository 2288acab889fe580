import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SortByDepth: SortByDepth;
  }
}

/**
 * Sorts the children of its node by their y position in every frame, so that those lower on the screen are drawn in
 * front.
 */
@RefClass
export class SortByDepth extends BaseComponent {
  override lateUpdate(): void {
    const { children } = this.node;
    for (let i = 1; i < children.length; i++) {
      const child = children[i];
      let index = i;
      while (index > 0 && children[index - 1].y < child.y) index--;
      if (index < i) child.siblingIndex = index;
    }
  }
}
