/*
 * Describes the game's sounds as data: which tones make up each sound, and how loud the sounds are
 * compared with each other. Both tables use the members of `AudioConfig` as keys. Simple sounds
 * list their tones directly, while tunes, barks and knocks come from helpers whose results are
 * mixed into the same lists. The volume of a whole sound is kept apart from the `volume` of a
 * single tone, which balances the tones within one sound. A new member of `AudioConfig` needs an
 * entry in `SOUND_VOLUMES`, or the code does not compile.
 */
import { AudioConfig as Sound } from '#define/AudioConfig';
import { BATTLE_SOUNDS } from './fights';
import { GIFT_SOUNDS } from './gifts';
import { frequencyOf, parseMelody } from './notes';
import { bark, crack, noteSequence, type SoundEffects, thump } from './soundElements';
import type { Tone } from './synth';

/**
 * Tones of one list may overlap; `at` is the start in seconds. In `Howl` the second tone starts at
 * 0.18, while the first lasts until 0.2, and both meet at pitch 520, so the howl has no gap. Each
 * half of `Squeak` lasts 0.09 + 0.08 = 0.17, which leaves 0.03 of silence before the second at
 * 0.2. The knocks of `Weigh` slow down, with gaps growing from 0.08 to 0.16. Where a helper's tone
 * is spread, `at` or `length` has to follow the spread to take effect. Likewise, the battle and
 * gift sounds come last and would replace an entry above with the same key.
 */
export const SOUND_EFFECTS: SoundEffects = {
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
  [Sound.Refuse]: noteSequence('E3 . C3', 0.06, 'reed', 2),
  [Sound.Sneeze]: [
    { length: 0.26, pitch: [3400, 700], timbre: 'noise', volume: 0.8 },
    { length: 0.14, pitch: [1180, 460], timbre: 'soft' },
  ],
  [Sound.Coin]: noteSequence('B5 E6', 0.07, 'bell', 4),
  [Sound.Reward]: noteSequence('C5 E5 G5 C6', 0.08),
  [Sound.Rare]: [
    ...noteSequence('G4 C5 E5 G5 C6 E6', 0.07),
    { at: 0.1, length: 0.9, pitch: [3000, 7000], timbre: 'noise', volume: 0.12, attack: 0.5 },
  ],
  [Sound.LevelUp]: noteSequence('C5 C5 G5 . C6 -', 0.08, 'pluck', 3),
  [Sound.StarUp]: noteSequence('E5 G5 B5 E6 G6', 0.07),
  [Sound.Equip]: [
    crack(0.05, 0.6),
    { length: 0.24, pitch: frequencyOf('A5'), timbre: 'bell' },
    { length: 0.2, pitch: frequencyOf('D6'), timbre: 'bell', volume: 0.5 },
  ],
  [Sound.Unlock]: [crack(0.04, 0.7), ...noteSequence('G4 . D5 G5', 0.07, 'pluck')],
  [Sound.Weigh]: [
    ...[0, 0.08, 0.17, 0.27, 0.38, 0.51, 0.67].map((at) => ({ ...crack(0.03, 0.5), at })),
    { length: 0.7, pitch: [240, 520], timbre: 'soft', volume: 0.5, attack: 0.1 },
    ...parseMelody('. . . . . . . . E6', 0.1, { timbre: 'bell', ring: 4 }),
  ],
  [Sound.Message]: noteSequence('E6 G6', 0.09, 'soft', 2),
  [Sound.Purchase]: [
    crack(0.04, 0.8),
    ...noteSequence('. B5+E6 B5+E6', 0.07, 'bell', 3),
    { at: 0.2, length: 0.16, pitch: [6500, 4000], timbre: 'noise', volume: 0.3 },
  ],
  [Sound.SignIn]: [{ ...thump(), length: 0.1 }, crack(0.05, 0.7), ...noteSequence('. . . G5 D6', 0.05, 'pluck')],
  [Sound.Squeak]: [0, 0.2].flatMap((at): Tone[] => [
    { at, length: 0.09, pitch: [980, 1760], timbre: 'reed', attack: 0.01, sustained: true },
    { at: at + 0.09, length: 0.08, pitch: [1500, 1100], timbre: 'reed', volume: 0.6 },
  ]),
  [Sound.Burner]: [
    { length: 1, pitch: [500, 2600], timbre: 'noise', attack: 0.12, sustained: true },
    { length: 0.9, pitch: [65, 150], timbre: 'brass', volume: 0.6, attack: 0.2 },
  ],
  [Sound.Ignite]: [
    { length: 0.5, pitch: [400, 3600], timbre: 'noise', volume: 0.7, attack: 0.16 },
    { at: 0.12, length: 0.34, pitch: [110, 330], timbre: 'pure', attack: 0.08 },
    ...bark(620, 0.46),
    ...bark(760, 0.64),
  ],

  [Sound.Bark]: bark(420),
  [Sound.SmallBark]: bark(680),
  [Sound.BigBark]: bark(250),
  [Sound.Howl]: [
    { length: 0.2, pitch: [300, 520], timbre: 'soft', attack: 0.02, sustained: true },
    { at: 0.18, length: 0.4, pitch: [520, 470], timbre: 'soft', attack: 0.01 },
  ],
  [Sound.HappyBark]: [...bark(560), ...bark(700, 0.2)],
  ...BATTLE_SOUNDS,
  ...GIFT_SOUNDS,
};

/**
 * Volumes relative to each other. Results of the player's own actions are loud; taps and messages from others are
 * quiet.
 */
export const SOUND_VOLUMES: Readonly<Record<Sound, number>> = {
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
  [Sound.Purchase]: 0.9,
  [Sound.SignIn]: 0.9,
  [Sound.Squeak]: 0.7,
  [Sound.Burner]: 0.8,
  [Sound.Ignite]: 0.8,
  [Sound.Sneeze]: 0.8,
  [Sound.Hit]: 1,
  [Sound.CriticalHit]: 1,
  [Sound.Growl]: 0.9,
  [Sound.Bite]: 1,
  [Sound.Slash]: 0.5,
  [Sound.Magic]: 0.6,
  [Sound.Arrow]: 0.7,
  [Sound.Water]: 0.6,
  [Sound.Lightning]: 0.8,
  [Sound.Shoot]: 0.5,
  [Sound.Ember]: 0.7,
  [Sound.Cast]: 0.45,
  [Sound.Heal]: 0.45,
  [Sound.Fall]: 0.4,
  [Sound.Battle_Start]: 0.8,
  [Sound.Gong]: 0.8,
  [Sound.Dream]: 0.7,
  [Sound.Battle_Win]: 1,
  [Sound.Battle_Fail]: 0.8,
  [Sound.Bark]: 0.7,
  [Sound.SmallBark]: 0.7,
  [Sound.HappyBark]: 0.7,
  [Sound.BigBark]: 0.9,
  [Sound.Howl]: 0.6,
  [Sound.GiftKiss]: 0.6,
  [Sound.GiftFlowers]: 0.6,
  [Sound.GiftFireworks]: 0.6,
  [Sound.GiftCar]: 0.6,
  [Sound.GiftRocket]: 0.6,
};
