import { Component } from '#engine/scene/Component';
import { type EventMap, type Events, withEvents } from './withEvents';

/** Base of components that raise events. */
export class ComponentListener<E extends EventMap = Events<never>> extends withEvents(Component) {
  declare readonly events: E;
}
