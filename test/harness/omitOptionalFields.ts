import { onTestFinished } from 'vitest';
import { FieldTable, type Values } from '#extension/socket/FieldTable';
import type { MessageClass } from '#extension/socket/ProtoModule';

/**
 * Whether a server may leave out a value of its messages, or of the JSON in them. `isMarked` is true for fields that
 * are declared as extras of our server.
 */
type CanSpare = (value: unknown, isMarked: boolean) => boolean;

export const isExtra: CanSpare = (_value, isMarked) => isMarked;
export const isDefaultValue: CanSpare = (value) => value === 0 || value === '' || value === false;

let canSpare: CanSpare | undefined;

/** Makes the server leave out all values that `what` accepts, until the end of the test. */
export function omitOptionalFields(what: CanSpare): void {
  canSpare = what;
  onTestFinished(() => {
    canSpare = undefined;
  });
}

/** Property of activity data that contains what only our server adds. */
const EXTRA = 'extra';

const leanJson = (value: unknown, spare: CanSpare): unknown => {
  if (Array.isArray(value)) return value.map((each) => leanJson(each, spare));
  if (typeof value !== 'object' || value === null) return value;
  const kept = Object.entries(value).filter(([key, each]) => !spare(each, key === EXTRA));
  return Object.fromEntries(kept.map(([key, each]) => [key, leanJson(each, spare)]));
};

/** Removes values from JSON. Other texts stay as they are: a player's text may begin like JSON. */
function leanValue(value: unknown, spare: CanSpare): unknown {
  if (typeof value !== 'string' || !/^[[{]/.test(value)) return value;
  try {
    return JSON.stringify(leanJson(JSON.parse(value), spare));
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
  const spare = canSpare;
  const { name, fields } = (this as unknown as { messageClass: MessageClass & { name: string } }).messageClass;
  const isOutermost = isAnswer === undefined;
  isAnswer ??= name.endsWith('_S2C');
  try {
    if (!spare || !isAnswer) return write.call(this, writer, message);
    const kept = Object.entries(message as Values).filter(([key, value]) => !spare(value, fields[key]?.extra === true));
    write.call(this, writer, Object.fromEntries(kept.map(([key, value]) => [key, leanValue(value, spare)])));
  } finally {
    if (isOutermost) isAnswer = undefined;
  }
};
