import type { AttrList } from '../../tables/attribute';

/** What makes a hero stronger: lists of attributes, and skills beside its own. */
export interface Gain {
  readonly attributes: readonly AttrList[];
  readonly skills: readonly number[];
}
