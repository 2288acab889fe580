import { moon } from './moon';
import type { Tone } from './synth';
import { walk } from './walk';

export { BEATS } from './moon';

export interface Music {
  tones: readonly Tone[];
  /** Whole seconds until it begins anew. */
  length: number;
}

/** For the whole game, and for the choir that howls at the moon. */
export const MUSIC: Record<string, Music> = { bgm: walk, moon };
