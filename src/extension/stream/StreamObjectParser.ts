import { ClassUtils } from '#engine/base/ClassUtils';
import type { BinaryReader } from './BinaryReader';
import type { BinaryWriter } from './BinaryWriter';
import type { IStreamParser, ValueStream } from './IStreamParser';

/** Records, and instances of registered classes, which are made anew without arguments before they get their fields. */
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
    const result = create(reader.readString());
    for (let left = reader.readInt(); left > 0; left--) {
      const name = reader.readString();
      const value = stream.read(reader);
      // A plain assignment would run setters, and let a stored "__proto__" change what the object is.
      Object.defineProperty(result, name, { value, writable: true, enumerable: true, configurable: true });
    }
    return result;
  }
}

function create(className: string): object {
  if (!className) return {};
  const type = ClassUtils.getClass(className);
  if (!type) throw new Error(`No class "${className}" is registered.`);
  return new type();
}
