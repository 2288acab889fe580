import { RefClass } from '#engine/base/ClassUtils';
import type { IPoolInstance } from '../pool/Pool';
import type { MessageClass } from './ProtoModule';

/** Whatever the sender of a request wants back with the answer, most often a function to call with it. */
// biome-ignore lint/suspicious/noExplicitAny: each request has arguments of its own
export type Cache = any[];

/** One registered message. */
export interface ProtoInfo {
  readonly name: string;
  readonly classInfo: MessageClass;
  readonly response?: (message: object, cache: Cache) => void;
  /** Requests without an answer are not waited for. */
  readonly hasAnswer: boolean;
}

/** Why a request has no result. */
export enum RequestFailure {
  Refused,
  Timeout,
  /** The connection went before the answer came, or the request could not be sent. */
  Lost,
}

/** Frees whatever waits for the answer. */
export type OnFailure = (failure: RequestFailure) => void;

/** A request that waits for its answer. */
@RefClass
export class ProtoCache implements IPoolInstance {
  args: Cache = [];
  onFailure: OnFailure | undefined;
  timer = 0;

  impl(): void {}

  recover(): void {
    this.args = [];
    this.onFailure = undefined;
    this.timer = 0;
  }
}
