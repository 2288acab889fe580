import { UserCacheMgr } from '#core/cache/UserCacheMgr';

const KEY = 'SeenCostumes';

const read = (): readonly number[] => UserCacheMgr.Ins.getData<number[]>(KEY) ?? [];

/**
 * Whether the player has seen the costume while being able to pay for it. After that it has no red dot, because the
 * player may want to spend the diamonds on something else.
 */
export const hasSeen = (code: number): boolean => read().includes(code);

export function markCostumesSeen(codes: readonly number[]): void {
  UserCacheMgr.Ins.saveData(KEY, [...read(), ...codes]);
}
