import type { AudioConfig } from '#define/AudioConfig';
import { parseMelody } from './notes';
import type { Tone } from './synth';

// This file contains building blocks for sound effects.

export type SoundEffects = Readonly<Record<AudioConfig, readonly Tone[]>>;

/** Creates the tones of a tune. Each note fades while the next ones already sound. */
export const noteSequence = (notes: string, beat: number, timbre: Tone['timbre'] = 'bell', ring = 3) =>
  parseMelody(notes, beat, { timbre, ring });

export const thump = (volume = 1): Tone => ({ length: 0.16, pitch: [190, 55], timbre: 'pure', volume });
export const crack = (length: number, volume: number): Tone => ({
  length,
  pitch: [5200, 900],
  timbre: 'noise',
  volume,
});

/** A dog's bark: the pitch glides up and down again. */
export const bark = (pitch: number, at = 0): Tone[] => [
  { at, length: 0.07, pitch: [pitch * 0.7, pitch * 1.25], timbre: 'brass', attack: 0.01, sustained: true },
  { at: at + 0.06, length: 0.13, pitch: [pitch * 1.25, pitch * 0.55], timbre: 'brass' },
  { at, length: 0.12, pitch: [2600, 900], timbre: 'noise', volume: 0.5, attack: 0.01 },
];
