import type { AttrList } from '../../tables/attribute';

/** Attributes and additional skills that a hero gets from gear. */
export interface StatBonus {
  readonly attributes: readonly AttrList[];
  readonly skills: readonly number[];
}
