import { RefClass } from '#engine/base/ClassUtils';
import type { IPoolInstance } from '../pool/Pool';
import type { MessageClass } from './ProtoModule';

/**
 * Values that the sender passes along with a request. The handler of the answer receives them. The first one is usually
 * a callback for the answer.
 */
export type CacheArgs = unknown[];

/** A registered message. */
export interface ProtoInfo {
  readonly name: string;
  readonly classInfo: MessageClass;
  /** Completes an answer before it is handled: requests records that are missing in it, and then calls `handle`. */
  readonly complete?: (message: object, request: object, handle: () => void) => void;
  /** Handles the message. For an answer, `request` is the request that it belongs to. */
  readonly response?: (message: object, cache: CacheArgs, request: object) => void;
  /** Whether the server answers this request. */
  readonly hasAnswer: boolean;
}

/** Reasons why a request failed. */
export enum RequestFailure {
  Refused = 1,
  Timeout,
  /** The connection was lost before the answer arrived, or the request couldn't be sent. */
  Lost,
}

/** Called once when a request has ended: after its answer was handled, or with the reason why it failed. */
export type OnEnd = (failure?: RequestFailure) => void;

/** A request that waits for its answer. */
@RefClass
export class ProtoCache implements IPoolInstance {
  message: object = {};
  args: CacheArgs = [];
  onEnd: OnEnd | undefined;
  timer = 0;

  impl(): void {}

  recover(): void {
    this.message = {};
    this.args = [];
    this.onEnd = undefined;
    this.timer = 0;
  }
}
