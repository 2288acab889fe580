/*
 * Sends stars outwards in a circle, then lets them drop while they shrink and fade.
 */
import { star } from '../../art/marks';
import { boneTracks } from '../rig/action';
import type { EffectPart } from './effect';

const STAR_COUNT = 10;
const DURATION = 0.7;

/** Stars fly out of something that has just gained a star. */
export const starburst = (): EffectPart[] =>
  Array.from({ length: STAR_COUNT }, (_, i) => {
    // The half step puts the stars at 18°, 54°, 90° and so on.
    const angle = ((i + 0.5) * 2 * Math.PI) / STAR_COUNT;
    // Near and far stars alternate. An even `STAR_COUNT` keeps this up where the circle closes.
    const distance = i % 2 ? 440 : 340;
    const [x, y] = [Math.cos(angle) * distance, Math.sin(angle) * distance];
    return {
      drawing: star(i % 2 ? 15 : 21),
      motion: boneTracks(DURATION, [
        [0, 'linear', { grow: 0.2 }],
        [0.45, 'out', { x, y, turn: i % 2 ? 200 : -160 }],
        [DURATION, 'in', { x: x * 1.1, y: y * 1.1 + 90, turn: i % 2 ? 330 : -280, grow: 0.5 }],
      ]),
      fade: [
        [0, 1],
        [0.35, 1],
        [DURATION, 0],
      ],
    };
  });
