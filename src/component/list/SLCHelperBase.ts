import { BaseComponent } from '#extension/component/BaseComponent';
import type { ScrollerListComponent } from './ScrollerListComponent';

/**
 * Base class for components that adjust the visible items of the `ScrollerListComponent` on the same node. `adjust` is
 * called whenever the items change or move.
 */
export abstract class SLCHelperBase extends BaseComponent {
  abstract adjust(list: ScrollerListComponent): void;
}
