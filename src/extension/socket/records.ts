import type { MessageClass } from './ProtoModule';

// What a proxy does with the records in answers and pushes. Which functions it has for them, `proxy` checks.

/** Returns a function that passes the records in a message of the class to `stores`, by their fields. */
export function storeOf(stores: object, { fields }: MessageClass): (message: object) => void {
  const names = Object.keys(stores).filter((name) => name in fields);
  return (message) => {
    for (const name of names) {
      const store: unknown = Reflect.get(stores, name);
      const { extra, empty } = fields[name];
      const record: unknown = Reflect.get(message, name) ?? (extra ? undefined : empty?.());
      if (record !== undefined && typeof store === 'function') store(record, message);
    }
  };
}

/** What an answer waits for: it calls `done` when that is over, whether it succeeded or not. */
type Wait = (proxy: object, done: () => void, asked: object) => void;
const isWait = (value: unknown): value is Wait => typeof value === 'function';

/**
 * Returns a function that makes an answer complete, and then calls `handle`. It requests the records that the answer's request has
 * changed, unless the answer contains any of them, and waits for the push that is awaited under the answer's name.
 */
export function completionOf(proxy: object, refetch: object, name: string, { fields }: MessageClass) {
  const extras = Object.keys(fields).filter((field) => fields[field].extra);
  const requests = [...new Set(extras.map((field): unknown => Reflect.get(refetch, field)))].filter(isWait);
  const pushes = [Reflect.get(refetch, name)].filter(isWait);
  return (message: object, asked: object, handle: () => void): void => {
    const isWhole = extras.some((field) => Reflect.get(message, field) !== undefined);
    const waits = isWhole ? pushes : [...pushes, ...requests];
    let open = waits.length;
    if (!open) handle();
    for (const wait of waits) wait(proxy, () => --open || handle(), asked);
  };
}
