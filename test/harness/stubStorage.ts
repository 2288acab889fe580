import { vi } from 'vitest';

/** Stubs `localStorage` until globals are restored. Returns its content. */
export function stubStorage(entries = new Map<string, string>()): Map<string, string> {
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => entries.get(key) ?? null,
    setItem: (key: string, text: string) => void entries.set(key, text),
  });
  return entries;
}
