/*
 * Builds one long list of tones from text scores when the module loads. Each score is parsed as if
 * it began at zero, then createPart moves the finished part to its place in the piece. Tune,
 * accompaniment and drums stay together only because they all use the same beat and fill the same
 * 64 beats. A shorter score leaves silence at the end of its part, and a longer one runs into the
 * next part.
 */
import { delayTones, KICK, parseMelody, parseRhythm, SHAKER } from './notes';
import type { Tone } from './synth';

// This file composes the main music of the game. Its parts are: the tune, the tune with a second voice, a calm part,
// the whole band, a rest, a chase, and the way home with a musical box.

const BEAT_DURATION = 0.25;
/**
 * Eight bars of eight beats take 8 * 8 * 0.25 = 16 seconds. The drum patterns are repeated this
 * many times too, so scores and chord lists must change along with it.
 */
const BARS_PER_PART = 8;
/**
 * Parts count from 0, so part 3 starts at 3 * 16 = 48 seconds.
 */
const createPart = (partIndex: number, tones: Tone[]) =>
  delayTones(partIndex * BARS_PER_PART * 8 * BEAT_DURATION, tones);

const MAIN_TUNE = `
  E5 . G5 . A5 G5 E5 . | D5 . E5 . G5 - . . | C5 . E5 . G5 E5 D5 . | E5 - . D5 C5 - . .
  A4 . C5 . D5 C5 A4 . | C5 . D5 . E5 - G5 . | A5 . G5 . E5 D5 C5 D5 | C5 - - . . . . .`;
/**
 * Follows the rhythm of MAIN_TUNE beat for beat at a lower pitch. Only the last bar differs, where
 * it fills the silence of the tune with a run into the next part.
 */
const SECOND_VOICE = `
  C5 . E5 . F5 E5 C5 . | B4 . C5 . D5 - . . | A4 . C5 . E5 C5 B4 . | C5 - . A4 A4 - . .
  E4 . A4 . A4 A4 E4 . | A4 . A4 . C5 - E5 . | F5 . D5 . B4 B4 G4 B4 | G4 - - . E5 D5 C5 G4`;
const CALM_TUNE = `
  A4 - C5 - F5 - - E5 | E5 - D5 - C5 - G4 - | D5 - F5 - A5 - - G5 | E5 - C5 - A4 - - .
  A4 - C5 - F5 - G5 A5 | G5 - E5 - C5 - E5 - | D5 - F5 - E5 - D5 - | G5 - F5 - D5 - B4 .`;
/**
 * Sounds only at the end of every second bar, while RESTING_TUNE holds a long note.
 */
const BELL_NOTES = `
  . . . . . . . . | . . . . . . B5 D6 | . . . . . . . . | . . . . . . E6 G5
  . . . . . . . . | . . . . . . D6 B5 | . . . . . . . . | . . . G5 C6 E6 G6 -`;
const DISTANT_BELL_NOTES = `
  . . . . . . . . | . . . . . . G5 C6 | . . . . . . . . | . . . . . . E6 C6
  . . . . . . . . | . . . . . . G5 E6 | . . . . . . . . | . . . . B5 D6 G6 -`;

/**
 * Long notes come from the dashes: the last E5 lasts 7 beats, or 1.75 seconds, which a ring of
 * 1.15 stretches to about 2.01.
 */
const RESTING_TUNE = `
  E5 - - - D5 - C5 - | A4 - - - C5 - - - | G4 - - - C5 - E5 - | D5 - - - - - - .
  F5 - - - E5 - D5 - | C5 - - - A4 - - - | B4 - - - D5 - F5 - | E5 - - - - - - .`;
/**
 * The beat is as long as in the other parts. The tune feels faster because nearly every beat has a
 * new note.
 */
const CHASE_TUNE = `
  A4 C5 E5 A5 G5 E5 C5 E5 | F5 E5 D5 C5 A4 . A4 . | G4 C5 E5 G5 E5 C5 D5 E5 | D5 . B4 . G4 . B4 .
  A4 C5 E5 A5 B5 A5 G5 E5 | F5 . A5 . G5 F5 E5 D5 | C5 D5 E5 G5 A5 G5 E5 D5 | E5 . . . A5 . . .`;
const CHASE_SECOND_VOICE = `
  . . E4 . . . A4 . | A4 . F4 . F4 . F4 . | . . G4 . . . G4 . | B4 . G4 . D4 . G4 .
  . . E4 . . . A4 . | C5 . F5 . E5 . C5 . | G4 . C5 . F5 . C5 . | C5 . . . E5 . . .`;

const PLAYFUL_TUNE = `
  G4 . C5 . E5 . G5 E5 | A5 . E5 . C5 - . . | F5 . D5 . A4 . D5 F5 | A5 - G5 F5 C5 - . .
  G5 . E5 . C5 D5 E5 G5 | A5 . C5 . E5 - C5 . | F5 E5 F5 . A5 . F5 C5 | D5 . B4 . G4 - B4 .`;
/**
 * The last C5 starts at 159 seconds and rings for 2.25, so mixTones carries its final 1.25 seconds
 * over to the beginning of the loop.
 */
const HOMEWARD_TUNE = `
  E5 - G5 - C6 - G5 - | A5 - - F5 C5 - - . | G5 - E5 - C5 - E5 - | D5 - - B4 G4 - - .
  C5 - E5 - A5 - E5 - | F5 - - A5 C6 - - . | B5 - G5 - D5 - F5 - | E5 - - - C5 - - .`;

/** Notes of the accompaniment for each chord: two high notes that sound together, and two bass notes that alternate. */
const CHORD_NOTES = {
  C: ['E4+G4', 'C3', 'G2'],
  G: ['D4+G4', 'G2', 'D3'],
  Am: ['C4+E4', 'A2', 'E3'],
  F: ['C4+F4', 'F2', 'C3'],
  Dm: ['D4+F4', 'D3', 'A2'],
} as const;

/**
 * Expects one chord name per bar, separated by single spaces. An unknown or empty name finds no
 * notes and throws while the module loads.
 */
function createAccompaniment(chords: string, volume = 1): Tone[] {
  const bars = chords.split(' ').map((name) => CHORD_NOTES[name as keyof typeof CHORD_NOTES]);
  // The high notes sound on beats 3 and 7, between the bass notes on beats 1 and 5.
  const highNotes = bars.map(([notes]) => `. . ${notes} . . . ${notes} .`).join(' ');
  const bassNotes = bars.map(([, low, high]) => `${low} . . . ${high} . . .`).join(' ');
  // The volume scales both voices alike, so their balance stays the same in quieter parts.
  return [
    ...parseMelody(highNotes, BEAT_DURATION, { timbre: 'soft', volume: 0.2 * volume, ring: 1.2, pan: 0.45 }),
    ...parseMelody(bassNotes, BEAT_DURATION, { timbre: 'soft', volume: 0.55 * volume, ring: 3 }),
  ];
}

/**
 * Each pattern describes one bar and needs exactly eight characters, or its repeats drift away
 * from the tune. With "x...o...", the kick has volume 0.5 on beat 1 and 0.25 on beat 5.
 */
const createDrums = (drumPattern: string, shakerPattern: string): Tone[] => [
  ...parseRhythm(drumPattern.repeat(BARS_PER_PART), BEAT_DURATION, { ...KICK, volume: 0.5 }),
  ...parseRhythm(shakerPattern.repeat(BARS_PER_PART), BEAT_DURATION, { ...SHAKER, volume: 0.2, pan: -0.5 }),
];

/**
 * The MP3 encoder averages both channels, so pan ends up lowering a sound's level instead of
 * moving it to one side.
 */
const PLUCK_SOUND = { timbre: 'pluck', volume: 0.5, ring: 1.8, pan: -0.15 } as const;
const FLUTE_SOUND = { timbre: 'soft', volume: 0.3, ring: 1.3, attack: 0.05, pan: 0.35 } as const;
const BELL_SOUND = { timbre: 'bell', volume: 0.16, ring: 3, pan: -0.6 } as const;
const CALM_FLUTE_SOUND = { ...FLUTE_SOUND, volume: 0.45, ring: 1.15, pan: -0.1 } as const;
const TUNE_CHORDS = 'C G Am F Am F G C';
const RESTING_CHORDS = 'Am F C G Dm Am G C';
const CHASE_CHORDS = 'Am F C G Am F C Am';

/**
 * Ten parts of 16 seconds give 160. The factor 10 must match the number of parts, because tones
 * beyond the length are mixed into the beginning.
 */
export const mainMusic: { tones: readonly Tone[]; length: number } = {
  length: 10 * BARS_PER_PART * 8 * BEAT_DURATION,
  tones: [
    createPart(0, [
      ...parseMelody(MAIN_TUNE, BEAT_DURATION, PLUCK_SOUND),
      ...createAccompaniment(TUNE_CHORDS),
      ...createDrums('x...o...', '..o...o.'),
    ]),
    createPart(1, [
      ...parseMelody(MAIN_TUNE, BEAT_DURATION, PLUCK_SOUND),
      ...parseMelody(SECOND_VOICE, BEAT_DURATION, FLUTE_SOUND),
      ...createAccompaniment(TUNE_CHORDS),
      ...createDrums('x...o...', '..o.x.o.'),
    ]),
    createPart(2, [
      ...parseMelody(CALM_TUNE, BEAT_DURATION, { ...FLUTE_SOUND, volume: 0.5, ring: 1.1, pan: -0.1 }),
      ...parseMelody(DISTANT_BELL_NOTES, BEAT_DURATION, BELL_SOUND),
      ...createAccompaniment('F C Dm Am F C Dm G', 0.8),
      ...createDrums('x.......', '....o...'),
    ]),
    createPart(3, [
      ...parseMelody(PLAYFUL_TUNE, BEAT_DURATION, PLUCK_SOUND),
      ...parseMelody(DISTANT_BELL_NOTES, BEAT_DURATION, BELL_SOUND),
      ...createAccompaniment('C Am Dm F C Am F G'),
      ...createDrums('x..xo...', 'o.o.x.oo'),
    ]),
    createPart(4, [
      ...parseMelody(RESTING_TUNE, BEAT_DURATION, CALM_FLUTE_SOUND),
      ...parseMelody(DISTANT_BELL_NOTES, BEAT_DURATION, BELL_SOUND),
      ...createAccompaniment(RESTING_CHORDS, 0.7),
    ]),
    createPart(5, [
      ...parseMelody(RESTING_TUNE, BEAT_DURATION, CALM_FLUTE_SOUND),
      ...parseMelody(BELL_NOTES, BEAT_DURATION, { ...PLUCK_SOUND, volume: 0.2 }),
      ...createAccompaniment(RESTING_CHORDS, 0.8),
      ...createDrums('x.......', '....o...'),
    ]),
    createPart(6, [
      ...parseMelody(CHASE_TUNE, BEAT_DURATION, PLUCK_SOUND),
      ...createAccompaniment(CHASE_CHORDS),
      ...createDrums('x.x.x.xo', 'o.x.o.x.'),
    ]),
    createPart(7, [
      ...parseMelody(CHASE_TUNE, BEAT_DURATION, PLUCK_SOUND),
      ...parseMelody(CHASE_SECOND_VOICE, BEAT_DURATION, { ...FLUTE_SOUND, timbre: 'reed', volume: 0.2 }),
      ...createAccompaniment(CHASE_CHORDS),
      ...createDrums('x.x.x.xx', 'o.x.o.xo'),
    ]),
    createPart(8, [
      ...parseMelody(CALM_TUNE, BEAT_DURATION, { ...PLUCK_SOUND, volume: 0.4 }),
      ...parseMelody(DISTANT_BELL_NOTES, BEAT_DURATION, BELL_SOUND),
      ...createAccompaniment('F C Dm Am F C Dm G', 0.9),
      ...createDrums('x...o...', '..o...o.'),
    ]),
    createPart(9, [
      ...parseMelody(HOMEWARD_TUNE, BEAT_DURATION, { ...BELL_SOUND, volume: 0.3, pan: 0 }),
      ...createAccompaniment('C F C G Am F G C', 0.6),
    ]),
  ].flat(),
};
