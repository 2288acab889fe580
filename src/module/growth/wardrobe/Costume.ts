import type { EntityTriple } from '#config/schema/entities';
import type { AttrList } from '#config/tables/attribute';

export enum CostumeState {
  weared,
  actived,
  /** The player doesn't own the costume yet, but can pay for it. */
  canActive,
  unActive,
}

/** A skin as the wardrobe shows it. */
export interface Costume {
  /** Code of the skin in `AvatarLO`. */
  readonly code: number;
  readonly color: number;
  readonly state: CostumeState;
  /** Whether this is the initial look of the hero or leader. */
  readonly isClassic: boolean;
  readonly costs: readonly EntityTriple[];
  readonly attr: AttrList;
}
