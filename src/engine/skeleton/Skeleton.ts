import type { Skin } from './draw/attachments';
import type { Animation } from './pose/Animation';
import type { Pose } from './pose/Pose';
import type { Bone, Constraint, Slot } from './pose/rig';

/** What the files say of a kind of character. */
export interface Skeleton {
  /** Parents come first. */
  readonly bones: readonly Bone[];
  /** At rest the hindmost comes first. */
  readonly slots: readonly Slot[];
  readonly skins: readonly Skin[];
  readonly constraints: readonly Constraint[];
  readonly animations: ReadonlyMap<string, Animation>;
  readonly rest: Pose;
}
