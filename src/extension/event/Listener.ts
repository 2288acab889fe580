import { BaseLog } from './BaseLog';
import { type EventMap, type Events, withEvents } from './withEvents';

/** Base of managers, modules and other classes that raise events. */
export class Listener<E extends EventMap = Events<never>> extends withEvents(BaseLog) {
  declare readonly events: E;
}
