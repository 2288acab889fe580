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

/** Written as a condition, the compiler works it out before it looks at the handlers, and so knows their parameters. */
type HandlersOf<P> = P extends object
  ? {
      [K in keyof P as RequestName<K>]?: (
        session: Session,
        message: MessageIn<P[K]>,
      ) => AnswerTo<P, RequestName<K>> | undefined;
    }
  : never;

/** A request of the client, and what the server does about it. */
export interface Request {
  readonly name: string;
  readonly messageClass: MessageClass;
  /** Nothing for a request without an answer. */
  readonly answerClass: MessageClass | undefined;
  readonly answerCommand: number | undefined;
  handle?(session: Session, message: object): object | undefined;
}

const requests = new Map<string, Request>();

/**
 * Declares the server's side of one protocol module. A handler gives the answer's fields and need not give any; to refuse,
 * it throws a `Refusal`:
 *
 *     feature(ShopProto, {
 *       GetShopInfo: ({ player }, { type }) => ({ type, info: shopInfo(player, type) }),
 *     });
 */
export function feature<P extends object>(proto: P, handlers: HandlersOf<NoInfer<P>>): void {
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
    if (requests.has(key)) throw new Error(`${className}: ${requests.get(key)?.name} has this number already`);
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

/** Stand for a request of a module that the server doesn't know, and its answer. */
const unknown = protoModule('Unknown', 0);
class Unknown extends unknown.message({}) {}
class UnknownR extends unknown.message({ err: int32(1) }) {}

/** Answers follow their requests, as a rule: that has to do for a request of an unknown module. */
export function findRequest(module: number, command: number): Request {
  const name = `${module}/${command}`;
  const unknown = { name, messageClass: Unknown, answerClass: UnknownR, answerCommand: command + 1 };
  return requests.get(name) ?? unknown;
}
