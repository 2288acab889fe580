import type { Action, PoseKeyframe } from './action';

/** Open mouth of the attacker, and flash of light, for a hit at second `hitTime`. */
export const hitFaceAndFlash = (hitTime: number) =>
  ({
    shows: {
      mouth: [
        [0, 'rest'],
        [hitTime - 0.09, 'shout'],
        [hitTime + 0.22, 'rest'],
      ],
      strike: [
        [0, null],
        [hitTime - 0.03, 'light'],
        [hitTime + 0.14, null],
      ],
    },
    fades: {
      strike: [
        [hitTime, 1],
        [hitTime + 0.14, 0, 'in'],
      ],
    },
    events: [[hitTime, 'hit']],
  }) satisfies Omit<Action, 'bones'>;

/** The light of a hit grows while it fades. */
export const hitFlashPoses = (hitTime: number): PoseKeyframe<'strike'>[] => [
  [hitTime - 0.03, 'jump', { strike: { grow: 0.6 } }],
  [hitTime + 0.03, 'out', { strike: { grow: 1.05 } }],
  [hitTime + 0.14, 'smooth', { strike: { grow: 1.2 } }],
];

/** Face of a character that has been hit, until second `end`. */
export const hurtFace = (end: number): Action['shows'] => ({
  eyes: [
    [0, 'hurt'],
    [end, 'open'],
  ],
  mouth: [
    [0, 'oh'],
    [end, 'rest'],
  ],
});
