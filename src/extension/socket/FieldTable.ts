import type { Field, ReadField } from './Field';
import type { MessageClass } from './ProtoModule';
import type { WireReader } from './WireReader';
import type { WireWriter } from './WireWriter';

/** Values of a message by field name. */
export type MessageValues = Record<string, unknown>;

const tablesByClass = new WeakMap<MessageClass, FieldTable>();

/** Reads and writes messages of one class. Fields are read in any order, and written in the order of their numbers. */
export class FieldTable {
  private readonly fields: readonly (readonly [name: string, field: Field])[];
  /** Functions that read a field, by key. The key consists of the field number and the wire type. */
  private readonly readers: (ReadField | undefined)[] = [];

  static of(messageClass: MessageClass): FieldTable {
    let table = tablesByClass.get(messageClass);
    if (!table) {
      table = new FieldTable(messageClass);
      tablesByClass.set(messageClass, table);
    }
    return table;
  }

  private constructor(private readonly messageClass: MessageClass) {
    this.fields = Object.entries(messageClass.fields).sort(([, a], [, b]) => a.number - b.number);
    for (const [name, field] of this.fields) {
      for (const [key, readField] of field.createReaders(name)) this.readers[key] = readField;
    }
  }

  read(reader: WireReader, end: number): object {
    const message = new this.messageClass();
    const outerEnd = reader.recordEnd;
    reader.recordEnd = end;
    while (reader.position < end) {
      const key = reader.readUint32();
      const readField = this.readers[key];
      if (readField) readField(message as MessageValues, reader);
      else this.skipUnknownField(reader, key);
    }
    reader.assertPosition(end);
    reader.recordEnd = outerEnd;
    return message;
  }

  write(writer: WireWriter, message: object): void {
    for (const [name, field] of this.fields) {
      const value = (message as MessageValues)[name];
      if (value !== undefined && value !== null) field.write(writer, value);
    }
  }

  private skipUnknownField(reader: WireReader, key: number): void {
    const number = key >>> 3;
    if (number === 0 || this.fields.some(([, field]) => field.number === number)) {
      throw new RangeError(`Field ${number} has the wrong wire type`);
    }
    reader.skip(key);
  }
}
