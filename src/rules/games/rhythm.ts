import { RandomStream } from '../RandomStream';

/** A part of the tune: how many seconds its notes fly, and when they arrive, in seconds of the tune. */
export type Round = readonly [flight: number, beats: readonly number[]];

/** How well a note was hit. */
export type Verdict = 'perfect' | 'good' | 'miss';

export const POINTS: Readonly<Record<Verdict, number>> = { perfect: 300, good: 100, miss: 0 };
/** Seconds beside the beat. */
const PERFECT = 0.06;
const GOOD = 0.13;
/** So many hits in a row add a tenth to each further one. */
const STREAK = 10;

/** The two voices: a bark and a howl. */
export type Voice = 1 | 2;

export interface Note {
  readonly voice: Voice;
  readonly at: number;
  readonly flight: number;
  verdict?: Verdict;
}

/** The game of notes that have to be sung on the beat. All moments are seconds of the tune, as it is heard. */
export class Rhythm {
  grade = 0;
  combo = 0;
  readonly notes: readonly Note[];
  /** All notes before this place have been judged. */
  private next = 0;

  constructor(seed: string, rounds: readonly Round[]) {
    const random = new RandomStream(seed);
    this.notes = rounds.flatMap(([flight, beats]) =>
      beats.map((at): Note => ({ at, flight, voice: random.chance(1 / 2) ? 1 : 2 })),
    );
  }

  get isOver(): boolean {
    return this.next === this.notes.length;
  }

  /** Gives the note that was meant; none while no beat is near. */
  sing(voice: Voice, now: number): Note | undefined {
    this.pass(now);
    const note = this.notes[this.next];
    if (!note || note.at - now > GOOD) return undefined;
    const beside = Math.abs(note.at - now);
    this.judge(note, note.voice !== voice ? 'miss' : beside <= PERFECT ? 'perfect' : 'good');
    return note;
  }

  /** Whatever nobody has sung by now is missed. Gives how many that are. */
  pass(now: number): number {
    let missed = 0;
    for (let note = this.notes[this.next]; note && now - note.at > GOOD; note = this.notes[this.next]) {
      this.judge(note, 'miss');
      missed++;
    }
    return missed;
  }

  private judge(note: Note, verdict: Verdict): void {
    note.verdict = verdict;
    this.next++;
    this.grade += worth(verdict, this.combo);
    this.combo = verdict === 'miss' ? 0 : this.combo + 1;
  }
}

const worth = (verdict: Verdict, combo: number): number =>
  (POINTS[verdict] * (STREAK + Math.floor(combo / STREAK))) / STREAK;

/** What somebody gets who hits every single beat. */
export const mostGrade = (rounds: readonly Round[]): number =>
  rounds.flatMap(([, beats]) => beats).reduce((sum, _, i) => sum + worth('perfect', i), 0);
