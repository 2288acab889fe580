import type { BLEND_MODES } from '../../render/pixi';

export const INHERITS = [
  'normal',
  'onlyTranslation',
  'noRotationOrReflection',
  'noScale',
  'noScaleOrReflection',
] as const;
/** What a bone takes over from its parent besides the place. */
export type Inherit = (typeof INHERITS)[number];

/** A bone at rest. Angles in degrees, counter-clockwise; places in the parent's space, y up. */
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

/** A place in the drawing order that shows one attachment at a time. */
export interface Slot {
  readonly name: string;
  readonly index: number;
  readonly bone: Bone;
  /** Shown at rest. */
  readonly attachment: string | null;
  /** None: the node's own. */
  readonly blend: BLEND_MODES | null;
  /** Where the pose keeps its colour: red, green, blue and alpha from 0 to 1. */
  readonly colorAt: number;
}

/** Turns one or two bones so that the last one's tip reaches for the target. */
export interface IkConstraint {
  readonly kind: 'ik';
  readonly name: string;
  readonly order: number;
  readonly bones: readonly Bone[];
  readonly target: Bone;
  /** Where the pose keeps its mix and its bend direction (1 or -1). */
  readonly at: number;
}

/** Makes bones follow how the target lies. */
export interface TransformConstraint {
  readonly kind: 'transform';
  readonly name: string;
  readonly order: number;
  readonly bones: readonly Bone[];
  readonly target: Bone;
  /** Where the pose keeps six mixes, in the order of a placement. */
  readonly at: number;
  /** Added to how the target lies, in the same order. */
  readonly offsets: readonly number[];
  readonly isLocal: boolean;
  readonly isRelative: boolean;
}

export type Constraint = IkConstraint | TransformConstraint;
