import type { Field, MessageOf, SentOf } from './Field';

/** One server module: its name ends the names of its messages, its id stands in their frames. */
export interface ProtoModule {
  readonly name: string;
  readonly id: number;
}

export type Fields = Readonly<Record<string, Field>>;

export interface MessageClass<M extends object = object, F extends Fields = Fields> {
  new (): M;
  readonly fields: F;
  readonly command: number;
  readonly module: ProtoModule;
  /** The message goes to its handler even when the server refused the request. */
  readonly receiveErr: boolean;
  /** Only our own server sends this push. The client must work without it. */
  readonly extra: boolean;
}

/** A message of the class `C`, as its receiver gets it. */
export type MessageIn<C> = C extends abstract new () => infer M ? M : never;

/** What may be sent as a message of the class `C`. */
export type MessageOut<C> = C extends { readonly fields: infer F } ? SentOf<F> : never;

interface MessageOptions {
  /** For a message that doesn't follow the one before it; the next ones count on from here. */
  command?: number;
  receiveErr?: boolean;
  extra?: boolean;
}

/**
 * Gives the messages of one server module their base classes. A message's command is its place in the file:
 *
 *     const shop = protoModule('Shop', 20);
 *     export class GetShopInfo_Shop_C2S extends shop.message({ type: int32(1) }) {}
 */
export function protoModule(name: string, id: number) {
  const module: ProtoModule = { name, id };
  let lastCommand = 0;
  const taken = new Set<number>();

  function message<F extends Fields>(fields: F, options: MessageOptions = {}): MessageClass<MessageOf<F>, F> {
    const { command = lastCommand + 1, receiveErr = false, extra = false } = options;
    if (taken.has(command)) throw new Error(`Two messages of ${name} have the command ${command}`);
    taken.add(command);
    lastCommand = command;
    class Message {
      static readonly fields = fields;
      static readonly command = command;
      static readonly module = module;
      static readonly receiveErr = receiveErr;
      static readonly extra = extra;
    }
    return Message as MessageClass<MessageOf<F>, F>;
  }
  return { message };
}

export function isMessageClass(value: unknown): value is MessageClass {
  return typeof value === 'function' && 'command' in value && 'fields' in value;
}
