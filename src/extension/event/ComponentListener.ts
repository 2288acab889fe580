import { Component } from '#engine/scene/Component';
import { listening } from './listening';

/** A component that announces what happened to it, as a `Listener` does. */
export class ComponentListener extends listening(Component) {}
