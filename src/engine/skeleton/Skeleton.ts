import type { Skin } from './draw/attachments';
import type { Animation } from './pose/Animation';
import type { Pose } from './pose/Pose';
import type { Bone, Constraint, Slot } from './pose/rig';

/** Definition of a skeleton, as read from its files. */
export interface Skeleton {
  /** Parents come before their children. */
  readonly bones: readonly Bone[];
  /** In the drawing order of the rest pose, from back to front. */
  readonly slots: readonly Slot[];
  readonly skins: readonly Skin[];
  readonly constraints: readonly Constraint[];
  readonly animations: ReadonlyMap<string, Animation>;
  readonly restPose: Pose;
}
