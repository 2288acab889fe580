import { type List, toList } from './List';

export type Key = string | number;

/** Key-value pairs in the order in which their keys were first added. */
export class Dictionary<K extends Key = Key, V = unknown> {
  /**
   * `dictionary[key]` works like `getValue`. TypeScript accepts only numbers as key, so that misspelt members cause a
   * compile error.
   */
  readonly [key: number]: V | undefined;

  readonly #values = new Map<K, V>();
  /**
   * Keys in their order, for reading by position. Created by the first such read, and dropped when a key is removed.
   */
  #order: K[] | null = null;
  #readonly = false;

  get length(): number {
    return this.#values.size;
  }

  add(key: K, value: V): void {
    this.setValue(key, value);
  }

  overlay(key: K, value: V): void {
    this.setValue(key, value);
  }

  setValue(key: K, value: V): void {
    this.#checkWritable();
    if (this.#order && !this.#values.has(key)) this.#order.push(key);
    this.#values.set(key, value);
  }

  getValue(key: K): V | undefined {
    return this.#values.get(key);
  }

  contains(key: K): boolean {
    return this.#values.has(key);
  }

  remove(key: K): V | undefined {
    this.#checkWritable();
    const value = this.#values.get(key);
    if (this.#values.delete(key)) this.#order = null;
    return value;
  }

  removeAt(index: number): V | undefined {
    const order = this.#keys();
    if (!(index >= 0 && index < order.length)) return undefined;
    const value = this.remove(order[index]);
    order.splice(index, 1);
    this.#order = order;
    return value;
  }

  clear(): void {
    this.#checkWritable();
    this.#values.clear();
    this.#order = null;
  }

  getKeyByIndex(index: number): K | undefined {
    return this.#keys()[index];
  }

  getValueByIndex(index: number): V | undefined {
    return this.#values.get(this.#keys()[index]);
  }

  getKeys(): List<K> {
    return toList([...this.#values.keys()]);
  }

  getValues(): List<V> {
    return toList([...this.#values.values()]);
  }

  foreach(visit: (key: K, value: V) => void): void {
    for (const [key, value] of this.#values) visit(key, value);
  }

  find(condition: (value: V) => unknown): V | undefined {
    for (const value of this.#values.values()) if (condition(value)) return value;
    return undefined;
  }

  setReadonly(readonly: boolean): void {
    this.#readonly = readonly;
  }

  [Symbol.iterator](): MapIterator<[K, V]> {
    return this.#values.entries();
  }

  #keys(): K[] {
    this.#order ??= [...this.#values.keys()];
    return this.#order;
  }

  #checkWritable(): void {
    if (this.#readonly) throw new Error('This dictionary is read-only.');
  }
}

/** Reads `dictionary[key]`. JavaScript passes a number as text, so the key is looked up as both. */
function readByName(base: object, name: string | symbol, receiver: unknown): unknown {
  if (name in base || typeof name === 'symbol' || !(receiver instanceof Dictionary)) return Reflect.get(base, name);
  const number = Number(name);
  return receiver.getValue(name) ?? (String(number) === name ? receiver.getValue(number) : undefined);
}

// Adds a proxy at the end of the prototype chain. Only unknown names reach the proxy, so it slows down nothing but
// `dictionary[key]`.
Object.setPrototypeOf(Dictionary.prototype, new Proxy({}, { get: readByName }));
