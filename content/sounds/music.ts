import { moon } from './moon';
import { kick, line, rhythm, shaker, snare } from './notes';
import type { Tone } from './synth';
import { walk } from './walk';

export { BEATS } from './moon';

export interface Music {
  tones: readonly Tone[];
  /** Whole seconds until it begins anew. */
  length: number;
}

/** Eighth notes; every bar has eight of them. */
const piece = (beat: number, bars: number, ...parts: Tone[][]): Music => ({
  tones: parts.flat(),
  length: beat * bars * 8,
});

const FIGHT = 0.1875;

/** For the home screen, for the choir that howls at the moon, and a brisk march for battles. */
export const MUSIC: Record<string, Music> = {
  bgm: walk,
  moon,
  battle: piece(
    FIGHT,
    8,
    line(
      `A4 - . A4 C5 - D5 . | E5 - - D5 C5 . D5 . | F5 - . E5 D5 - C5 . | B4 - - . E4 . G#4 .
       A4 - . A4 C5 - D5 . | E5 - - G5 A5 - G5 . | F5 - E5 . D5 . B4 . | A4 - - - . . E5 G#5`,
      FIGHT,
      { timbre: 'brass', volume: 0.3, ring: 1.1, attack: 0.015, pan: -0.2 },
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
      { timbre: 'pluck', volume: 0.16, ring: 1.2, pan: 0.5 },
    ),
    rhythm('x..xx...'.repeat(8), FIGHT, { ...kick, volume: 0.7 }),
    rhythm(`${'....x...'.repeat(7)}....x.xx`, FIGHT, { ...snare, volume: 0.45 }),
    rhythm('x.o.x.o.'.repeat(8), FIGHT, { ...shaker, volume: 0.14, pan: -0.5 }),
  ),
};
