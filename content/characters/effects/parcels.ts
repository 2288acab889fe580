import { at, circle } from '../../art/core';
import { type GradientColors, QUALITIES } from '../../art/palette';
import { closedParcel } from '../../art/parcel';
import { boneTracks } from '../rig/action';
import { appearAt, type EffectPart } from './effect';
import { confetti } from './outcomes';
import { createTurningRays } from './titles';

/** Time at which the lid flies off, in seconds. */
const BURST_TIME = 0.86;
const DURATION = 1;
/** Distance from the parcel's rim down to the point that stays in place while the parcel is squashed, in pixels. */
const PARCEL_DEPTH = 200;

/** A parcel drops in, shakes, and bursts into bright light. */
function openingParcel(colors: GradientColors): EffectPart[] {
  const parcel: EffectPart = {
    drawing: at(0, -PARCEL_DEPTH, closedParcel(colors)),
    at: [0, PARCEL_DEPTH],
    motion: boneTracks(DURATION, [
      [0, 'linear', { y: -620, turn: -4 }],
      [0.22, 'in', 0],
      [0.28, 'out', { squash: 0.09 }],
      [0.38, 'smooth', 0],
      [0.44, 'out', { turn: -4, y: -10 }],
      [0.5, 'in', 0],
      [0.56, 'out', { turn: 5, y: -18 }],
      [0.62, 'in', 0],
      [0.74, 'smooth', { squash: 0.13 }],
      [BURST_TIME, 'in', { squash: -0.12 }],
      [DURATION, 'out', { squash: -0.12, grow: 1.08 }],
    ]),
    fade: [
      [0, 1],
      [BURST_TIME + 0.02, 1],
      [DURATION, 0],
    ],
  };
  const light: EffectPart = {
    drawing: circle(0, 0, 60, '#FFFBE8'),
    motion: boneTracks(DURATION, [
      [0, 'linear', { grow: 0.1 }],
      [BURST_TIME - 0.1, 'linear', { grow: 0.1 }],
      [DURATION, 'in', { grow: 18 }],
    ]),
    fade: appearAt(BURST_TIME - 0.1),
  };
  return [parcel, light];
}

/**
 * Effects for each quality of a new hero or toy: the parcel that opens, the light behind the hero, and the confetti.
 */
export function parcelEffects(): Record<string, EffectPart[]> {
  const namedQualities = [
    ['xiyou', QUALITIES[3]],
    ['jingying', QUALITIES[4]],
    ['chuanshuo', QUALITIES[5]],
  ] as const;
  const path = (name: string) => `hero/ui/spine/${name}/${name}`;
  return Object.fromEntries(
    namedQualities.flatMap(([name, { frame, ground }]) => [
      [path(`ui_hdgx_${name}`), openingParcel([frame[0], ground[1]])],
      [path(`ui_hdxwj_${name}_01`), createTurningRays(300, ['#FFFFFF', frame[0]])],
      [path(`ui_hdxwj_${name}_02`), confetti([frame[0], frame[1], '#FFFFFF', '#FFC93C'])],
    ]),
  );
}
