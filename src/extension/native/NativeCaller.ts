import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '../base/singleton';
import { Listener } from '../event/Listener';
import type { Events } from '../event/withEvents';

/** Interface that the native app provides to the game's page, as the global `nativeBridge`. */
export interface NativeBridge {
  send(text: string): void;
  /** Called with each text that the app sends. */
  onReceive: ((text: string) => void) | null;
}

declare global {
  var nativeBridge: NativeBridge | undefined;
}

export enum NativeCallerEventType {
  Received = 0,
}

/** Exchanges texts with the native app that contains the game. */
@RefClass
export class NativeCaller extends Listener<
  Events<NativeCallerEventType, { [NativeCallerEventType.Received]: [text: string] }>
> {
  static get Ins(): NativeCaller {
    return singleton(NativeCaller);
  }

  /** Whether the game runs inside a native app. */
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
