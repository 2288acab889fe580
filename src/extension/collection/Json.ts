declare const valueType: unique symbol;
/** A text that contains a value of type `V` as JSON, or is empty. */
export type JsonText<V> = string & { readonly [valueType]?: V };

export class Json {
  private static readonly parsedTexts = new Map<string, unknown>();

  /** Parses a JSON text. Returns undefined if the text is empty or missing, and throws if it is malformed. */
  static parse<V = unknown>(text: JsonText<V> | undefined): V | undefined {
    return text ? JSON.parse(text) : undefined;
  }

  /** Like `parse`, but returns a text that isn't JSON unchanged. */
  static parseLoosely(text: string | undefined): unknown {
    try {
      return Json.parse(text);
    } catch {
      return text;
    }
  }

  /**
   * Like `parse`, but caches the result, for texts that are read often, such as those of tables. The returned value
   * must not be changed.
   */
  static parseOnce<V = unknown>(text: JsonText<V> | undefined): V | undefined {
    if (!text) return undefined;
    if (!Json.parsedTexts.has(text)) Json.parsedTexts.set(text, JSON.parse(text));
    return Json.parsedTexts.get(text) as V;
  }
}
