import { Json } from '#extension/collection/Json';
import type { ActivityData } from '#rules/activities/types';

// Returns the given list, or an empty one if the value is missing or isn't a list. The server sends activity data as
// nested lists.

export function listOf<T>(value: readonly T[] | undefined): readonly T[];
export function listOf(value: unknown): readonly unknown[];
export function listOf(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : [];
}

/** Parses a list from JSON text. Returns an empty list if the text isn't valid JSON or isn't a list. */
export function parseList(text: string | undefined): readonly unknown[] {
  try {
    return listOf(Json.parse(text));
  } catch {
    return [];
  }
}

/** Returns the code of an entry. An entry is either a code, or a list that begins with one. */
export const codeOf = (entry: unknown): number => Number(Array.isArray(entry) ? entry[0] : entry);

export const isClaimed = ({ targeted }: ActivityData, code: number): boolean =>
  listOf(targeted).some((entry) => codeOf(entry) === code);
