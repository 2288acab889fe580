import { FieldTable } from './FieldTable';
import type { MessageClass, MessageOut } from './ProtoModule';
import { WireReader } from './WireReader';
import { WireWriter } from './WireWriter';

const writer = new WireWriter();

/** Turns messages into protocol-buffers bytes and back, by the fields that their classes declare. */
export class BufferUtils {
  /** Throws on bytes that are no such message. */
  static decode<M extends object>(messageClass: MessageClass<M>, bytes: Uint8Array): M {
    const reader = new WireReader(bytes);
    return FieldTable.of(messageClass).read(reader, reader.end) as M;
  }

  /** Writes a message or a plain object with the same fields; absent and null ones are left out. */
  static encode<C extends MessageClass>(messageClass: C, message: MessageOut<C>): Uint8Array<ArrayBuffer> {
    writer.start();
    FieldTable.of(messageClass).write(writer, message);
    return writer.finish();
  }
}
