import { PopMgr } from '#core/tip/PopMgr';
import { FORMATION_SIZE } from '#define/Hero';

/** Position of each hero in a formation, by the hero's ID. Positions count from 1. */
export type HeroPositions = ReadonlyMap<string, number>;

export function heroUuidAt(positions: HeroPositions, pos: number): string | undefined {
  for (const [uuid, each] of positions) if (each === pos) return uuid;
  return undefined;
}

/**
 * Moves a hero to a position. If another hero is already there, the two heroes change places. If the moved hero is new
 * in the formation, the other hero leaves the formation.
 */
export function moveHero(positions: HeroPositions, uuid: string, pos: number): HeroPositions {
  const newPositions = new Map(positions);
  const [otherUuid, oldPos] = [heroUuidAt(positions, pos), positions.get(uuid)];
  if (otherUuid) newPositions.delete(otherUuid);
  if (otherUuid && oldPos) newPositions.set(otherUuid, oldPos);
  return newPositions.set(uuid, pos);
}

/** Puts a hero on the first free position. If there is none, tells the player and returns undefined. */
export function addHero(positions: HeroPositions, uuid: string): HeroPositions | undefined {
  for (let pos = 1; pos <= FORMATION_SIZE; pos++)
    if (!heroUuidAt(positions, pos)) return moveHero(positions, uuid, pos);
  PopMgr.Ins.showReason('阵容已满，先点一名上阵的狗将让它下阵');
  return undefined;
}

/** Removes a hero from the formation. If it is the last one, tells the player and returns undefined. */
export function removeHero(positions: HeroPositions, uuid: string): HeroPositions | undefined {
  if (positions.size > 1) return new Map([...positions].filter(([each]) => each !== uuid));
  PopMgr.Ins.showReason('至少要留一名狗将上阵');
  return undefined;
}
