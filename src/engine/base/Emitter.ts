import { Log } from './Log';

export type EventType = string | number;
// biome-ignore lint/suspicious/noExplicitAny: each event has arguments of its own
export type EventHandler = (...args: any[]) => unknown;

export interface Registration {
  type: EventType;
  /** Null once the registration has been removed. */
  handler: EventHandler | null;
  target: unknown;
}

interface EventChannel {
  registrations: Registration[];
  runningDispatches: number;
  hasRemovedRegistrations: boolean;
}

/**
 * Calls the handlers of events. During a dispatch, removed handlers are skipped and new ones wait for the next
 * dispatch. A handler that throws is logged and doesn't stop the others.
 */
export class Emitter {
  /** Number of registrations on all emitters, for the debug overlay. */
  static totalRegistrations = 0;
  private readonly channels = new Map<EventType, EventChannel>();

  on(type: EventType, handler: EventHandler, target?: unknown): void {
    if (this.find(type, handler, target)) return;
    let channel = this.channels.get(type);
    if (!channel) {
      channel = { registrations: [], runningDispatches: 0, hasRemovedRegistrations: false };
      this.channels.set(type, channel);
    }
    channel.registrations.push(this.createRegistration(type, handler, target));
    Emitter.totalRegistrations++;
  }

  off(type: EventType, handler: EventHandler, target?: unknown): void {
    const registration = this.find(type, handler, target);
    if (!registration) return;
    registration.handler = null;
    const channel = this.channels.get(type)!;
    channel.hasRemovedRegistrations = true;
    this.compact(channel);
  }

  has(type: EventType): boolean {
    return !!this.channels.get(type)?.registrations.some((r) => r.handler);
  }

  /** Number of registrations, for tests and the debug overlay. */
  get size(): number {
    let size = 0;
    for (const channel of this.channels.values()) for (const r of channel.registrations) if (r.handler) size++;
    return size;
  }

  emit(type: EventType, ...args: unknown[]): void {
    const channel = this.channels.get(type);
    if (!channel) return;
    const { registrations } = channel;
    const count = registrations.length;
    channel.runningDispatches++;
    for (let i = 0; i < count; i++) {
      const { handler, target } = registrations[i];
      if (!handler) continue;
      try {
        handler.apply(target, args);
      } catch (error) {
        Log.error(`A handler of event ${type} failed:`, error);
      }
    }
    channel.runningDispatches--;
    this.compact(channel);
  }

  clear(): void {
    for (const channel of this.channels.values()) {
      for (const registration of channel.registrations) registration.handler = null;
      channel.hasRemovedRegistrations = true;
      this.compact(channel);
    }
  }

  protected createRegistration(type: EventType, handler: EventHandler, target: unknown): Registration {
    return { type, handler, target };
  }

  /** Called for each removed registration once no running dispatch can reach it. */
  protected onRemoved?(registration: Registration): void;

  private find(type: EventType, handler: EventHandler, target: unknown): Registration | undefined {
    const registrations = this.channels.get(type)?.registrations;
    if (!registrations) return undefined;
    for (const r of registrations) if (r.handler === handler && r.target === target) return r;
    return undefined;
  }

  /** Deletes removed registrations, except during a dispatch. */
  private compact(channel: EventChannel): void {
    if (channel.runningDispatches > 0 || !channel.hasRemovedRegistrations) return;
    const { registrations } = channel;
    let keptCount = 0;
    for (const r of registrations) {
      if (r.handler) registrations[keptCount++] = r;
      else this.onRemoved?.(r);
    }
    Emitter.totalRegistrations -= registrations.length - keptCount;
    registrations.length = keptCount;
    channel.hasRemovedRegistrations = false;
  }
}
