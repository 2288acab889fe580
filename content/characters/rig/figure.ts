import { at } from '../../art/core';
import type { Action } from './action';

export type Point = readonly [x: number, y: number];

/**
 * A figure made of parts that hang on bones. Coordinates are those of the drawings: the feet are at 0, 0, y grows
 * downwards, angles turn clockwise, and a dog is about 210 high.
 */
export interface Figure {
  /** Parents come before their children. The root at the feet exists without being listed. */
  bones: readonly Bone[];
  /** Parts in the order in which they are drawn, from back to front. */
  parts: readonly Part[];
  actions: Readonly<Record<string, Action>>;
  /** Points for hits and the life bar. Only figures that can be hit have them. */
  target?: HitTarget;
  /** Skeleton units per unit of the drawings; 2 by default. */
  units?: number;
}

export interface HitTarget {
  /** Height of the chest, where hits land. */
  chest: number;
  /**
   * Bones of the head, the ears and the hat. Their parts determine the figure's height. If this is missing, all parts
   * do.
   */
  head?: readonly string[];
}

export interface Bone {
  name: string;
  parent: string;
  /** Position of the joint at rest. */
  at: Point;
}

export interface Part {
  name: string;
  bone: string;
  /** Drawing of the part. A part that can change has several drawings by name, and starts with the first. */
  drawing: string | Readonly<Record<string, string>>;
  /** Prefix for the names of the drawings in the skeleton, if the client expects certain names. */
  family?: string;
  hidden?: boolean;
  /** Position of the drawing's origin in the figure. */
  at?: Point;
  /** Rotation of the drawing in degrees. */
  lean?: number;
  /** Makes the part soft: it bends along these bones. Each bone is the parent of the next. */
  chain?: readonly string[];
}

/** Returns the name that a drawing has in the skeleton. `variant` is its name within the part. */
export const drawingName = ({ name, family = `${name}_` }: Part, variant: string): string => family + variant;

export type NamedDrawing = readonly [name: string, drawing: string];

/** The drawings of a part with their names in the skeleton. */
export const drawingsOf = (part: Part): NamedDrawing[] =>
  typeof part.drawing === 'string'
    ? [[part.name, part.drawing]]
    : Object.entries(part.drawing).map(([variant, text]) => [drawingName(part, variant), text]);

/** Draws the figure at rest as a single drawing, for portraits and icons. */
export const drawAtRest = (parts: readonly Part[]) =>
  parts
    .filter((part) => !part.hidden)
    .map((part) => at(...(part.at ?? [0, 0]), drawingsOf(part)[0][1], 1, part.lean))
    .join('');
