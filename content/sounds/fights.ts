import { AudioConfig as Sound } from '#define/AudioConfig';
import { crack, noteSequence, type SoundEffects, thump } from './soundElements';
import type { Tone } from './synth';

/** Hits, spells, and the start and end of fights. */
export const BATTLE_SOUNDS = {
  [Sound.Hit]: [thump(0.8), crack(0.09, 0.9)],
  [Sound.CriticalHit]: [thump(), crack(0.18, 1), { length: 0.3, pitch: [1400, 420], timbre: 'brass', volume: 0.35 }],
  [Sound.Growl]: [
    { length: 0.5, pitch: [62, 96], timbre: 'brass', attack: 0.12, sustained: true },
    ...[0, 0.07, 0.14, 0.21, 0.28, 0.35].map(
      (at): Tone => ({ at, length: 0.08, pitch: [240, 130], timbre: 'reed', volume: 0.5 }),
    ),
    { length: 0.5, pitch: [500, 1500], timbre: 'noise', volume: 0.25, attack: 0.2 },
  ],
  [Sound.Bite]: [
    thump(),
    ...[0, 0.03].map((at): Tone => ({ ...crack(0.07, 1), at })),
    { length: 0.12, pitch: [880, 300], timbre: 'pluck', volume: 0.9 },
    { at: 0.04, length: 0.4, pitch: [130, 45], timbre: 'brass', volume: 0.7 },
  ],
  [Sound.Slash]: [{ length: 0.16, pitch: [1200, 6500], timbre: 'noise', attack: 0.06 }],
  [Sound.Magic]: [
    ...noteSequence('E5 B5 E6', 0.03, 'bell', 5),
    { length: 0.2, pitch: [2600, 7000], timbre: 'noise', volume: 0.4, attack: 0.05 },
    thump(0.6),
  ],
  [Sound.Arrow]: [
    { length: 0.05, pitch: [7000, 2600], timbre: 'noise' },
    { at: 0.02, length: 0.2, pitch: [470, 400], timbre: 'pluck', volume: 0.7 },
    { ...thump(0.4), at: 0.02 },
  ],
  [Sound.Water]: [
    { length: 0.2, pitch: [2400, 500], timbre: 'noise', volume: 0.8, attack: 0.02 },
    ...[0, 0.05, 0.11].map(
      (at, i): Tone => ({ at, length: 0.07, pitch: [330 + 90 * i, 980 + 160 * i], timbre: 'pure' }),
    ),
  ],
  [Sound.Lightning]: [
    ...[0, 0.05, 0.08, 0.14].map((at): Tone => ({ ...crack(0.05, 1), at })),
    { length: 0.28, pitch: [120, 70], timbre: 'brass', volume: 0.8 },
  ],
  [Sound.Shoot]: [
    { length: 0.12, pitch: [900, 240], timbre: 'pluck', volume: 0.7 },
    { length: 0.1, pitch: [6000, 2000], timbre: 'noise', volume: 0.5 },
  ],
  [Sound.Cast]: [
    ...noteSequence('A4 E5 A5 C#6', 0.05, 'soft', 5),
    { length: 0.45, pitch: [800, 5000], timbre: 'noise', volume: 0.2, attack: 0.2 },
  ],
  [Sound.Heal]: noteSequence('F5 A5 C6 F6', 0.07, 'soft', 4),
  [Sound.Ember]: [
    { length: 0.08, pitch: [2400, 700], timbre: 'noise' },
    { length: 0.1, pitch: [260, 120], timbre: 'pure', volume: 0.8 },
  ],
  [Sound.Fall]: [
    { length: 0.42, pitch: [620, 110], timbre: 'reed', volume: 0.7 },
    { ...thump(), at: 0.36 },
  ],
  [Sound.Battle_Start]: [...noteSequence('G3+D4 . G3+D4 G4+D5 - -', 0.11, 'brass', 1.3), { ...thump(), at: 0.33 }],
  [Sound.Gong]: [
    thump(0.6),
    ...[147, 219, 331, 472].map(
      (pitch, i): Tone => ({ length: 1.4 - 0.25 * i, pitch, timbre: 'reed', volume: 0.8 ** i }),
    ),
  ],
  [Sound.Dream]: noteSequence('C5 D5 E5 G5 A5 C6 D6 E6 G6', 0.06, 'soft', 9),
  [Sound.Battle_Win]: [
    ...noteSequence('C5 C5 C5 E5 . D5 E5 G5+C6 - - -', 0.11, 'brass', 1.2),
    ...noteSequence('. . . . . . . C4+E4 - - -', 0.11, 'reed', 1.2),
  ],
  [Sound.Battle_Fail]: noteSequence('E4 - D#4 - D4 - C#4 - - -', 0.12, 'reed', 1.1),
} satisfies Partial<SoundEffects>;
