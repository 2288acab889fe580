import { BaseLog } from './BaseLog';
import { type EventList, type Events, listening } from './listening';

/** Base of managers, modules and all else that announces what happened to it. */
export class Listener<E extends EventList = Events<never>> extends listening(BaseLog) {
  declare readonly events: E;
}
