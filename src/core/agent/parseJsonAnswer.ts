/** The record or list that a web answer holds; nothing when it is missing or damaged. Its fields may be missing still. */
export function parseJsonAnswer<T extends object>(text: string | undefined): Partial<T> | undefined {
  try {
    const answer = JSON.parse(text ?? '');
    return typeof answer === 'object' && answer !== null ? answer : undefined;
  } catch {
    return undefined;
  }
}
