/*
 * Builds the parts of a title: a word with ears and sparks that plays once, and a backdrop of rays
 * that loops. The first scales its layout from the text's length and size, the second from a
 * radius. In each, all parts share one local duration, so they end or restart together.
 */
import { at, circle, gradient, path } from '../../art/core';
import { bigWord } from '../../art/lettering';
import { ear, sparkle } from '../../art/marks';
import { type BoneKeyframe, boneTracks, sineKeyframes, toPointKeyframes } from '../rig/action';
import type { Point } from '../rig/figure';
import { appearAt, type EffectPart } from './effect';

/** A big word falls into place, then its ears pop up and sparks light up around it. */
export function titleEffect(text: string, size: number): EffectPart[] {
  // The last spark settles at 0.34 + 3 * 0.03 = 0.43, just before the end.
  const duration = 0.44;
  // Estimates the width from the number of characters. The spread counts code points, so a
  // character stored as a surrogate pair counts once. Two characters of size 100 give 208.
  const width = [...text].length * size * 1.04;
  // The ears wait lower down and small, until they rise at 0.2, shortly before the word lands at
  // 0.25.
  const hiddenPose = { y: size * 0.7, grow: 0.4 };
  const ears = [-1, 1].map(
    (side): EffectPart => ({
      drawing: at(0, 0, ear(), [-side * 1.45, 1.45]),
      at: [side * width * 0.36, -size * 0.5],
      motion: boneTracks(duration, [
        [0, 'linear', hiddenPose],
        [0.2, 'linear', hiddenPose],
        [0.34, 'back', 0],
        [0.39, 'smooth', side * 5],
        [0.44, 'smooth', 0],
      ]),
      fade: appearAt(0.2),
    }),
  );
  const word: EffectPart = {
    drawing: bigWord(text, size),
    motion: boneTracks(duration, [
      [0, 'linear', { grow: 1.6 }],
      [0.25, 'back', 0],
      [0.31, 'out', { squash: 0.04 }],
      [0.42, 'smooth', 0],
    ]),
  };
  const sparkPositions: Point[] = [
    [-width * 0.54, -size * 0.72],
    [width * 0.53, -size * 0.5],
    [-width * 0.5, size * 0.66],
    [width * 0.42, size * 0.76],
  ];
  const sparks = sparkPositions.map(
    (corner, i): EffectPart => ({
      drawing: sparkle(i % 2 ? 22 : 16),
      at: corner,
      motion: boneTracks(duration, [
        [0, 'linear', { grow: 0.1 }],
        [0.22 + i * 0.03, 'linear', { grow: 0.1, turn: -40 }],
        [0.34 + i * 0.03, 'back', 0],
      ]),
      fade: appearAt(0.22 + i * 0.03),
    }),
  );
  return [...ears, word, ...sparks];
}

/**
 * Sets the spacing of the rays, their width and the turn in each loop: 360 / 10 = 36°.
 */
const RAY_COUNT = 10;

/** Rays that turn slowly behind a title, with sparks between them. */
export function createTurningRays(radius: number, [core, light] = ['#E8F6FF', '#CDEBFF']): EffectPart[] {
  const duration = 4;
  // The rays turn by one wedge in each loop. Then the picture is the same as at the start, so the loop has no visible
  // seam.
  const turn: BoneKeyframe[] = [
    [0, 0],
    [duration, 360 / RAY_COUNT, 'linear'],
  ];
  // Each ray fills half of its wedge: 9° on either side of its axis, then a gap of 18°.
  const halfRayWidth = radius * Math.tan(Math.PI / RAY_COUNT / 2);
  const ray = path(
    `M0 0L${-halfRayWidth} ${-radius}L${halfRayWidth} ${-radius}Z`,
    gradient([
      [0, light, 0],
      [1, light, 0.55],
    ]),
  );
  const rays = Array.from(
    { length: RAY_COUNT },
    (_, i): EffectPart => ({
      drawing: ray,
      lean: (i * 360) / RAY_COUNT,
      motion: { turn },
    }),
  );
  // The discs overlap, so their faint opacities add up towards the middle: 0.07 at the rim, about
  // 0.44 where all eight lie on each other.
  const glow = [0.5, 0.45, 0.4, 0.35, 0.3, 0.25, 0.2, 0.15]
    .map((part) => circle(0, 0, radius * part, core, { opacity: 0.07 }))
    .join('');
  const sparks = Array.from({ length: 6 }, (_, i): EffectPart => {
    const angle = (i * 2 + 0.5) * (Math.PI / 6);
    const distance = radius * (i % 2 ? 0.78 : 0.62);
    // The factor 0.6 flattens the circle of sparks into an ellipse. With a radius of 100, the
    // first spark is at 15° and lands on 60, 10.
    return {
      drawing: sparkle(i % 2 ? 14 : 20),
      at: [Math.round(Math.cos(angle) * distance), Math.round(Math.sin(angle) * distance * 0.6)],
      motion: { size: toPointKeyframes(sineKeyframes(duration, 2, 0.45, i / 3, 0.55), (v) => [v, v]) },
    };
  });
  return [
    { drawing: glow, motion: { size: toPointKeyframes(sineKeyframes(duration, 2, 0.05, 0, 1), (v) => [v, v]) } },
    ...rays,
    ...sparks,
  ];
}
