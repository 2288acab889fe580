import type { EntityTriple } from '#config/schema/entities';
import type { AttrList } from '#config/tables/attribute';

export enum CostumeState {
  weared,
  actived,
  /** Not owned yet, but the player can pay for it. */
  canActive,
  unActive,
}

/** A skin as the wardrobe shows it. */
export interface Costume {
  /** Code of the skin in `AvatarLO`. */
  readonly code: number;
  readonly color: number;
  readonly state: CostumeState;
  /** Whether this is the initial look of its wearer. */
  readonly isClassic: boolean;
  readonly costs: readonly EntityTriple[];
  readonly attr: AttrList;
}
