import type { AudioConfig } from '#define/AudioConfig';
import type { ContentFile } from '../build/Made';
import { EFFECTS, VOLUMES } from './effects';
import { encodeMp3 } from './mp3';
import { MUSIC } from './music';
import { encodeWav, play } from './synth';

const MUSIC_RATE = 24000;
const EFFECT_RATE = 22050;

export const soundFiles = (): ContentFile[] => [
  ...Object.entries(MUSIC).map(([name, { tones, length }]) => ({
    path: `resources/audio/bgm/${name}.mp3`,
    data: encodeMp3(play(tones, MUSIC_RATE, length)),
  })),
  ...Object.entries(EFFECTS).map(([name, tones]) => ({
    path: `resources/audio/sound/${name}.wav`,
    data: encodeWav(play(tones, EFFECT_RATE), VOLUMES[name as AudioConfig]),
  })),
];
