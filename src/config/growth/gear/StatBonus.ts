import type { AttrList } from '../../tables/attribute';

/** Attributes and additional skills that something gives a hero. */
export interface StatBonus {
  readonly attributes: readonly AttrList[];
  readonly skills: readonly number[];
}
