import { circle, group, path, stroke } from '../../art/core';
import { sparkle } from '../../art/marks';
import { glow, noise } from '../../art/scenery';
import { sticker } from '../../art/stickers';
import { boneTracks, type Step, spread, wave } from '../rig/action';
import type { EffectPart } from './effect';

const ROUND = 6;
const RING = 148;

const ear = (side: number) =>
  path(
    `M${side * 62} -124C${side * 84} -184 ${side * 118} -194 ${side * 128} -188C${side * 150} -160 ${side * 150} -110 ${side * 134} -74Z`,
    '#FFFDF4',
    stroke('#FFB3CF', 7),
  );

const ringLight = () =>
  ear(-1) +
  ear(1) +
  circle(0, 0, RING, 'none', stroke('#FFB3CF', 32)) +
  circle(0, 0, RING, 'none', stroke('#FFFFFF', 21));

const HEARTS = 8;

/** One of eight hearts that rise in an endless loop, at equal distances in time. */
function heart(_: unknown, i: number): EffectPart {
  const step = ROUND / HEARTS;
  const pose = (share: number) => ({
    x: 14 * Math.sin(share * 8 + i),
    y: -440 * share,
    grow: Math.max(0.01, Math.sin(share * Math.PI) ** 0.6),
  });
  const way = Array.from({ length: HEARTS + 1 }, (_, k): Step[] => {
    const at = i + k;
    if (at === HEARTS)
      return [
        [k * step, 'linear', pose(1)],
        [k * step + 0.01, 'jump', pose(0)],
      ];
    return [[k * step, 'linear', pose((at % HEARTS) / HEARTS)]];
  });
  return {
    drawing: group(sticker('red-heart', 22 + noise(i, 4) * 16, 0), { opacity: 0.45 }),
    at: [noise(i, 2) * 320 - 160, 200],
    motion: boneTracks(ROUND, way.flat()),
  };
}

/** Background of a live stream. Its centre is the middle of the host's ring light. */
export const studio = (): EffectPart[] => [
  {
    drawing: glow(200, '#FFFDF0', 1),
    motion: { size: spread(wave(ROUND, ROUND / 3, 0.04, 0, 1), (v) => [v, v]) },
  },
  ...Array.from({ length: HEARTS }, heart),
  { drawing: ringLight() },
  ...[
    [60, -28, 14],
    [140, 8, 16],
    [-110, -80, 10],
    [-150, 60, 12],
  ].map(
    ([x, y, radius], i): EffectPart => ({
      drawing: sparkle(radius, '#FFFFFF'),
      at: [x, y],
      motion: { size: spread(wave(ROUND, ROUND / 4, 0.5, i * 0.37, 0.6), (v) => [v, v]) },
    }),
  ),
];
