import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

export enum HandBookItemState {
  /** The player has never owned the item. */
  unActive,
  /** The item's first point can be claimed. */
  canActive,
  actived,
}

/** An item of the handbook, which is shown as a stamp. */
export interface HandBookEntry {
  readonly type: Entity;
  /**
   * Code of the item that the stamp shows. If the item has a code for each number of stars, this is the next code whose
   * point can be claimed, or else the highest code that the player has owned.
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
