import { clock } from '../frame/Clock';
import type { AudioClip } from './AudioClip';

/** A clip on its way through the loudspeaker. */
export interface Playing {
  /** Milliseconds from the clip's beginning. */
  readonly position: number;
  /** The same for what comes to the player's ears now; none before it does. */
  readonly heard: number | null;
  volume: number;
  stop(): void;
}

export interface PlayOptions {
  loop?: boolean;
  volume?: number;
  /** How many times as high, and as fast. */
  pitch?: number;
  /** Milliseconds from the clip's beginning. */
  from?: number;
  /** Called when the clip ran to its end, or can't be played; not when it was stopped. */
  onEnd?: () => void;
}

/** Where sounds go. Pages have a loudspeaker; tests and pages without one get silence that takes its time. */
export interface AudioOutput {
  play(clip: AudioClip, options: PlayOptions): Playing;
}

/** Nobody knows how long the clip would have lasted, but whoever waits for its end has to go on. */
const silentTime = 1000;

export class SilentOutput implements AudioOutput {
  play(_clip: AudioClip, { loop, volume = 1, from = 0, onEnd }: PlayOptions): Playing {
    const start = clock.now() - from;
    const timer = onEnd && !loop ? clock.after(silentTime, onEnd) : 0;
    return {
      get position() {
        return clock.now() - start;
      },
      get heard() {
        return clock.now() - start;
      },
      volume,
      stop() {
        clock.cancel(timer);
      },
    };
  }
}

export let audioOutput: AudioOutput = new SilentOutput();

export function useAudioOutput(output: AudioOutput | null): void {
  audioOutput = output ?? new SilentOutput();
}
