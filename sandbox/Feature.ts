import { isMessageClass, type MessageClass, type MessageIn, type MessageOut } from '#extension/socket/ProtoModule';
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

/**
 * The server's side of one protocol module. A handler gives the answer's fields and need not give any; to refuse, it
 * throws a `Refusal`:
 *
 *     export const shop = feature(ShopProto, {
 *       GetShopInfo: ({ player }, { type }) => ({ type, info: shopInfo(player, type) }),
 *     });
 */
export function feature<P extends object>(proto: P, handlers: HandlersOf<NoInfer<P>>): readonly Request[] {
  const messages = new Map<string, MessageClass>();
  for (const [className, value] of Object.entries(proto)) {
    if (isMessageClass(value)) messages.set(className, value);
  }
  return [...messages].flatMap(([className, messageClass]) => {
    const [name, module, direction] = className.split('_');
    if (direction !== 'C2S') return [];
    const answerClass = messages.get(`${name}R_${module}_S2C`);
    const answerCommand = answerClass?.command;
    return [{ name: `${module}.${name}`, messageClass, answerClass, answerCommand, handle: handlerOf(handlers, name) }];
  });
}

function handlerOf(handlers: object, name: string): Request['handle'] {
  return Object.hasOwn(handlers, name) ? Reflect.get(handlers, name) : undefined;
}
