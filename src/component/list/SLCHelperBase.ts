import { BaseComponent } from '#extension/component/BaseComponent';
import type { ScrollerListComponent } from './ScrollerListComponent';

/**
 * Base class for components beside a `ScrollerListComponent` that adjust its visible items whenever they change or
 * move.
 */
export abstract class SLCHelperBase extends BaseComponent {
  abstract adjust(list: ScrollerListComponent): void;
}
