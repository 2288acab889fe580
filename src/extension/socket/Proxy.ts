import type { CacheArgs, OnEnd } from './ProtoInfo';
import { isMessageClass, type MessageClass, type MessageIn, type MessageOut } from './ProtoModule';
import { createCompletion, createRecordStore } from './records';
import { SocketMgr } from './SocketMgr';

type RequestMethodOf<C> = C extends { readonly fields: infer F }
  ? keyof F extends never
    ? (cache?: CacheArgs, onEnd?: OnEnd) => void
    : (message: MessageOut<C>, cache?: CacheArgs, onEnd?: OnEnd) => void
  : never;

type RequestMethodsOf<P> = {
  readonly [K in keyof P as K extends `${infer Name}_${string}_C2S` ? `${Name}Request` : never]: RequestMethodOf<P[K]>;
};

/**
 * Name of the method that handles the message `K`, such as `GetShopInfoRResponse` for an answer or `ShopRefreshPPush`
 * for a push.
 */
type HandlerName<K> = K extends `${infer Name}R_${string}_S2C`
  ? `${Name}RResponse`
  : K extends `${infer Name}P_${string}_S2C`
    ? `${Name}PPush`
    : K extends `${infer Name}C_${string}_S2C`
      ? `${Name}CPush`
      : never;

/** Type of the request that the answer `K` belongs to. */
type RequestOfAnswer<P, K> = K extends `${infer Name}R_${infer M}_S2C`
  ? MessageOut<P[`${Name}_${M}_C2S` & keyof P]>
  : never;

type HandlersOf<P> = {
  [K in keyof P as HandlerName<K>]?: (
    message: MessageIn<P[K]>,
    cache: CacheArgs,
    request: RequestOfAnswer<P, K>,
  ) => unknown;
};

/** All answers and pushes of the protocol module. */
type ServerMessageOf<P> = { [K in keyof P]: [HandlerName<K>] extends [never] ? never : MessageIn<P[K]> }[keyof P];
type FieldNameOf<M> = M extends unknown ? keyof M : never;
type MessagesWithField<M, F> = M extends unknown ? (F extends keyof M ? M : never) : never;

/**
 * Functions that store the records of received messages. Each function has the name of a message field. It is called
 * for each answer or push that contains this field, before the message's handler. A missing list counts as an empty
 * list, unless the field is `extra`.
 */
type StoresOf<P> = {
  readonly [F in FieldNameOf<ServerMessageOf<P>>]?: (
    record: NonNullable<MessagesWithField<ServerMessageOf<P>, F>[F & keyof MessagesWithField<ServerMessageOf<P>, F>]>,
    message: MessagesWithField<ServerMessageOf<P>, F>,
  ) => void;
};

/** The requests whose answers have the field `F`. */
type RequestWithField<P, F> = {
  [K in keyof P]: K extends `${string}R_${string}_S2C`
    ? F extends keyof MessageIn<P[K]>
      ? RequestOfAnswer<P, K>
      : never
    : never;
}[keyof P];

/** Object with the fields of all message types in the union `U`. Each field may be missing. */
type FieldsOfAny<U> = { readonly [N in FieldNameOf<U>]?: U extends { readonly [K in N]?: infer V } ? V : never };

/**
 * Functions that request changed records if an answer doesn't contain them, by field name. This project's own server
 * adds changed records to its answers, as `extra` fields. Other servers don't, so the client requests the records
 * before it handles the answer.
 * A function can also have the name of an answer, such as `ChallengeR`. It delays the handling of this answer until the
 * push that belongs to the answer has arrived.
 */
type RefetchOf<P> = {
  readonly [F in FieldNameOf<ServerMessageOf<P>>]?: (
    proxy: RequestMethodsOf<P>,
    done: OnEnd,
    request: FieldsOfAny<RequestWithField<P, F>>,
  ) => void;
} & {
  readonly [K in keyof P as K extends `${infer Name}R_${string}_S2C` ? `${Name}R` : never]?: (
    proxy: RequestMethodsOf<P>,
    done: OnEnd,
    request: RequestOfAnswer<P, K>,
  ) => void;
};

declare const protocol: unique symbol;

interface ProxyOf<P> {
  /** Id of the module, which is sent with its messages. */
  readonly _m: number;
  readonly _s: SocketMgr;
  readonly [protocol]?: P;
}

/** Handler methods for which the protocol module has no message. */
type UnknownHandlers<T, P> = {
  [K in keyof T as K extends keyof HandlersOf<P>
    ? never
    : K extends `${string}${'Response' | 'Push'}`
      ? K
      : never]: never;
};

/** A proxy class whose handlers match the messages of its protocol module. */
type ValidProxy<C> = C extends new () => infer T
  ? T extends ProxyOf<infer P>
    ? { readonly Ins: HandlersOf<P> & UnknownHandlers<T, P> }
    : never
  : never;

const registeredProxies: { readonly Ins: object }[] = [];

/** Registers a proxy for `createProxies`. Doesn't compile if the protocol module lacks the message of a handler. */
export function ProxyRegister<T extends new () => object>(target: T & ValidProxy<T>): void {
  registeredProxies.push(target);
}

/** Creates all registered proxies, so that every message is known before the first one is sent. */
export function createProxies(): void {
  for (const type of registeredProxies) type.Ins;
}

/**
 * Returns the base class of a proxy, which sends and receives the messages of a protocol module. The class has a method
 * for each request, and passes received records to `stores`. Subclasses add handlers for messages that need more, such
 * as `GetShopInfoRResponse` or `ShopRefreshPPush`. The handler of an answer also receives the request. If the first
 * cache argument is a function, it is called with the answer after the handler.
 */
export function proxy<P extends object>(
  proto: P,
  stores: StoresOf<P> = {},
  refetch: RefetchOf<P> = {},
): new () => RequestMethodsOf<P> & ProxyOf<P> {
  const messages = new Map<string, MessageClass>();
  for (const [className, value] of Object.entries(proto)) {
    if (isMessageClass(value)) messages.set(className.split('_')[0], value);
  }
  const [{ module }] = messages.values();

  class BaseProxy {
    readonly _m = module.id;
    readonly _s = SocketMgr.Ins;

    constructor() {
      for (const [name, classInfo] of messages) {
        const isAnswer = name.endsWith('R') && messages.has(name.slice(0, -1));
        const store = createRecordStore(stores, classInfo);
        const handle = Reflect.get(this, `${name}Response`) ?? Reflect.get(this, `${name}Push`);
        this._s.register(this._m, classInfo.command, {
          name,
          classInfo,
          hasAnswer: messages.has(`${name}R`),
          complete: isAnswer ? createCompletion(this, refetch, name, classInfo) : undefined,
          response: (message, cache, request) => {
            store(message);
            if (typeof handle === 'function') handle.call(this, message, cache, request);
            if (isAnswer) callCacheCallback(message, cache);
          },
        });
      }
    }
  }

  for (const [name, { command, fields }] of messages) {
    const hasFields = Object.keys(fields).length > 0;
    const request = hasFields
      ? function (this: BaseProxy, message: object, cache?: CacheArgs, onEnd?: OnEnd) {
          this._s.send(this._m, command, message, cache, onEnd);
        }
      : function (this: BaseProxy, cache?: CacheArgs, onEnd?: OnEnd) {
          this._s.send(this._m, command, null, cache, onEnd);
        };
    Reflect.set(BaseProxy.prototype, `${name}Request`, request);
  }
  return BaseProxy as new () => RequestMethodsOf<P> & ProxyOf<P>;
}

function callCacheCallback(message: object, [done]: CacheArgs): void {
  if (typeof done === 'function') done(message);
}
