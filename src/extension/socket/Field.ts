import { Dictionary, type Key } from '../collection/Dictionary';
import { List } from '../collection/List';
import {
  BOOL,
  createRecordCodec,
  type FieldCodec,
  INT32,
  INT64,
  JSON_TEXT,
  STRING,
  UINT32,
  UINT64,
  WireType,
} from './FieldCodec';
import type { MessageValues } from './FieldTable';
import type { MessageClass } from './ProtoModule';
import type { WireReader } from './WireReader';
import type { WireWriter } from './WireWriter';

export type ReadField = (message: MessageValues, reader: WireReader) => void;

/** A field of a message: its number in the encoding, and how its value is read and written. */
export interface Field {
  readonly number: number;
  /** Whether logs mask the value. */
  readonly secret?: boolean;
  /** Whether only this project's own server sends the field. Other servers leave it out. */
  readonly extra?: boolean;
  /** Returns the message class of the values, if the field contains records. */
  readonly record?: () => unknown;
  /** Returns the value that stands for an absent list or map. */
  readonly createEmpty?: () => unknown;
  /**
   * Returns functions that read the field's value and store it in the message under `name`. Each function is returned
   * with its key: the number that precedes the value in the bytes.
   */
  createReaders(name: string): [key: number, read: ReadField][];
  write(writer: WireWriter, value: unknown): void;
}

declare const valueType: unique symbol;

interface SingleField<V = unknown> extends Field {
  readonly codec: FieldCodec;
  readonly [valueType]?: V;
}

interface RecordField<R extends () => unknown> extends SingleField {
  readonly record: R;
}

interface RepeatedField<F> extends Field {
  readonly item: F;
}

interface MapField<K, F> extends Field {
  readonly entry: readonly [key: K, value: F];
}

type ValueOf<F> =
  F extends RepeatedField<infer I>
    ? List<ValueOf<I>>
    : F extends MapField<infer K, infer I>
      ? Dictionary<ValueOf<K> & Key, ValueOf<I>>
      : F extends { readonly record: () => new () => infer M }
        ? M
        : F extends SingleField<infer V>
          ? V
          : never;

/** Type of a message with the fields `F`. All are optional, since an absent value differs from 0 or an empty text. */
export type MessageOf<F> = { -readonly [N in keyof F]?: ValueOf<F[N]> };

type SendableValueOf<F> =
  F extends RepeatedField<infer I>
    ? ArrayLike<SendableValueOf<I>>
    : F extends MapField<infer K, infer I>
      ? Iterable<[ValueOf<K>, SendableValueOf<I>]>
      : F extends { readonly record: () => { readonly fields: infer G } }
        ? SendableMessageOf<G>
        : ValueOf<F>;

/**
 * Type of values that can be sent as a message with the fields `F`: an instance of the message's class, or a plain
 * object with plain arrays.
 */
export type SendableMessageOf<F> = { readonly [N in keyof F]?: SendableValueOf<F[N]> };

const wireKeyOf = (number: number, wireType: WireType): number => number * 8 + wireType;

function createSingleField<V>(number: number, codec: FieldCodec): SingleField<V> {
  const key = wireKeyOf(number, codec.wireType);
  return {
    number,
    codec,
    createReaders: (name) => [
      [
        key,
        (message, reader) => {
          message[name] = codec.read(reader);
        },
      ],
    ],
    write(writer, value) {
      writer.writeVarint(key);
      codec.write(writer, value);
    },
  };
}

/** A whole number or enum, for example `int32<ShopType_Shop_Enum>(1)`. */
export const int32 = <V extends number = number>(number: number) => createSingleField<V>(number, INT32);
export const uint32 = <V extends number = number>(number: number) => createSingleField<V>(number, UINT32);
export const int64 = (number: number) => createSingleField<number>(number, INT64);
export const uint64 = (number: number) => createSingleField<number>(number, UINT64);
export const bool = (number: number) => createSingleField<boolean>(number, BOOL);
export const string = (number: number) => createSingleField<string>(number, STRING);

/** A value that is sent as JSON text. */
export const json = <V>(number: number) => createSingleField<V>(number, JSON_TEXT);

/** A message inside a message, for example `record(2, () => SShopInfo_Shop_S2C)`. */
export function record<R extends () => unknown>(number: number, messageClass: R): RecordField<R> {
  return { ...createSingleField(number, createRecordCodec(messageClass as () => MessageClass)), record: messageClass };
}

/** A `List`, for example `repeated(string(1))`. Numbers are written one by one; the packed form can be read, too. */
export function repeated<F extends SingleField>(item: F): RepeatedField<F> {
  const { number, codec } = item;
  const key = wireKeyOf(number, codec.wireType);

  return {
    number,
    item,
    record: item.record,
    createEmpty: () => new List(),
    createReaders(name) {
      const readItems: ReadField = (message, reader) => {
        const list = (message[name] as List<unknown> | undefined) ?? new List();
        do list.add(codec.read(reader));
        while (reader.skipKeyIfEqual(key));
        message[name] = list;
      };
      if (codec.wireType === WireType.LengthDelimited) return [[key, readItems]];

      const readPackedItems: ReadField = (message, reader) => {
        const end = reader.readBlockEnd();
        if (reader.position === end) return;
        const list = (message[name] as List<unknown> | undefined) ?? new List();
        while (reader.position < end) list.add(codec.read(reader));
        reader.assertPosition(end);
        message[name] = list;
      };
      return [
        [key, readItems],
        [wireKeyOf(number, WireType.LengthDelimited), readPackedItems],
      ];
    },
    write(writer, items) {
      const list = items as ArrayLike<unknown>;
      for (let i = 0; i < list.length; i++) item.write(writer, list[i]);
    },
  };
}

/** A `Dictionary`, for example `map(7, uint32, uint64)`. Each entry is sent as a record of key and value. */
export function map<K extends SingleField, F extends SingleField>(
  number: number,
  keyField: (number: number) => K,
  valueField: (number: number) => F,
): MapField<K, F> {
  const entry = [keyField(1), valueField(2)] as const;
  const [{ codec: keyCodec }, { codec: valueCodec }] = entry;
  const keyFieldKey = wireKeyOf(1, keyCodec.wireType);
  const valueFieldKey = wireKeyOf(2, valueCodec.wireType);
  const entryKey = wireKeyOf(number, WireType.LengthDelimited);

  return {
    number,
    entry,
    record: entry[1].record,
    createEmpty: () => new Dictionary(),
    createReaders(name) {
      const readItems: ReadField = (message, reader) => {
        const dictionary = (message[name] as Dictionary<Key, unknown> | undefined) ?? new Dictionary();
        do {
          const end = reader.readBlockEnd();
          let key: unknown;
          let value: unknown;
          while (reader.position < end) {
            const nextKey = reader.readUint32();
            if (nextKey === keyFieldKey) key = keyCodec.read(reader);
            else if (nextKey === valueFieldKey) value = valueCodec.read(reader);
            else reader.skip(nextKey);
          }
          reader.assertPosition(end);
          dictionary.setValue((key ?? keyCodec.createDefaultValue()) as Key, value ?? valueCodec.createDefaultValue());
        } while (reader.skipKeyIfEqual(entryKey));
        message[name] = dictionary;
      };
      return [[entryKey, readItems]];
    },
    write(writer, values) {
      for (const [key, value] of values as Iterable<[Key, unknown]>) {
        writer.writeVarint(entryKey);
        const start = writer.startBlock();
        entry[0].write(writer, key);
        entry[1].write(writer, value);
        writer.endBlock(start);
      }
    },
  };
}

/** Marks a field whose value logs must not show. */
export function secret<F extends Field>(field: F): F {
  return { ...field, secret: true };
}

/**
 * Marks a field that only this project's own server sends. The client may use the value, but must also work without it.
 */
export function extra<F extends Field>(field: F): F {
  return { ...field, extra: true };
}
