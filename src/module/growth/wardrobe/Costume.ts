import type { EntityTriple } from '#config/schema/entities';
import type { AttrList } from '#config/tables/attribute';

export enum CostumeState {
  weared,
  actived,
  /** Its price is there. */
  canActive,
  unActive,
}

/** A skin as its wardrobe shows it. */
export interface Costume {
  /** That of its art. */
  readonly code: number;
  readonly color: number;
  readonly state: CostumeState;
  /** The look that its wearer has from the start. */
  readonly isClassic: boolean;
  readonly costs: readonly EntityTriple[];
  readonly attr: AttrList;
}
