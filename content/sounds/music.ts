import { mainMusic } from './mainMusic';
import { moonMusic } from './moonMusic';
import type { Tone } from './synth';

export { BEATS } from './moonMusic';

export interface Music {
  tones: readonly Tone[];
  /** Length in whole seconds, after which the music repeats. */
  length: number;
}

/** `bgm` plays in the whole game, `moon` for the choir that howls at the moon. */
export const MUSIC: Record<string, Music> = { bgm: mainMusic, moon: moonMusic };
