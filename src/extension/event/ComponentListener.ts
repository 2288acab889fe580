import { Component } from '#engine/scene/Component';
import { type EventList, type Events, withEvents } from './withEvents';

/** Base of components that raise events. */
export class ComponentListener<E extends EventList = Events<never>> extends withEvents(Component) {
  declare readonly events: E;
}
