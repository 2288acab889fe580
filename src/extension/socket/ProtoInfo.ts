import { RefClass } from '#engine/base/ClassUtils';
import type { IPoolInstance } from '../pool/Pool';
import type { MessageClass } from './ProtoModule';

/** Whatever the sender of a request wants back with the answer, most often a function to call with it. */
export type Cache = unknown[];

/** One registered message. */
export interface ProtoInfo {
  readonly name: string;
  readonly classInfo: MessageClass;
  /** Requests what an answer should have contained, if anything, and then calls `handle`. */
  readonly complete?: (message: object, request: object, handle: () => void) => void;
  /** An answer comes with the request that it belongs to. */
  readonly response?: (message: object, cache: Cache, request: object) => void;
  /** Requests without an answer are not waited for. */
  readonly hasAnswer: boolean;
}

/** Why a request has no result. */
export enum RequestFailure {
  Refused = 1,
  Timeout,
  /** The connection went before the answer came, or the request could not be sent. */
  Lost,
}

/** Is told once that a request is over: after its answer has been handled, or with the reason why there is none. */
export type OnEnd = (failure?: RequestFailure) => void;

/** A request that waits for its answer. */
@RefClass
export class ProtoCache implements IPoolInstance {
  message: object = {};
  args: Cache = [];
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
