import { BaseComponent } from '#extension/component/BaseComponent';
import type { ScrollerListComponent } from './ScrollerListComponent';

/** Stands beside a scroller list and adjusts the items in sight whenever they change or move. */
export abstract class SLCHelperBase extends BaseComponent {
  abstract adjust(list: ScrollerListComponent): void;
}
