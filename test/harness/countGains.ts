import { vi } from 'vitest';
import { changesOf, PopAttrMgr } from '#core/tip/PopAttrMgr';

/** From now on counts the changes of attributes that fly over the screen. */
export function countGains(): () => number {
  const show = vi.spyOn(PopAttrMgr.Ins, 'show');
  return () => show.mock.calls.reduce((sum, [old, now]) => sum + changesOf(old, now).length, 0);
}
