import { RandomStream } from '../RandomStream';

/**
 * Part of the tune. `flight` is the time in seconds for which its notes fly. `beats` are the times at which the notes
 * have to be sung, in seconds since the start of the tune.
 */
export type TunePart = readonly [flight: number, beats: readonly number[]];

/** How well the player has sung a note. */
export type Verdict = 'perfect' | 'good' | 'miss';

export const POINTS: Readonly<Record<Verdict, number>> = { perfect: 300, good: 100, miss: 0 };
/** Maximum seconds between the beat and the sung note for the verdict "perfect". */
const PERFECT_TOLERANCE = 0.06;
/** Maximum seconds between the beat and the sung note for the verdict "good". */
const GOOD_TOLERANCE = 0.13;
/**
 * Number of notes that have to be hit in a row to get a tenth more points for further hits. Each further streak of this
 * length adds another tenth.
 */
const BONUS_STREAK = 10;

/** The two voices: a bark and a howl. */
export type Voice = 1 | 2;

export interface Note {
  readonly voice: Voice;
  readonly beat: number;
  readonly flightTime: number;
  verdict?: Verdict;
}

/**
 * Game in which notes have to be sung on the beat. All times are in seconds since the start of the tune, as the player
 * hears it.
 */
export class Rhythm {
  grade = 0;
  combo = 0;
  readonly notes: readonly Note[];
  /** Index of the first note that hasn't been judged. */
  private nextIndex = 0;

  constructor(seed: string, tuneParts: readonly TunePart[]) {
    const random = new RandomStream(seed);
    this.notes = tuneParts.flatMap(([flightTime, beats]) =>
      beats.map((beat): Note => ({ beat, flightTime, voice: random.nextBoolean(1 / 2) ? 1 : 2 })),
    );
  }

  get isOver(): boolean {
    return this.nextIndex === this.notes.length;
  }

  /** Judges the next note and returns it; undefined if its beat isn't near yet. */
  singNote(voice: Voice, now: number): Note | undefined {
    this.markMissed(now);
    const note = this.notes[this.nextIndex];
    if (!note || note.beat - now > GOOD_TOLERANCE) return undefined;
    const deviation = Math.abs(note.beat - now);
    this.judge(note, note.voice !== voice ? 'miss' : deviation <= PERFECT_TOLERANCE ? 'perfect' : 'good');
    return note;
  }

  /** Marks notes whose time has passed as missed, and returns their number. */
  markMissed(now: number): number {
    let missed = 0;
    for (
      let note = this.notes[this.nextIndex];
      note && now - note.beat > GOOD_TOLERANCE;
      note = this.notes[this.nextIndex]
    ) {
      this.judge(note, 'miss');
      missed++;
    }
    return missed;
  }

  private judge(note: Note, verdict: Verdict): void {
    note.verdict = verdict;
    this.nextIndex++;
    this.grade += pointsFor(verdict, this.combo);
    this.combo = verdict === 'miss' ? 0 : this.combo + 1;
  }
}

const pointsFor = (verdict: Verdict, combo: number): number =>
  (POINTS[verdict] * (BONUS_STREAK + Math.floor(combo / BONUS_STREAK))) / BONUS_STREAK;

/** Score for hitting every beat perfectly. */
export const maxRhythmScore = (tuneParts: readonly TunePart[]): number =>
  tuneParts.flatMap(([, beats]) => beats).reduce((sum, _, i) => sum + pointsFor('perfect', i), 0);
