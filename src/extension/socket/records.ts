import type { MessageClass } from './ProtoModule';

// Handles the records in answers and pushes for `proxy`, which also checks the types of the functions used here.

/** Returns a function that passes the records in a message to the functions of the same names in `stores`. */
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

/** Delays the handling of an answer until it calls `done`, which it must do after success and after failure. */
type AnswerDelay = (proxy: object, done: () => void, request: object) => void;
const isAnswerDelay = (value: unknown): value is AnswerDelay => typeof value === 'function';

/**
 * Returns a function that completes an answer and then calls `handle`. It requests the records that the request has
 * changed, unless the answer contains any of them, and waits for the push that is registered in `refetch` under the
 * answer's name.
 */
export function createCompletion(proxy: object, refetch: object, name: string, { fields }: MessageClass) {
  const extraFields = Object.keys(fields).filter((field) => fields[field].extra);
  const requests = [...new Set(extraFields.map((field): unknown => Reflect.get(refetch, field)))].filter(isAnswerDelay);
  const pushes = [Reflect.get(refetch, name)].filter(isAnswerDelay);
  return (message: object, request: object, handle: () => void): void => {
    const hasExtraFields = extraFields.some((field) => Reflect.get(message, field) !== undefined);
    const delays = hasExtraFields ? pushes : [...pushes, ...requests];
    let remaining = delays.length;
    if (!remaining) handle();
    for (const delay of delays) delay(proxy, () => --remaining || handle(), request);
  };
}
