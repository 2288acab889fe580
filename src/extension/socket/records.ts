import type { MessageClass } from './ProtoModule';

// Functions that `proxy` uses to handle the records in answers and pushes. They are loosely typed, because `proxy`
// already checks the types.

/**
 * Returns a function that handles the records in a message. It passes each record to the function in `stores` that has
 * the same name as the record's field.
 */
export function createRecordStore(stores: object, { fields }: MessageClass): (message: object) => void {
  const names = Object.keys(stores).filter((name) => name in fields);
  return (message) => {
    for (const name of names) {
      const store: unknown = Reflect.get(stores, name);
      const { extra, createEmpty } = fields[name];
      const record: unknown = Reflect.get(message, name) ?? (extra ? undefined : createEmpty?.());
      if (record !== undefined && typeof store === 'function') store(record, message);
    }
  };
}

/** Delays the handling of an answer. The function must call `done` in the end, even after a failure. */
type AnswerDelay = (proxy: object, done: () => void, request: object) => void;
const isAnswerDelay = (value: unknown): value is AnswerDelay => typeof value === 'function';

/**
 * Returns a function that calls `handle` when all data that belongs to an answer has arrived. It requests changed
 * records that are missing in the answer. If `refetch` has a function with the answer's name, it also waits for a push.
 */
export function createCompletion(proxy: object, refetch: object, name: string, { fields }: MessageClass) {
  const extraFields = Object.keys(fields).filter((field) => fields[field].extra);
  const recordRequests = [...new Set(extraFields.map((field): unknown => Reflect.get(refetch, field)))].filter(
    isAnswerDelay,
  );
  const pushDelays = [Reflect.get(refetch, name)].filter(isAnswerDelay);
  return (message: object, request: object, handle: () => void): void => {
    const hasExtraFields = extraFields.some((field) => Reflect.get(message, field) !== undefined);
    const delays = hasExtraFields ? pushDelays : [...pushDelays, ...recordRequests];
    let remainingDelays = delays.length;
    if (!remainingDelays) handle();
    for (const delay of delays) delay(proxy, () => --remainingDelays || handle(), request);
  };
}
