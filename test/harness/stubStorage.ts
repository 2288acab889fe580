import { vi } from 'vitest';

/** Stubs `localStorage` until globals are restored. Returns its content. */
export function stubStorage(kept = new Map<string, string>()): Map<string, string> {
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, text: string) => void kept.set(key, text),
  });
  return kept;
}
