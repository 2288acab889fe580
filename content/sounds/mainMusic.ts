import { kick, later, line, rhythm, shaker } from './notes';
import type { Tone } from './synth';

// Music of the whole game, about a sunny walk: the tune, the tune with a second voice, a calm view, and the whole band;
// then a rest, a chase, and the way home with a musical box.

const BEAT = 0.25;
const BARS = 8;
const part = (number: number, tones: Tone[]) => later(number * BARS * 8 * BEAT, tones);

const TUNE = `
  E5 . G5 . A5 G5 E5 . | D5 . E5 . G5 - . . | C5 . E5 . G5 E5 D5 . | E5 - . D5 C5 - . .
  A4 . C5 . D5 C5 A4 . | C5 . D5 . E5 - G5 . | A5 . G5 . E5 D5 C5 D5 | C5 - - . . . . .`;
const SECOND = `
  C5 . E5 . F5 E5 C5 . | B4 . C5 . D5 - . . | A4 . C5 . E5 C5 B4 . | C5 - . A4 A4 - . .
  E4 . A4 . A4 A4 E4 . | A4 . A4 . C5 - E5 . | F5 . D5 . B4 B4 G4 B4 | G4 - - . E5 D5 C5 G4`;
const VIEW = `
  A4 - C5 - F5 - - E5 | E5 - D5 - C5 - G4 - | D5 - F5 - A5 - - G5 | E5 - C5 - A4 - - .
  A4 - C5 - F5 - G5 A5 | G5 - E5 - C5 - E5 - | D5 - F5 - E5 - D5 - | G5 - F5 - D5 - B4 .`;
const BELLS = `
  . . . . . . . . | . . . . . . B5 D6 | . . . . . . . . | . . . . . . E6 G5
  . . . . . . . . | . . . . . . D6 B5 | . . . . . . . . | . . . G5 C6 E6 G6 -`;
const FAR_BELLS = `
  . . . . . . . . | . . . . . . G5 C6 | . . . . . . . . | . . . . . . E6 C6
  . . . . . . . . | . . . . . . G5 E6 | . . . . . . . . | . . . . B5 D6 G6 -`;

const REST = `
  E5 - - - D5 - C5 - | A4 - - - C5 - - - | G4 - - - C5 - E5 - | D5 - - - - - - .
  F5 - - - E5 - D5 - | C5 - - - A4 - - - | B4 - - - D5 - F5 - | E5 - - - - - - .`;
const CHASE = `
  A4 C5 E5 A5 G5 E5 C5 E5 | F5 E5 D5 C5 A4 . A4 . | G4 C5 E5 G5 E5 C5 D5 E5 | D5 . B4 . G4 . B4 .
  A4 C5 E5 A5 B5 A5 G5 E5 | F5 . A5 . G5 F5 E5 D5 | C5 D5 E5 G5 A5 G5 E5 D5 | E5 . . . A5 . . .`;
const BEHIND = `
  . . E4 . . . A4 . | A4 . F4 . F4 . F4 . | . . G4 . . . G4 . | B4 . G4 . D4 . G4 .
  . . E4 . . . A4 . | C5 . F5 . E5 . C5 . | G4 . C5 . F5 . C5 . | C5 . . . E5 . . .`;

const FROLIC = `
  G4 . C5 . E5 . G5 E5 | A5 . E5 . C5 - . . | F5 . D5 . A4 . D5 F5 | A5 - G5 F5 C5 - . .
  G5 . E5 . C5 D5 E5 G5 | A5 . C5 . E5 - C5 . | F5 E5 F5 . A5 . F5 C5 | D5 . B4 . G4 - B4 .`;
const HOMEWARD = `
  E5 - G5 - C6 - G5 - | A5 - - F5 C5 - - . | G5 - E5 - C5 - E5 - | D5 - - B4 G4 - - .
  C5 - E5 - A5 - E5 - | F5 - - A5 C6 - - . | B5 - G5 - D5 - F5 - | E5 - - - C5 - - .`;

/** Notes of the accompaniment for each chord: two high notes that sound together, and two bass notes that alternate. */
const CHORDS = {
  C: ['E4+G4', 'C3', 'G2'],
  G: ['D4+G4', 'G2', 'D3'],
  Am: ['C4+E4', 'A2', 'E3'],
  F: ['C4+F4', 'F2', 'C3'],
  Dm: ['D4+F4', 'D3', 'A2'],
} as const;

function accompany(chords: string, volume = 1): Tone[] {
  const bars = chords.split(' ').map((name) => CHORDS[name as keyof typeof CHORDS]);
  const strum = bars.map(([notes]) => `. . ${notes} . . . ${notes} .`).join(' ');
  const bass = bars.map(([, low, high]) => `${low} . . . ${high} . . .`).join(' ');
  return [
    ...line(strum, BEAT, { timbre: 'soft', volume: 0.2 * volume, ring: 1.2, pan: 0.45 }),
    ...line(bass, BEAT, { timbre: 'soft', volume: 0.55 * volume, ring: 3 }),
  ];
}

const drums = (steps: string, sand: string): Tone[] => [
  ...rhythm(steps.repeat(BARS), BEAT, { ...kick, volume: 0.5 }),
  ...rhythm(sand.repeat(BARS), BEAT, { ...shaker, volume: 0.2, pan: -0.5 }),
];

const pluck = { timbre: 'pluck', volume: 0.5, ring: 1.8, pan: -0.15 } as const;
const flute = { timbre: 'soft', volume: 0.3, ring: 1.3, attack: 0.05, pan: 0.35 } as const;
const bells = { timbre: 'bell', volume: 0.16, ring: 3, pan: -0.6 } as const;
const calm = { ...flute, volume: 0.45, ring: 1.15, pan: -0.1 } as const;
const tuneChords = 'C G Am F Am F G C';
const restChords = 'Am F C G Dm Am G C';
const chaseChords = 'Am F C G Am F C Am';

export const walk: { tones: readonly Tone[]; length: number } = {
  length: 10 * BARS * 8 * BEAT,
  tones: [
    part(0, [...line(TUNE, BEAT, pluck), ...accompany(tuneChords), ...drums('x...o...', '..o...o.')]),
    part(1, [
      ...line(TUNE, BEAT, pluck),
      ...line(SECOND, BEAT, flute),
      ...accompany(tuneChords),
      ...drums('x...o...', '..o.x.o.'),
    ]),
    part(2, [
      ...line(VIEW, BEAT, { ...flute, volume: 0.5, ring: 1.1, pan: -0.1 }),
      ...line(FAR_BELLS, BEAT, bells),
      ...accompany('F C Dm Am F C Dm G', 0.8),
      ...drums('x.......', '....o...'),
    ]),
    part(3, [
      ...line(FROLIC, BEAT, pluck),
      ...line(FAR_BELLS, BEAT, bells),
      ...accompany('C Am Dm F C Am F G'),
      ...drums('x..xo...', 'o.o.x.oo'),
    ]),
    part(4, [...line(REST, BEAT, calm), ...line(FAR_BELLS, BEAT, bells), ...accompany(restChords, 0.7)]),
    part(5, [
      ...line(REST, BEAT, calm),
      ...line(BELLS, BEAT, { ...pluck, volume: 0.2 }),
      ...accompany(restChords, 0.8),
      ...drums('x.......', '....o...'),
    ]),
    part(6, [...line(CHASE, BEAT, pluck), ...accompany(chaseChords), ...drums('x.x.x.xo', 'o.x.o.x.')]),
    part(7, [
      ...line(CHASE, BEAT, pluck),
      ...line(BEHIND, BEAT, { ...flute, timbre: 'reed', volume: 0.2 }),
      ...accompany(chaseChords),
      ...drums('x.x.x.xx', 'o.x.o.xo'),
    ]),
    part(8, [
      ...line(VIEW, BEAT, { ...pluck, volume: 0.4 }),
      ...line(FAR_BELLS, BEAT, bells),
      ...accompany('F C Dm Am F C Dm G', 0.9),
      ...drums('x...o...', '..o...o.'),
    ]),
    part(9, [...line(HOMEWARD, BEAT, { ...bells, volume: 0.3, pan: 0 }), ...accompany('C F C G Am F G C', 0.6)]),
  ].flat(),
};
