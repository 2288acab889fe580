import { AudioConfig as Sound } from '#define/AudioConfig';
import { hertz, line } from './notes';
import type { Tone } from './synth';

type Effects = Readonly<Record<Sound, readonly Tone[]>>;

/** Notes one after the other, each ringing over the next. */
const run = (notes: string, beat: number, timbre: Tone['timbre'] = 'bell', ring = 3) =>
  line(notes, beat, { timbre, ring });

const thump = (volume = 1): Tone => ({ length: 0.16, pitch: [190, 55], timbre: 'pure', volume });
const crack = (length: number, volume: number): Tone => ({ length, pitch: [5200, 900], timbre: 'noise', volume });

/** A dog's word: the throat glides up and down again. */
const bark = (pitch: number, at = 0): Tone[] => [
  { at, length: 0.07, pitch: [pitch * 0.7, pitch * 1.25], timbre: 'brass', attack: 0.01, sustained: true },
  { at: at + 0.06, length: 0.13, pitch: [pitch * 1.25, pitch * 0.55], timbre: 'brass' },
  { at, length: 0.12, pitch: [2600, 900], timbre: 'noise', volume: 0.5, attack: 0.01 },
];

const BANGS = [0.65, 1, 1.35];

/** What viewers of a stream send, in time with its effects. */
const GIFTS = {
  [Sound.GiftKiss]: [
    { at: 0.5, length: 0.6, pitch: [600, 2600], timbre: 'noise', volume: 0.5, attack: 0.3 },
    { at: 0.5, length: 0.6, pitch: [220, 760], timbre: 'soft', attack: 0.1, sustained: true },
    { at: 1.12, length: 0.08, pitch: [700, 1500], timbre: 'soft' },
  ],
  [Sound.GiftFlowers]: [...run('. . . C5 E5 G5 C6', 0.08, 'pluck'), ...bark(560, 0.95), ...bark(700, 1.15)],
  [Sound.GiftFireworks]: BANGS.flatMap((at) => [
    { at: at - 0.45, length: 0.45, pitch: [700, 2300], timbre: 'pure', volume: 0.25, attack: 0.1 } as const,
    { ...thump(), at },
    { at, length: 0.6, pitch: [4200, 1200], timbre: 'noise', volume: 0.7 } as const,
  ]),
  [Sound.GiftCar]: [
    { length: 0.5, pitch: [150, 90], timbre: 'brass', attack: 0.2 },
    { at: 0.38, length: 0.3, pitch: [2600, 2100], timbre: 'noise', volume: 0.5 },
    ...run('. . . . . . . . F4+A4 . F4+A4', 0.12, 'reed', 1),
    { at: 1.5, length: 0.75, pitch: [80, 300], timbre: 'brass', attack: 0.3 },
  ],
  [Sound.GiftRocket]: [
    { at: 0.4, length: 0.9, pitch: [260, 520], timbre: 'noise', volume: 0.6, attack: 0.5 },
    { at: 1.3, length: 1, pitch: [500, 3600], timbre: 'noise', attack: 0.15 },
    { at: 1.3, length: 0.9, pitch: [70, 240], timbre: 'pure', attack: 0.1 },
  ],
} satisfies Partial<Effects>;

export const EFFECTS: Effects = {
  [Sound.Tap]: [
    { length: 0.07, pitch: [760, 520], timbre: 'soft' },
    { length: 0.02, pitch: 5000, timbre: 'noise', volume: 0.25 },
  ],
  [Sound.Tab]: [{ length: 0.09, pitch: [520, 780], timbre: 'soft' }],
  [Sound.Open]: [
    { length: 0.16, pitch: [320, 760], timbre: 'soft', attack: 0.03 },
    { at: 0.09, length: 0.14, pitch: 988, timbre: 'soft', volume: 0.5 },
  ],
  [Sound.Close]: [{ length: 0.15, pitch: [700, 300], timbre: 'soft', attack: 0.02 }],
  [Sound.Refuse]: run('E3 . C3', 0.06, 'reed', 2),
  [Sound.Sneeze]: [
    { length: 0.26, pitch: [3400, 700], timbre: 'noise', volume: 0.8 },
    { length: 0.14, pitch: [1180, 460], timbre: 'soft' },
  ],
  [Sound.Coin]: run('B5 E6', 0.07, 'bell', 4),
  [Sound.Reward]: run('C5 E5 G5 C6', 0.08),
  [Sound.Rare]: [
    ...run('G4 C5 E5 G5 C6 E6', 0.07),
    { at: 0.1, length: 0.9, pitch: [3000, 7000], timbre: 'noise', volume: 0.12, attack: 0.5 },
  ],
  [Sound.LevelUp]: run('C5 C5 G5 . C6 -', 0.08, 'pluck', 3),
  [Sound.StarUp]: run('E5 G5 B5 E6 G6', 0.07),
  [Sound.Equip]: [
    crack(0.05, 0.6),
    { length: 0.24, pitch: hertz('A5'), timbre: 'bell' },
    { length: 0.2, pitch: hertz('D6'), timbre: 'bell', volume: 0.5 },
  ],
  [Sound.Unlock]: [crack(0.04, 0.7), ...run('G4 . D5 G5', 0.07, 'pluck')],
  [Sound.Weigh]: [
    ...[0, 0.08, 0.17, 0.27, 0.38, 0.51, 0.67].map((at) => ({ ...crack(0.03, 0.5), at })),
    { length: 0.7, pitch: [240, 520], timbre: 'soft', volume: 0.5, attack: 0.1 },
    ...line('. . . . . . . . E6', 0.1, { timbre: 'bell', ring: 4 }),
  ],
  [Sound.Message]: run('E6 G6', 0.09, 'soft', 2),

  [Sound.Hit]: [thump(0.8), crack(0.09, 0.9)],
  [Sound.HeavyBlow]: [thump(), crack(0.18, 1), { length: 0.3, pitch: [1400, 420], timbre: 'brass', volume: 0.35 }],
  [Sound.Slash]: [{ length: 0.16, pitch: [1200, 6500], timbre: 'noise', attack: 0.06 }],
  [Sound.Shoot]: [
    { length: 0.12, pitch: [900, 240], timbre: 'pluck', volume: 0.7 },
    { length: 0.1, pitch: [6000, 2000], timbre: 'noise', volume: 0.5 },
  ],
  [Sound.Cast]: [
    ...run('A4 E5 A5 C#6', 0.05, 'soft', 5),
    { length: 0.45, pitch: [800, 5000], timbre: 'noise', volume: 0.2, attack: 0.2 },
  ],
  [Sound.Heal]: run('F5 A5 C6 F6', 0.07, 'soft', 4),
  [Sound.Ember]: [
    { length: 0.08, pitch: [2400, 700], timbre: 'noise' },
    { length: 0.1, pitch: [260, 120], timbre: 'pure', volume: 0.8 },
  ],
  [Sound.Ignite]: [
    { length: 0.5, pitch: [400, 3600], timbre: 'noise', volume: 0.7, attack: 0.16 },
    { at: 0.12, length: 0.34, pitch: [110, 330], timbre: 'pure', attack: 0.08 },
    ...bark(620, 0.46),
    ...bark(760, 0.64),
  ],
  [Sound.Fall]: [
    { length: 0.42, pitch: [620, 110], timbre: 'reed', volume: 0.7 },
    { ...thump(), at: 0.36 },
  ],
  [Sound.Battle_Start]: [...run('G3+D4 . G3+D4 G4+D5 - -', 0.11, 'brass', 1.3), { ...thump(), at: 0.33 }],
  [Sound.Battle_Win]: [
    ...run('C5 C5 C5 E5 . D5 E5 G5+C6 - - -', 0.11, 'brass', 1.2),
    ...run('. . . . . . . C4+E4 - - -', 0.11, 'reed', 1.2),
  ],
  [Sound.Battle_Fail]: run('E4 - D#4 - D4 - C#4 - - -', 0.12, 'reed', 1.1),

  [Sound.Bark]: bark(420),
  [Sound.SmallBark]: bark(680),
  [Sound.Alarm]: bark(250),
  [Sound.Howl]: [
    { length: 0.2, pitch: [300, 520], timbre: 'soft', attack: 0.02, sustained: true },
    { at: 0.18, length: 0.4, pitch: [520, 470], timbre: 'soft', attack: 0.01 },
  ],
  [Sound.HappyBark]: [...bark(560), ...bark(700, 0.2)],
  ...GIFTS,
};

/**
 * How loud they are beside one another: what the player has done and won carries; what comes with every tap, or from others,
 * hardly shows.
 */
export const VOLUMES: Readonly<Record<Sound, number>> = {
  [Sound.Tap]: 0.35,
  [Sound.Tab]: 0.35,
  [Sound.Open]: 0.35,
  [Sound.Close]: 0.35,
  [Sound.Refuse]: 0.6,
  [Sound.Unlock]: 1,
  [Sound.Message]: 0.6,
  [Sound.Coin]: 0.6,
  [Sound.Reward]: 1,
  [Sound.Rare]: 1,
  [Sound.LevelUp]: 0.9,
  [Sound.StarUp]: 1,
  [Sound.Equip]: 0.9,
  [Sound.Weigh]: 0.7,
  [Sound.Ignite]: 0.8,
  [Sound.Sneeze]: 0.8,
  [Sound.Hit]: 1,
  [Sound.HeavyBlow]: 1,
  [Sound.Slash]: 0.5,
  [Sound.Shoot]: 0.5,
  [Sound.Ember]: 0.7,
  [Sound.Cast]: 0.45,
  [Sound.Heal]: 0.45,
  [Sound.Fall]: 0.5,
  [Sound.Battle_Start]: 0.8,
  [Sound.Battle_Win]: 1,
  [Sound.Battle_Fail]: 0.8,
  [Sound.Bark]: 0.7,
  [Sound.SmallBark]: 0.7,
  [Sound.HappyBark]: 0.7,
  [Sound.Alarm]: 0.9,
  [Sound.Howl]: 0.6,
  [Sound.GiftKiss]: 0.6,
  [Sound.GiftFlowers]: 0.6,
  [Sound.GiftFireworks]: 0.6,
  [Sound.GiftCar]: 0.6,
  [Sound.GiftRocket]: 0.6,
};
