import { UserCacheMgr } from '#core/cache/UserCacheMgr';

const STORAGE_KEY = 'SeenCostumes';

const readSeenCodes = (): readonly number[] => UserCacheMgr.Ins.getData<number[]>(STORAGE_KEY) ?? [];

/**
 * Whether the player has seen the costume while being able to pay for it. Such a costume has no red dot, because the
 * player may want to spend the diamonds on something else.
 */
export const hasSeenCostume = (code: number): boolean => readSeenCodes().includes(code);

export function markCostumesSeen(codes: readonly number[]): void {
  UserCacheMgr.Ins.saveData(STORAGE_KEY, [...readSeenCodes(), ...codes]);
}
