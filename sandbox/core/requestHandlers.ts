import { int32 } from '#extension/socket/Field';
import {
  isMessageClass,
  type MessageClass,
  type MessageIn,
  type MessageOut,
  protoModule,
} from '#extension/socket/ProtoModule';
import type { Session } from './Session';

type RequestName<K> = K extends `${infer Name}_${string}_C2S` ? Name : never;

type AnswerTo<P, Name extends string> = {
  [K in keyof P]: K extends `${Name}R_${string}_S2C` ? MessageOut<P[K]> : never;
}[keyof P];

/**
 * Handlers for the requests of a protocol module. This is a conditional type, because the compiler can then infer the
 * parameters of the handlers.
 */
type HandlersOf<P> = P extends object
  ? {
      [K in keyof P as RequestName<K>]?: (
        session: Session,
        message: MessageIn<P[K]>,
      ) => AnswerTo<P, RequestName<K>> | undefined;
    }
  : never;

/** Request of the client, with its handler. */
export interface Request {
  readonly name: string;
  readonly messageClass: MessageClass;
  /** Undefined for a request without an answer. */
  readonly answerClass: MessageClass | undefined;
  readonly answerCommand: number | undefined;
  handle?(session: Session, message: object): object | undefined;
}

const requests = new Map<string, Request>();

/**
 * Registers the handlers for the requests of one protocol module. A handler returns the fields of the answer, which are
 * all optional. To refuse a request, it throws a `RequestError`. Example:
 * `handleRequests(ShopProto, { GetShopInfo: ({ player }, { type }) => ({ type, info: shopInfo(player, type) }) })`
 */
export function handleRequests<P extends object>(proto: P, handlers: HandlersOf<NoInfer<P>>): void {
  const messages = new Map<string, MessageClass>();
  for (const [className, value] of Object.entries(proto)) {
    if (isMessageClass(value)) messages.set(className, value);
  }
  for (const [className, messageClass] of messages) {
    const [name, module, direction] = className.split('_');
    if (direction !== 'C2S') continue;
    const answerClass = messages.get(`${name}R_${module}_S2C`);
    const answerCommand = answerClass?.command;
    const key = `${messageClass.module.id}/${messageClass.command}`;
    if (requests.has(key)) throw new Error(`${className} has the same number as ${requests.get(key)?.name}`);
    requests.set(key, {
      name: `${module}.${name}`,
      messageClass,
      answerClass,
      answerCommand,
      handle: handlerOf(handlers, name),
    });
  }
}

function handlerOf(handlers: object, name: string): Request['handle'] {
  return Object.hasOwn(handlers, name) ? Reflect.get(handlers, name) : undefined;
}

/** Protocol module for requests that the server doesn't know, and for their answers. */
const unknownModule = protoModule('Unknown', 0);
class UnknownRequest extends unknownModule.message({}) {}
class UnknownAnswer extends unknownModule.message({ err: int32(1) }) {}

/**
 * Returns the request with the given module and command numbers. For an unknown request, the answer's command number is
 * assumed to be `command` + 1, as usual.
 */
export function findRequest(module: number, command: number): Request {
  const name = `${module}/${command}`;
  const unknownRequest = { name, messageClass: UnknownRequest, answerClass: UnknownAnswer, answerCommand: command + 1 };
  return requests.get(name) ?? unknownRequest;
}
