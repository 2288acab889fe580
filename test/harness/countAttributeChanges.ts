import { vi } from 'vitest';
import { findAttributeChanges, PopAttrMgr } from '#core/tip/PopAttrMgr';

/** Counts the changes of attributes that the player sees from now on. The returned function gives their number. */
export function countAttributeChanges(): () => number {
  const showSpy = vi.spyOn(PopAttrMgr.Ins, 'show');
  return () => showSpy.mock.calls.reduce((sum, [old, now]) => sum + findAttributeChanges(old, now).length, 0);
}
