import { Json } from '#extension/collection/Json';
import type { ActivityData } from '#rules/activities/types';

// The server's records of activities hold rows and lists, partly as JSON, and any of them may be missing.

export function listOf<T>(value: readonly T[] | undefined): readonly T[];
export function listOf(value: unknown): readonly unknown[];
export function listOf(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : [];
}

/** What is no list, or no JSON at all, counts as an empty one. */
export function listIn(text: string | undefined): readonly unknown[] {
  try {
    return listOf(Json.parse(text));
  } catch {
    return [];
  }
}

/** Rows and records begin with the code of what they are about. */
export const codeOf = (entry: unknown): number => Number(Array.isArray(entry) ? entry[0] : entry);

export const isTaken = ({ targeted }: ActivityData, code: number): boolean =>
  listOf(targeted).some((entry) => codeOf(entry) === code);
