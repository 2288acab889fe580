import type { AudioConfig } from '#define/AudioConfig';
import type { ContentFile } from '../build/StepResult';
import type { RunInWorker } from '../build/workerPool';
import { EFFECTS, VOLUMES } from './effects';
import { MUSIC } from './music';
import { encodeWav, play } from './synth';

export { recordMusic } from './mp3';

const MUSIC_RATE = 24000;
const EFFECT_RATE = 22050;

export const soundFiles = async (_: boolean, ask: RunInWorker): Promise<ContentFile[]> => [
  ...(await Promise.all(
    Object.entries(MUSIC).map(async ([name, { tones, length }]) => ({
      path: `resources/audio/bgm/${name}.mp3`,
      data: await ask('recordMusic', tones, MUSIC_RATE, length),
    })),
  )),
  ...Object.entries(EFFECTS).map(([name, tones]) => ({
    path: `resources/audio/sound/${name}.wav`,
    data: encodeWav(play(tones, EFFECT_RATE), VOLUMES[name as AudioConfig]),
  })),
];
