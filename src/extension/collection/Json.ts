export class Json {
  /** The value that a JSON text stands for; nothing for an empty text. Throws on malformed text. */
  static parse<T = unknown>(text: string): T | undefined {
    return text ? JSON.parse(text) : undefined;
  }
}
