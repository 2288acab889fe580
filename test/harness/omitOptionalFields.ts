import { onTestFinished } from 'vitest';
import { FieldTable, type MessageValues } from '#extension/socket/FieldTable';
import type { MessageClass } from '#extension/socket/ProtoModule';

/**
 * Whether a server is allowed to leave out a value of its messages, or of the JSON in them. `isMarked` is true for
 * fields that only the local server sends.
 */
type CanOmit = (value: unknown, isMarked: boolean) => boolean;

export const isExtra: CanOmit = (_value, isMarked) => isMarked;
export const isDefaultValue: CanOmit = (value) => value === 0 || value === '' || value === false;

let currentCanOmit: CanOmit | undefined;

/** Makes the server leave out all values that `what` accepts, until the end of the test. */
export function omitOptionalFields(what: CanOmit): void {
  currentCanOmit = what;
  onTestFinished(() => {
    currentCanOmit = undefined;
  });
}

/** Property of activity data for values that only the local server sends. */
const EXTRA = 'extra';

const omitFromJson = (value: unknown, canOmit: CanOmit): unknown => {
  if (Array.isArray(value)) return value.map((each) => omitFromJson(each, canOmit));
  if (typeof value !== 'object' || value === null) return value;
  const remainingEntries = Object.entries(value).filter(([key, each]) => !canOmit(each, key === EXTRA));
  return Object.fromEntries(remainingEntries.map(([key, each]) => [key, omitFromJson(each, canOmit)]));
};

/**
 * Removes optional values from a text that contains JSON. Other texts stay as they are, even if they begin like JSON.
 */
function omitFromText(value: unknown, canOmit: CanOmit): unknown {
  if (typeof value !== 'string' || !/^[[{]/.test(value)) return value;
  try {
    return JSON.stringify(omitFromJson(JSON.parse(value), canOmit));
  } catch {
    return value;
  }
}

const { write } = FieldTable.prototype;
/**
 * Whether the outermost message being written is an answer. Requests may contain the same records, but nothing is left
 * out of them.
 */
let isAnswer: boolean | undefined;

FieldTable.prototype.write = function (writer, message) {
  const canOmit = currentCanOmit;
  const { name, fields } = (this as unknown as { messageClass: MessageClass & { name: string } }).messageClass;
  const isOutermost = isAnswer === undefined;
  isAnswer ??= name.endsWith('_S2C');
  try {
    if (!canOmit || !isAnswer) return write.call(this, writer, message);
    const remainingEntries = Object.entries(message as MessageValues).filter(
      ([key, value]) => !canOmit(value, fields[key]?.extra === true),
    );
    write.call(
      this,
      writer,
      Object.fromEntries(remainingEntries.map(([key, value]) => [key, omitFromText(value, canOmit)])),
    );
  } finally {
    if (isOutermost) isAnswer = undefined;
  }
};
