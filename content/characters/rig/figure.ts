import { at } from '../../art/core';
import type { Action } from './action';

export type Point = readonly [x: number, y: number];

/**
 * A figure cut into parts that hang on bones. Everything is given as it is drawn: the feet stand at 0, 0,
 * y grows downwards, angles turn clockwise, a dog is about 210 tall.
 */
export interface Figure {
  /** Those that hang on others come after them. The root at the feet is there without being named. */
  bones: readonly Bone[];
  /** From the back to the front. */
  parts: readonly Part[];
  actions: Readonly<Record<string, Action>>;
  /** Only for one that can be hit. */
  target?: Target;
  /** How many units of the skeleton make one of the drawings; 2 unless told. */
  units?: number;
}

export interface Target {
  /** How high blows land. */
  chest: number;
  /** The bones that carry its head with ears and hat; without them all of it counts. */
  head?: readonly string[];
}

export interface Bone {
  name: string;
  parent: string;
  /** Where the joint lies at rest. */
  at: Point;
}

export interface Part {
  name: string;
  bone: string;
  /** What the part shows. One that can change has several drawings by name and begins with the first. */
  drawing: string | Readonly<Record<string, string>>;
  /** What comes before the names of its drawings; for parts whose drawings the client names. */
  family?: string;
  hidden?: boolean;
  /** Where the drawing's own origin lies in the figure, and how far it is turned there. */
  at?: Point;
  lean?: number;
  /** Makes the part soft: it bends along these bones, each of which hangs on the one before. */
  chain?: readonly string[];
}

/** What one of several drawings of a part is called in the skeleton. */
export const nameOf = ({ name, family = `${name}_` }: Part, variant: string): string => family + variant;

export type NamedDrawing = readonly [name: string, drawing: string];

/** The drawings of a part with the names that they have in the skeleton. */
export const drawingsOf = (part: Part): NamedDrawing[] =>
  typeof part.drawing === 'string'
    ? [[part.name, part.drawing]]
    : Object.entries(part.drawing).map(([variant, text]) => [nameOf(part, variant), text]);

/** The figure at rest as one drawing, for portraits and icons. */
export const restDrawing = (parts: readonly Part[]) =>
  parts
    .filter((part) => !part.hidden)
    .map((part) => at(...(part.at ?? [0, 0]), drawingsOf(part)[0][1], 1, part.lean))
    .join('');
