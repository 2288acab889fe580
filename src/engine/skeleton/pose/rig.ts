import type { BLEND_MODES } from '../../render/pixi';

export const INHERIT_MODES = [
  'normal',
  'onlyTranslation',
  'noRotationOrReflection',
  'noScale',
  'noScaleOrReflection',
] as const;
/** Which parts of the parent's transform a bone inherits. The position is always inherited. */
export type Inherit = (typeof INHERIT_MODES)[number];

/**
 * A bone in its rest pose. Angles are in degrees, counter-clockwise; positions are in the parent's space, with y up.
 */
export interface Bone {
  readonly name: string;
  readonly index: number;
  readonly parent: Bone | null;
  readonly length: number;
  readonly x: number;
  readonly y: number;
  readonly rotation: number;
  readonly scaleX: number;
  readonly scaleY: number;
  readonly shearX: number;
  readonly shearY: number;
  readonly inherit: Inherit;
}

/** A place in the drawing order of the skeleton, where one attachment at a time is shown. */
export interface Slot {
  readonly name: string;
  readonly index: number;
  readonly bone: Bone;
  /** Attachment in the rest pose. */
  readonly attachment: string | null;
  /** Blend mode of the slot. Null uses the blend mode of the node. */
  readonly blend: BLEND_MODES | null;
  /** Index in `Pose.values` of the colour: red, green, blue and alpha from 0 to 1. */
  readonly colorIndex: number;
}

/** Turns one bone towards a target, or bends two bones so that the tip of the second one reaches the target. */
export interface IkConstraint {
  readonly kind: 'ik';
  readonly name: string;
  readonly order: number;
  readonly bones: readonly Bone[];
  readonly target: Bone;
  /** Index in `Pose.values` of the constraint's strength (its mix). The next value is the bend direction, 1 or -1. */
  readonly mixIndex: number;
}

/** Makes bones follow the position, rotation, scale and shear of the target. */
export interface TransformConstraint {
  readonly kind: 'transform';
  readonly name: string;
  readonly order: number;
  readonly bones: readonly Bone[];
  readonly target: Bone;
  /** Index in `Pose.values` where the six strengths (mixes) of the constraint begin, in the order of `Placement`. */
  readonly mixIndex: number;
  /** Added to the target's values, in the order of `Placement`. */
  readonly offsets: readonly number[];
  readonly isLocal: boolean;
  readonly isRelative: boolean;
}

export type Constraint = IkConstraint | TransformConstraint;
