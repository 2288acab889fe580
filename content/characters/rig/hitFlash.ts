import type { Action, PoseKeyframe } from './action';

/** Mouth and flash of light for a hit that lands at second `hit`. */
export const landing = (hit: number) =>
  ({
    shows: {
      mouth: [
        [0, 'rest'],
        [hit - 0.09, 'shout'],
        [hit + 0.22, 'rest'],
      ],
      strike: [
        [0, null],
        [hit - 0.03, 'light'],
        [hit + 0.14, null],
      ],
    },
    fades: {
      strike: [
        [hit, 1],
        [hit + 0.14, 0, 'in'],
      ],
    },
    events: [[hit, 'hit']],
  }) satisfies Omit<Action, 'bones'>;

/** The light of a hit grows while it fades. */
export const hitFlashPoses = (hit: number): PoseKeyframe<'strike'>[] => [
  [hit - 0.03, 'jump', { strike: { grow: 0.6 } }],
  [hit + 0.03, 'out', { strike: { grow: 1.05 } }],
  [hit + 0.14, 'smooth', { strike: { grow: 1.2 } }],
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
