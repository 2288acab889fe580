/*
 * Renders the tone lists into audio data: music becomes MP3 through workers, while effects become
 * WAV right here.
 */
import type { AudioConfig } from '#define/AudioConfig';
import type { ContentFile } from '../build/StepResult';
import type { RunInWorker } from '../build/workerPool';
import { SOUND_EFFECTS, SOUND_VOLUMES } from './effects';
import { MUSIC } from './music';
import { encodeWav, mixTones } from './synth';

export { encodeMusic } from './mp3';

const MUSIC_SAMPLE_RATE = 24000;
const EFFECT_SAMPLE_RATE = 22050;

/**
 * All tracks are requested at once, and one failure rejects the whole result. encodeWav writes
 * only the left channel, so panning an effect to the right makes it quieter.
 */
export const soundFiles = async (_: boolean, runInWorker: RunInWorker): Promise<ContentFile[]> => [
  ...(await Promise.all(
    Object.entries(MUSIC).map(async ([name, { tones, length }]) => ({
      path: `resources/audio/bgm/${name}.mp3`,
      data: await runInWorker('encodeMusic', tones, MUSIC_SAMPLE_RATE, length),
    })),
  )),
  ...Object.entries(SOUND_EFFECTS).map(([name, tones]) => ({
    path: `resources/audio/sound/${name}.wav`,
    data: encodeWav(mixTones(tones, EFFECT_SAMPLE_RATE), SOUND_VOLUMES[name as AudioConfig]),
  })),
];
