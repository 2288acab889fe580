import { vi } from 'vitest';
import { findAttributeChanges, PopAttrMgr } from '#core/tip/PopAttrMgr';

/**
 * Counts the attribute changes that are shown to the player from now on. Returns a function that gives the current
 * count.
 */
export function countAttributeChanges(): () => number {
  const showSpy = vi.spyOn(PopAttrMgr.Ins, 'show');
  return () => showSpy.mock.calls.reduce((sum, [old, now]) => sum + findAttributeChanges(old, now).length, 0);
}
