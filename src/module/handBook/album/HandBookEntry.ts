import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

export enum HandBookItemState {
  /** Never owned. */
  unActive,
  /** Its first point can be claimed. */
  canActive,
  actived,
}

/** An item as a stamp of the album. */
export interface HandBookEntry {
  readonly type: Entity;
  /**
   * For items with a code for each number of stars: the next code to claim, or the highest one the player has owned.
   */
  readonly code: number;
  /** Whether the player has ever owned the item. */
  readonly get: boolean;
  readonly handBookState: HandBookItemState;
}

interface PointStatus {
  readonly hasEverOwned: (code: number) => boolean;
  readonly hasClaimablePoint: (code: number) => boolean;
  readonly isFirstPoint: (code: number) => boolean;
}

/** Returns the stamp of an item that has several codes, one for each number of stars. `codes` is sorted by stars. */
export function createEntry(type: Entity, codes: readonly number[], pointStatus: PointStatus): HandBookEntry {
  const { hasEverOwned, hasClaimablePoint, isFirstPoint } = pointStatus;
  const claimableCode = codes.find(hasClaimablePoint);
  const code = claimableCode ?? codes.findLast(hasEverOwned) ?? codes[0];
  const get = claimableCode !== undefined || hasEverOwned(code);
  const isFirstClaimable = claimableCode !== undefined && isFirstPoint(claimableCode);
  const { unActive, canActive, actived } = HandBookItemState;
  return { type, code, get, handBookState: isFirstClaimable ? canActive : get ? actived : unActive };
}
