import { vi } from 'vitest';

/** Gives the page a storage of its own, as long as globals are stubbed. The result holds what it keeps. */
export function lendStorage(kept = new Map<string, string>()): Map<string, string> {
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, text: string) => void kept.set(key, text),
  });
  return kept;
}
