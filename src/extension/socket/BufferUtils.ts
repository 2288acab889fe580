import { FieldTable } from './FieldTable';
import type { MessageClass, MessageOut } from './ProtoModule';
import { WireReader } from './WireReader';
import { WireWriter } from './WireWriter';

const writer = new WireWriter();

/** Encodes and decodes messages in the protocol-buffers format, by the fields that their classes declare. */
export class BufferUtils {
  /** Throws if the bytes aren't a valid message of this class. */
  static decode<M extends object>(messageClass: MessageClass<M>, bytes: Uint8Array): M {
    const reader = new WireReader(bytes);
    return FieldTable.of(messageClass).read(reader, reader.recordEnd) as M;
  }

  /** Encodes a message, or a plain object with the same fields. Fields that are undefined or null are left out. */
  static encode<C extends MessageClass>(messageClass: C, message: MessageOut<C>): Uint8Array<ArrayBuffer> {
    writer.reset();
    FieldTable.of(messageClass).write(writer, message);
    return writer.toBytes();
  }
}
