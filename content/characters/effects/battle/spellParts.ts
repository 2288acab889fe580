import { groundRing, lightBeam } from './lightShapes';
import { particle } from './particles';

// This file contains parts that many spell effects use. They are drawn around a unit that stands on (0, 0) and is about
// 156 high.

export const BODY_Y = -70;
export const HEAD_Y = -150;

export const groundRipple = (tint: string, endTime = 0.4, size = 1.7) =>
  particle(groundRing, [0, endTime], [{ grow: 0.5 }, { grow: size }], { tint, fade: 0.3 });

export const lightColumn = (tint: string, endTime = 0.6) =>
  particle(
    lightBeam,
    [0, endTime],
    [
      { grow: 1.2, squash: 0.4 },
      { grow: 1.9, squash: -0.1 },
      { grow: 1.9, squash: -0.3 },
    ],
    { tint },
  );

/** Icon that pops up above the unit's head and stays long enough to be recognized. */
export const iconAboveHead = (drawing: string, tint: string, endTime = 0.7, size = 1) =>
  particle(
    drawing,
    [0.04, endTime],
    [{ grow: 0.3 }, { grow: size * 1.3 }, { grow: size }, { grow: size }, { y: -14, grow: size }],
    {
      at: [0, HEAD_Y],
      tint,
      fade: 0.75,
    },
  );
