/**
 * Names of the operating systems and how to recognize them in a user agent. They are checked in this order, because the
 * user agent of a phone often names a desktop system as well.
 */
const SYSTEMS: [name: string, mark: RegExp][] = [
  ['Android', /Android/],
  ['iOS', /iPhone|iPad|iPod/],
  ['Windows', /Windows/],
  ['OS X', /Mac OS X/],
  ['Linux', /Linux/],
];

const BROWSERS: [name: string, mark: RegExp][] = [
  ['edge', /Edg\//],
  ['firefox', /Firefox\//],
  ['chrome', /Chrome\//],
  ['safari', /Safari\//],
];

/** Name of the operating system. iPads report Mac OS X, but unlike Macs they have a touch screen. */
export function findSystem(): string {
  const system = findMatch(SYSTEMS, 'Unknown');
  return system === 'OS X' && navigator.maxTouchPoints > 0 ? 'iOS' : system;
}

export const findBrowser = (): string => findMatch(BROWSERS, 'unknown');

function findMatch(patterns: [name: string, mark: RegExp][], fallback: string): string {
  const agent = globalThis.navigator?.userAgent ?? '';
  return patterns.find(([, pattern]) => pattern.test(agent))?.[0] ?? fallback;
}
