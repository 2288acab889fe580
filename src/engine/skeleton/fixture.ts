import { TextureAsset } from '../assets/basicAssets';
import { TextureSource } from '../render/pixi';
import { Atlas } from './read/Atlas';
import { readSkeleton } from './read/readSkeleton';
import type { Skeleton } from './Skeleton';
import { SkeletonData } from './SkeletonData';

/**
 * Text of an atlas with one page of 100 × 100 and two pictures. The second picture is rotated, and its transparent
 * edges are cut off.
 */
export const ATLAS_TEXT = `
page.png
size: 100, 100
filter: Linear, Linear
box
  rotate: false
  xy: 10, 20
  size: 40, 20
  orig: 40, 20
  offset: 0, 0
  index: -1
lying
  rotate: true
  xy: 60, 0
  size: 20, 10
  orig: 40, 40
  offset: 10, 30
`;

/** Creates a skeleton for tests. Missing fields get default values. */
export const createSkeleton = (json: object, text = ATLAS_TEXT): Skeleton => {
  return readSkeleton('test', { bones: [{ name: 'root' }], ...json }, new Atlas('test', text));
};

export const createSkeletonData = (json: object): SkeletonData => {
  const page = new TextureAsset(new TextureSource({ width: 100, height: 100 }));
  return new SkeletonData('test', { bones: [{ name: 'root' }], ...json }, new Atlas('test', ATLAS_TEXT), [page]);
};

export const roundAll = (numbers: ArrayLike<number>): number[] =>
  Array.from(numbers, (number) => Math.round(number * 1000) / 1000 + 0);
