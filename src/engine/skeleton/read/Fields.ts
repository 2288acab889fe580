/** Reads JSON of unknown origin field by field. Invalid fields throw an error that contains their path. */
export class Fields {
  private constructor(
    private readonly json: Readonly<Record<string, unknown>>,
    readonly name: string,
    private readonly parentFields: Fields | null,
  ) {}

  /**
   * Arrays and null are refused as well, because typeof reports both as 'object'. The message
   * builds the path itself, since no instance exists yet whose `fail` could do it.
   */
  static of(json: unknown, name: string, parentFields: Fields | null = null): Fields {
    if (typeof json !== 'object' || json === null || Array.isArray(json)) {
      throw new Error(`${parentFields ? `${parentFields.path}.${name}` : name} is not an object`);
    }
    return new Fields(json as Record<string, unknown>, name, parentFields);
  }

  get path(): string {
    return this.parentFields ? `${this.parentFields.path}.${this.name}` : this.name;
  }

  fail(problem: string): never {
    throw new Error(`${this.path} ${problem}`);
  }

  has(key: string): boolean {
    return this.raw(key) != null;
  }

  /**
   * Looks at own keys only, so a field called "constructor" counts as missing instead of returning
   * what objects inherit.
   */
  raw(key: string): unknown {
    return Object.hasOwn(this.json, key) ? this.json[key] : undefined;
  }

  /**
   * A null field counts as missing and takes the fallback. A value of the wrong type doesn't: "9"
   * fails even if there is a fallback, and so does a missing field without one.
   */
  number(key: string, fallback?: number): number {
    const value = this.raw(key) ?? fallback;
    if (typeof value !== 'number' || !Number.isFinite(value)) this.fail(`has no number "${key}"`);
    return value;
  }

  text(key: string, fallback?: string): string {
    const value = this.raw(key) ?? fallback;
    if (typeof value !== 'string') this.fail(`has no text "${key}"`);
    return value;
  }

  /** Returns null if the field is missing. */
  optionalText(key: string): string | null {
    return this.raw(key) == null ? null : this.text(key);
  }

  flag(key: string, fallback: boolean): boolean {
    const value = this.raw(key) ?? fallback;
    if (typeof value !== 'boolean') this.fail(`has no boolean "${key}"`);
    return value;
  }

  /** Returns an empty array if the field is missing. */
  numbers(key: string): readonly number[] {
    const value = this.array(key);
    if (!value.every(Number.isFinite)) this.fail(`has something other than numbers in "${key}"`);
    return value as readonly number[];
  }

  /** Returns an empty array if the field is missing. */
  texts(key: string): readonly string[] {
    const value = this.array(key);
    if (!value.every((entry) => typeof entry === 'string')) this.fail(`has something other than texts in "${key}"`);
    return value;
  }

  /**
   * The empty parent only adds the key to the path, so that a problem in the second entry of
   * `bones` is reported at `bones.1`.
   */
  list(key: string): Fields[] {
    const entries = this.array(key);
    if (entries.length === 0) return [];
    const parentFields = new Fields({}, key, this);
    return entries.map((json, i) => Fields.of(json, String(i), parentFields));
  }

  /**
   * A missing object reads as an empty one, so callers can loop over its children without a check.
   */
  child(key: string): Fields {
    return Fields.of(this.raw(key) ?? {}, key, this);
  }

  /**
   * Unlike in `child`, a null entry fails here. Keys that look like whole numbers come first, in
   * ascending order, whatever their place in the file.
   */
  children(): Fields[] {
    return Object.keys(this.json).map((key) => Fields.of(this.json[key], key, this));
  }

  keys(): string[] {
    return Object.keys(this.json);
  }

  private array(key: string): readonly unknown[] {
    const value = this.raw(key) ?? [];
    if (!Array.isArray(value)) this.fail(`has no list "${key}"`);
    return value;
  }
}
