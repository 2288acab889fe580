import { RefClass } from '#engine/base/ClassUtils';
import type { EventHandler, EventType, Registration } from '#engine/base/Emitter';
import type { IPoolInstance } from '../pool/Pool';

/** Registration of an event handler. The handler is called with `target` as `this`. */
@RefClass
export class ListenerHandlerVo implements Registration, IPoolInstance {
  type: EventType = '';
  handler: EventHandler | null = null;
  target: unknown = null;

  impl(): void {}

  recover(): void {
    this.handler = null;
    this.target = null;
  }
}
