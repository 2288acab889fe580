import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

export enum HandBookItemState {
  /** Never owned. */
  unActive,
  /** Its first point waits to be claimed. */
  canActive,
  actived,
}

/** A stamp of the album. */
export interface HandBookEntry {
  readonly type: Entity;
  /** Of what comes in several numbers of stars: the next one to claim, or the best that the player has had. */
  readonly code: number;
  /** The player has had it. */
  readonly get: boolean;
  readonly handBookState: HandBookItemState;
}

interface Collection {
  readonly hasHad: (code: number) => boolean;
  readonly hasPoint: (code: number) => boolean;
  readonly isFirst: (code: number) => boolean;
}

/** One stamp for something that comes in several codes, by their stars. */
export function stampFor(type: Entity, codes: readonly number[], collection: Collection): HandBookEntry {
  const { hasHad, hasPoint, isFirst } = collection;
  const waiting = codes.find(hasPoint);
  const code = waiting ?? codes.findLast(hasHad) ?? codes[0];
  const get = waiting !== undefined || hasHad(code);
  const isWaiting = waiting !== undefined && isFirst(waiting);
  const { unActive, canActive, actived } = HandBookItemState;
  return { type, code, get, handBookState: isWaiting ? canActive : get ? actived : unActive };
}
