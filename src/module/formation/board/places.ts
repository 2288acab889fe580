import { PopMgr } from '#core/tip/PopMgr';
import { FORMATION_SIZE } from '#define/Hero';

/** Who stands where in a formation. Places count from 1 on. */
export type Places = ReadonlyMap<string, number>;

export function uuidAt(places: Places, pos: number): string | undefined {
  for (const [uuid, each] of places) if (each === pos) return uuid;
  return undefined;
}

/** The hero changes places with whoever stands there. One that comes from outside takes the place. */
export function moveTo(places: Places, uuid: string, pos: number): Places {
  const moved = new Map(places);
  const [other, from] = [uuidAt(places, pos), places.get(uuid)];
  if (other) moved.delete(other);
  if (other && from) moved.set(other, from);
  return moved.set(uuid, pos);
}

/** The hero takes the first free place. Where there is none the player hears of it, and gets nothing. */
export function putOn(places: Places, uuid: string): Places | undefined {
  for (let pos = 1; pos <= FORMATION_SIZE; pos++) if (!uuidAt(places, pos)) return moveTo(places, uuid, pos);
  PopMgr.Ins.refuse('阵容已满，先点一名上阵的狗将让它下阵');
  return undefined;
}

/** The last hero stays, and the player hears of it. */
export function putDown(places: Places, uuid: string): Places | undefined {
  if (places.size > 1) return new Map([...places].filter(([each]) => each !== uuid));
  PopMgr.Ins.refuse('至少要留一名狗将上阵');
  return undefined;
}
