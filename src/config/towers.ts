import { ChampionLO } from './tables/challenge';

/** Numbers of a tower's lowest and highest floor. */
export type Tower = readonly [first: number, last: number];

/** Number of the highest floor. Floors are numbered without gaps. */
export const getLastFloor = (): number => ChampionLO.store.length;

/** Returns the tower that contains a floor. Consecutive floors with the same name form a tower. */
export function towerOf(floor: number): Tower {
  const name = ChampionLO.get(floor)?.towerName;
  const isSameTower = (otherFloor: number) => name !== undefined && ChampionLO.get(otherFloor)?.towerName === name;
  let [first, last] = [floor, floor];
  while (isSameTower(first - 1)) first--;
  while (isSameTower(last + 1)) last++;
  return [first, last];
}

/**
 * Returns the tower in which the player currently fights. The player moves on to the next tower after opening the chest
 * of the current one. After the last tower, no other follows.
 */
export const getCurrentTower = (rewardedId = 0): Tower => towerOf(Math.min(rewardedId + 1, getLastFloor()));
