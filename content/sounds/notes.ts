import type { Tone } from './synth';

const NOTE_NAMES = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B'];

/** Frequency of a note in hertz. "A4" is 440. */
export function frequencyOf(note: string): number {
  const noteIndex = NOTE_NAMES.indexOf(note.slice(0, -1));
  if (noteIndex < 0) throw new Error(`Unknown note "${note}"`);
  return 440 * 2 ** ((noteIndex - 9) / 12 + Number(note.at(-1)) - 4);
}

/**
 * Parses a melody with one word per beat: a note, several notes at once ("C4+E4"), "." for silence, or "-" to hold the
 * last note. `|` is ignored.
 */
export function parseMelody(
  score: string,
  beat: number,
  sound: Omit<Tone, 'at' | 'length' | 'pitch'> & { ring?: number },
): Tone[] {
  const { ring = 1, ...rest } = sound;
  const words = score.split(/[\s|]+/).filter(Boolean);
  return words.flatMap((word, i) => {
    if (word === '.' || word === '-') return [];
    let beats = 1;
    while (words[i + beats] === '-') beats++;
    return word
      .split('+')
      .map((note) => ({ ...rest, at: i * beat, length: beats * beat * ring, pitch: frequencyOf(note) }));
  });
}

export const KICK: Tone = { length: 0.14, pitch: [150, 48], timbre: 'pure' };
export const SNARE: Tone = { length: 0.11, pitch: [4200, 1500], timbre: 'noise' };
export const SHAKER: Tone = { length: 0.05, pitch: 7000, timbre: 'noise' };

/** Parses a rhythm with one character per beat: `x` is a loud stroke, `o` a soft one, anything else is silence. */
export const parseRhythm = (score: string, beat: number, { volume = 1, ...drum }: Tone): Tone[] =>
  [...score.replace(/[\s|]/g, '')].flatMap((character, i) =>
    character === 'x' || character === 'o'
      ? [{ ...drum, at: i * beat, volume: character === 'x' ? volume : volume / 2 }]
      : [],
  );

export const delayTones = (seconds: number, tones: readonly Tone[]): Tone[] =>
  tones.map((tone) => ({ ...tone, at: (tone.at ?? 0) + seconds }));
