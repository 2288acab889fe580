import type { Field, MessageOf, SendableMessageOf } from './Field';

/**
 * A group of messages that belong to one feature of the server. `name` is part of the names of these messages, and `id`
 * is sent with each message.
 */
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
  /** Whether the message is passed to its handler even if the server refused the request. */
  readonly receiveErr: boolean;
  /** Whether only this project's own server sends this push. The client must also work without it. */
  readonly extra: boolean;
}

/** Type of a received message of the class `C`. */
export type MessageIn<C> = C extends abstract new () => infer M ? M : never;

/** Type of values that can be sent as a message of the class `C`. */
export type MessageOut<C> = C extends { readonly fields: infer F } ? SendableMessageOf<F> : never;

interface MessageOptions {
  /** Command number of the message. By default it is one higher than that of the previous message. */
  command?: number;
  receiveErr?: boolean;
  extra?: boolean;
}

/**
 * Declares a module of the server. Its messages extend the result of `message`, and are numbered in the order of their
 * declaration:
 * `const shop = protoModule('Shop', 20);`
 * `export class GetShopInfo_Shop_C2S extends shop.message({ type: int32(1) }) {}`
 */
export function protoModule(name: string, id: number) {
  const module: ProtoModule = { name, id };
  let lastCommand = 0;
  const usedCommands = new Set<number>();

  function message<F extends Fields>(fields: F, options: MessageOptions = {}): MessageClass<MessageOf<F>, F> {
    const { command = lastCommand + 1, receiveErr = false, extra = false } = options;
    if (usedCommands.has(command)) throw new Error(`Two messages of ${name} have the command ${command}`);
    usedCommands.add(command);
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
