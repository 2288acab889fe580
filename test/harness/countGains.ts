import { vi } from 'vitest';
import { changesOf, PopAttrMgr } from '#core/tip/PopAttrMgr';

/** Counts the changes of attributes that are shown from now on. The result returns their number. */
export function countGains(): () => number {
  const show = vi.spyOn(PopAttrMgr.Ins, 'show');
  return () => show.mock.calls.reduce((sum, [old, now]) => sum + changesOf(old, now).length, 0);
}
