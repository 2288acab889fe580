import { ChampionLO } from './tables/challenge';

/** The numbers of a tower's lowest and highest floor. */
export type Tower = readonly [first: number, last: number];

/** Floors are numbered without gaps. */
export const lastFloor = (): number => ChampionLO.store.length;

/** The tower that holds a floor: those that follow one another under one name. */
export function towerOf(floor: number): Tower {
  const name = ChampionLO.get(floor)?.towerName;
  const isIn = (other: number) => name !== undefined && ChampionLO.get(other)?.towerName === name;
  let [first, last] = [floor, floor];
  while (isIn(first - 1)) first--;
  while (isIn(last + 1)) last++;
  return [first, last];
}

/** Where a player is: the old tower stays until he has opened its chest, and the last one for ever. */
export const presentTower = (rewardedId = 0): Tower => towerOf(Math.min(rewardedId + 1, lastFloor()));
