import type { ContentFile } from '../build/Made';
import { EFFECTS } from './effects';
import { MUSIC } from './music';
import { encodeWav, play } from './synth';

/** Music is long and soft, so it gets fewer samples than the short bright sounds. */
const MUSIC_RATE = 16000;
const EFFECT_RATE = 22050;

export const soundFiles = (): ContentFile[] => [
  ...Object.entries(MUSIC).map(([name, { tones, length }]) => ({
    path: `resources/audio/bgm/${name}.wav`,
    data: encodeWav(play(tones, MUSIC_RATE, length)),
  })),
  ...Object.entries(EFFECTS).map(([name, tones]) => ({
    path: `resources/audio/sound/${name}.wav`,
    data: encodeWav(play(tones, EFFECT_RATE)),
  })),
];
