import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '../base/singleton';
import { Listener } from '../event/Listener';
import type { Events } from '../event/withEvents';

/** The native app gives its page this object as `nativeBridge`. */
export interface NativeBridge {
  send(text: string): void;
  /** Takes what the app says. */
  onReceive: ((text: string) => void) | null;
}

declare global {
  var nativeBridge: NativeBridge | undefined;
}

export enum NativeCallerEventType {
  Received = 0,
}

/** Carries texts between the game and the native app around it. */
@RefClass
export class NativeCaller extends Listener<
  Events<NativeCallerEventType, { [NativeCallerEventType.Received]: [text: string] }>
> {
  static get Ins(): NativeCaller {
    return singleton(NativeCaller);
  }

  /** Whether there is an app around the game. */
  static get isPresent(): boolean {
    return globalThis.nativeBridge !== undefined;
  }

  constructor() {
    super();
    const { nativeBridge } = globalThis;
    if (nativeBridge) nativeBridge.onReceive = (text) => this.dispatchEvent(NativeCallerEventType.Received, text);
  }

  call(text: string): void {
    globalThis.nativeBridge?.send(text);
  }
}
