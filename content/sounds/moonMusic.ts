import { kick, later, line, rhythm, shaker, snare } from './notes';
import type { Tone } from './synth';

// Music of the choir that howls at the moon: three verses, each with more notes than the last, and two bars of dance
// before each. The player has to sing every note of the tune.

const BEAT = 0.25;
const BAR = 8 * BEAT;
const BREAK = 2;
const VERSE = 8;

const VERSES = [
  `A4 - - - C5 - - - | D5 - - - E5 - G5 - | E5 - - - D5 - - - | C5 - - - D5 - A4 -
   A4 - - - C5 - - - | D5 - - - E5 - G5 - | A5 - - - G5 - - - | E5 - D5 - A4 - - -`,
  `A4 - C5 - D5 - E5 - | G5 - E5 - D5 - C5 - | D5 - E5 - - G5 - E5 | D5 - C5 - A4 - - -
   A4 - C5 - D5 - E5 - | G5 - A5 - G5 - E5 - | D5 - - E5 - - C5 D5 | A4 - - - E5 - A5 -`,
  `A4 - C5 D5 E5 - D5 - | G5 - E5 - D5 E5 D5 - | C5 - D5 E5 G5 - E5 - | A5 - G5 - E5 D5 C5 -
   A4 - C5 D5 E5 - G5 - | A5 - G5 A5 G5 - E5 - | D5 - E5 G5 E5 - D5 - | C5 - D5 - E5 D5 A4 -`,
];

/** Second at which a verse begins. */
const startOf = (verse: number) => (BREAK + verse * (VERSE + BREAK)) * BAR;

const tuneOf = (verse: number): Tone[] =>
  later(startOf(verse), line(VERSES[verse], BEAT, { timbre: 'brass', volume: 0.5, ring: 1.1, attack: 0.004 }));

/** Start of each note of each verse, in seconds from the beginning of the music. */
export const BEATS: readonly (readonly number[])[] = VERSES.map((_, verse) => tuneOf(verse).map(({ at = 0 }) => at));

/** Two more bars after the last verse, in which its last note fades and the moon sets. */
const BARS = VERSES.length * (VERSE + BREAK) + 2;

const CHORDS = {
  Am: ['A2', 'A3', 'C4+E4'],
  F: ['F2', 'F3', 'C4+F4'],
  C: ['C3', 'C4', 'E4+G4'],
  G: ['G2', 'G3', 'D4+G4'],
};
type Chord = keyof typeof CHORDS;
/** Chords for two bars of dance and the eight bars of a verse. */
const VERSE_CHORDS: readonly Chord[] = ['Am', 'G', 'Am', 'F', 'C', 'G', 'Am', 'F', 'C', 'Am'];

const chords = Array.from({ length: BARS }, (_, bar) => CHORDS[VERSE_CHORDS[bar % VERSE_CHORDS.length]]);

export const moon: { tones: readonly Tone[]; length: number } = {
  length: BARS * BAR,
  tones: [
    ...VERSES.flatMap((_, verse) => tuneOf(verse)),
    ...line(
      chords.map(([low, high]) => `${low} ${high} ${low} ${high} ${low} ${high} ${low} ${high}`).join(' '),
      BEAT,
      {
        timbre: 'reed',
        volume: 0.3,
        ring: 0.9,
      },
    ),
    ...line(chords.map(([, , notes]) => `. . ${notes} . . . ${notes} .`).join(' '), BEAT, {
      timbre: 'pluck',
      volume: 0.12,
      ring: 1.2,
      pan: 0.4,
    }),
    ...rhythm('x.x.x.x.'.repeat(BARS), BEAT, { ...kick, volume: 0.6 }),
    ...rhythm('..x...x.'.repeat(BARS), BEAT, { ...snare, volume: 0.3 }),
    ...rhythm('.x.x.x.x'.repeat(BARS), BEAT, { ...shaker, volume: 0.16, pan: -0.4 }),
  ],
};
