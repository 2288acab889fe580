import { ClassUtils } from '#engine/base/ClassUtils';
import type { BinaryReader } from './BinaryReader';
import type { BinaryWriter } from './BinaryWriter';
import type { IStreamParser, ValueStream } from './IStreamParser';

/**
 * Parser for plain objects and instances of registered classes. Instances are created without arguments before their
 * fields are set.
 */
export class StreamObjectParser implements IStreamParser<object> {
  accepts(value: unknown): value is object {
    return typeof value === 'object' && value !== null;
  }

  write(writer: BinaryWriter, value: object, stream: ValueStream): void {
    const type = value.constructor;
    const fields = Object.entries(value).filter(([, field]) => field !== undefined && typeof field !== 'function');
    writer.writeString(type && ClassUtils.isRegistered(type) ? ClassUtils.getClassName(type) : '');
    writer.writeInt(fields.length);
    for (const [name, field] of fields) {
      writer.writeString(name);
      stream.write(writer, field);
    }
  }

  read(reader: BinaryReader, stream: ValueStream): object {
    const result = createInstance(reader.readString());
    for (let remaining = reader.readInt(); remaining > 0; remaining--) {
      const name = reader.readString();
      const value = stream.read(reader);
      // Fields are defined, not assigned. An assignment would call setters, and a stored "__proto__" could replace the
      // object's prototype.
      Object.defineProperty(result, name, { value, writable: true, enumerable: true, configurable: true });
    }
    return result;
  }
}

function createInstance(className: string): object {
  if (!className) return {};
  const type = ClassUtils.getClass(className);
  if (!type) throw new Error(`The class "${className}" is not registered.`);
  return new type();
}
