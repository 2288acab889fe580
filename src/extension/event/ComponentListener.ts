import { Component } from '#engine/scene/Component';
import { type EventList, type Events, withEvents } from './withEvents';

/** A component that announces what happened to it, as a `Listener` does. */
export class ComponentListener<E extends EventList = Events<never>> extends withEvents(Component) {
  declare readonly events: E;
}
