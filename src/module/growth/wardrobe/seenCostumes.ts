import { UserCacheMgr } from '#core/cache/UserCacheMgr';

const KEY = 'SeenCostumes';

const read = (): readonly number[] => UserCacheMgr.Ins.getData<number[]>(KEY) ?? [];

/**
 * Whether the player has looked at the costume when he had its price. From then on no dot calls him to it: he may want his
 * diamonds for something else.
 */
export const hasSeen = (code: number): boolean => read().includes(code);

export function noteSeen(codes: readonly number[]): void {
  UserCacheMgr.Ins.saveData(KEY, [...read(), ...codes]);
}
