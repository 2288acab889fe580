import { line, rhythm } from './notes';
import type { Tone } from './synth';

export interface Music {
  tones: readonly Tone[];
  /** Seconds until it begins anew. */
  length: number;
}

const kick: Tone = { length: 0.14, pitch: [150, 48], timbre: 'pure' };
const snare: Tone = { length: 0.11, pitch: [4200, 1500], timbre: 'noise' };
const shaker: Tone = { length: 0.05, pitch: 7000, timbre: 'noise' };

/** Eighth notes; every bar has eight of them. */
const piece = (beat: number, bars: number, ...parts: Tone[][]): Music => ({
  tones: parts.flat(),
  length: beat * bars * 8,
});

const WALK = 0.26;
const FIGHT = 0.2;

/** A sunny walk of the pack, and a brisk march for battles. */
export const MUSIC: Record<string, Music> = {
  bgm: piece(
    WALK,
    8,
    line(
      `E5 . G5 . A5 G5 E5 . | D5 . E5 . G5 - . . | C5 . E5 . G5 E5 D5 . | E5 - . D5 C5 - . .
       A4 . C5 . D5 C5 A4 . | C5 . D5 . E5 - G5 . | A5 . G5 . E5 D5 C5 D5 | C5 - - . . . . .`,
      WALK,
      { timbre: 'pluck', volume: 0.5, ring: 1.8 },
    ),
    line(
      `. . . . . . . . | . . . . . . B5 D6 | . . . . . . . . | . . . . . . E6 G5
       . . . . . . . . | . . . . . . D6 B5 | . . . . . . . . | . . . G5 C6 E6 G6 -`,
      WALK,
      { timbre: 'bell', volume: 0.16, ring: 3 },
    ),
    line(
      `. . E4+G4 . . . E4+G4 . | . . D4+G4 . . . D4+G4 . | . . C4+E4 . . . C4+E4 . | . . C4+F4 . . . C4+F4 .
       . . C4+E4 . . . C4+E4 . | . . C4+F4 . . . C4+F4 . | . . D4+G4 . . . D4+G4 . | . . E4+G4 . . . E4+G4 .`,
      WALK,
      { timbre: 'soft', volume: 0.2, ring: 1.2 },
    ),
    line(
      `C3 . . . G3 . . . | G2 . . . D3 . . . | A2 . . . E3 . . . | F2 . . . C3 . . .
       A2 . . . E3 . . . | F2 . . . C3 . . . | G2 . . . D3 . . . | C3 . . . G2 . . .`,
      WALK,
      { timbre: 'soft', volume: 0.55, ring: 3 },
    ),
    rhythm('x...o...'.repeat(8), WALK, { ...kick, volume: 0.5 }),
    rhythm('..o.x.o.'.repeat(8), WALK, { ...shaker, volume: 0.2 }),
  ),
  battle: piece(
    FIGHT,
    8,
    line(
      `A4 - . A4 C5 - D5 . | E5 - - D5 C5 . D5 . | F5 - . E5 D5 - C5 . | B4 - - . E4 . G#4 .
       A4 - . A4 C5 - D5 . | E5 - - G5 A5 - G5 . | F5 - E5 . D5 . B4 . | A4 - - - . . E5 G#5`,
      FIGHT,
      { timbre: 'brass', volume: 0.3, ring: 1.1, attack: 0.015 },
    ),
    line(
      `A2 A2 . A2 A2 . A2 G2 | C3 C3 . C3 C3 . C3 B2 | D3 D3 . D3 D3 . D3 D3 | E2 E2 . E2 E2 . E2 G#2
       A2 A2 . A2 A2 . A2 G2 | C3 C3 . C3 C3 . C3 C3 | D3 D3 . D3 E3 . E3 E3 | A2 A2 . A2 E2 . E2 G#2`,
      FIGHT,
      { timbre: 'reed', volume: 0.3, ring: 1.1 },
    ),
    line(
      `C4+E4 . . C4+E4 . . C4+E4 . | C4+G4 . . C4+G4 . . C4+G4 . | D4+F4 . . D4+F4 . . D4+F4 . | E4+G#4 . . E4+G#4 . . E4+G#4 .
       C4+E4 . . C4+E4 . . C4+E4 . | C4+G4 . . C4+G4 . . C4+G4 . | D4+F4 . . D4+F4 E4+G#4 . . . | C4+E4 . . C4+E4 E4+G#4 . . .`,
      FIGHT,
      { timbre: 'pluck', volume: 0.16, ring: 1.2 },
    ),
    rhythm('x..xx...'.repeat(8), FIGHT, { ...kick, volume: 0.7 }),
    rhythm(`${'....x...'.repeat(7)}....x.xx`, FIGHT, { ...snare, volume: 0.45 }),
    rhythm('x.o.x.o.'.repeat(8), FIGHT, { ...shaker, volume: 0.14 }),
  ),
};
