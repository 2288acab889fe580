import { delayTones, KICK, parseMelody, parseRhythm, SHAKER, SNARE } from './notes';
import type { Tone } from './synth';

// This file composes the music for the choir that howls at the moon. It has three verses, each with more notes than the
// last. Two bars of dance come before each verse. The player has to sing every note of the tune.

const BEAT_DURATION = 0.25;
const BAR_DURATION = 8 * BEAT_DURATION;
const BARS_PER_INTERLUDE = 2;
const BARS_PER_VERSE = 8;

const VERSE_SCORES = [
  `A4 - - - C5 - - - | D5 - - - E5 - G5 - | E5 - - - D5 - - - | C5 - - - D5 - A4 -
   A4 - - - C5 - - - | D5 - - - E5 - G5 - | A5 - - - G5 - - - | E5 - D5 - A4 - - -`,
  `A4 - C5 - D5 - E5 - | G5 - E5 - D5 - C5 - | D5 - E5 - - G5 - E5 | D5 - C5 - A4 - - -
   A4 - C5 - D5 - E5 - | G5 - A5 - G5 - E5 - | D5 - - E5 - - C5 D5 | A4 - - - E5 - A5 -`,
  `A4 - C5 D5 E5 - D5 - | G5 - E5 - D5 E5 D5 - | C5 - D5 E5 G5 - E5 - | A5 - G5 - E5 D5 C5 -
   A4 - C5 D5 E5 - G5 - | A5 - G5 A5 G5 - E5 - | D5 - E5 G5 E5 - D5 - | C5 - D5 - E5 D5 A4 -`,
];

/** Returns the second at which a verse begins. */
const verseStartTime = (verse: number) =>
  (BARS_PER_INTERLUDE + verse * (BARS_PER_VERSE + BARS_PER_INTERLUDE)) * BAR_DURATION;

const verseTune = (verse: number): Tone[] =>
  delayTones(
    verseStartTime(verse),
    parseMelody(VERSE_SCORES[verse], BEAT_DURATION, { timbre: 'brass', volume: 0.5, ring: 1.1, attack: 0.004 }),
  );

/** Start times of all notes, grouped by verse, in seconds from the beginning of the music. */
export const BEATS: readonly (readonly number[])[] = VERSE_SCORES.map((_, verse) =>
  verseTune(verse).map(({ at = 0 }) => at),
);

/** Number of bars. Two of them follow the last verse, so that its last note can fade while the moon sets. */
const BAR_COUNT = VERSE_SCORES.length * (BARS_PER_VERSE + BARS_PER_INTERLUDE) + 2;

const CHORD_NOTES = {
  Am: ['A2', 'A3', 'C4+E4'],
  F: ['F2', 'F3', 'C4+F4'],
  C: ['C3', 'C4', 'E4+G4'],
  G: ['G2', 'G3', 'D4+G4'],
};
type Chord = keyof typeof CHORD_NOTES;
/** Chords for two bars of dance and the eight bars of a verse. */
const VERSE_CHORDS: readonly Chord[] = ['Am', 'G', 'Am', 'F', 'C', 'G', 'Am', 'F', 'C', 'Am'];

const CHORD_PER_BAR = Array.from(
  { length: BAR_COUNT },
  (_, bar) => CHORD_NOTES[VERSE_CHORDS[bar % VERSE_CHORDS.length]],
);

export const moonMusic: { tones: readonly Tone[]; length: number } = {
  length: BAR_COUNT * BAR_DURATION,
  tones: [
    ...VERSE_SCORES.flatMap((_, verse) => verseTune(verse)),
    ...parseMelody(
      CHORD_PER_BAR.map(([low, high]) => `${low} ${high} ${low} ${high} ${low} ${high} ${low} ${high}`).join(' '),
      BEAT_DURATION,
      {
        timbre: 'reed',
        volume: 0.3,
        ring: 0.9,
      },
    ),
    ...parseMelody(CHORD_PER_BAR.map(([, , notes]) => `. . ${notes} . . . ${notes} .`).join(' '), BEAT_DURATION, {
      timbre: 'pluck',
      volume: 0.12,
      ring: 1.2,
      pan: 0.4,
    }),
    ...parseRhythm('x.x.x.x.'.repeat(BAR_COUNT), BEAT_DURATION, { ...KICK, volume: 0.6 }),
    ...parseRhythm('..x...x.'.repeat(BAR_COUNT), BEAT_DURATION, { ...SNARE, volume: 0.3 }),
    ...parseRhythm('.x.x.x.x'.repeat(BAR_COUNT), BEAT_DURATION, { ...SHAKER, volume: 0.16, pan: -0.4 }),
  ],
};
