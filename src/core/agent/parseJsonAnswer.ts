/**
 * Parses a JSON answer. Returns undefined if it is missing, damaged, or neither an object nor a list. Its fields may
 * still be missing.
 */
export function parseJsonAnswer<T extends object>(text: string | undefined): Partial<T> | undefined {
  try {
    const answer = JSON.parse(text ?? '');
    return typeof answer === 'object' && answer !== null ? answer : undefined;
  } catch {
    return undefined;
  }
}
