import { clock } from '../frame/Clock';
import type { AudioClip } from './AudioClip';

/** A clip that is being played. */
export interface PlayingSound {
  /** Milliseconds from the start of the clip. */
  readonly position: number;
  /**
   * Milliseconds from the start of the sound to the point that the player hears now. Silence at the start of the file
   * and the output delay are subtracted. Null until the sound starts.
   */
  readonly audiblePosition: number | null;
  volume: number;
  stop(): void;
}

export interface PlayOptions {
  loop?: boolean;
  volume?: number;
  /** Factor for pitch and speed. */
  pitch?: number;
  /** Milliseconds from the start of the clip. */
  startPosition?: number;
  /** Called when the clip has ended or can't be played, but not when it was stopped. */
  onEnd?: () => void;
}

/**
 * Plays sounds. Pages use `WebAudioOutput`. Tests use `SilentOutput`, which plays nothing but reports the end of each
 * sound after a while.
 */
export interface AudioOutput {
  play(clip: AudioClip, options: PlayOptions): PlayingSound;
}

/** Milliseconds after which `SilentOutput` reports the end of a clip. The clip's real length is unknown. */
const SILENT_DURATION = 1000;

export class SilentOutput implements AudioOutput {
  play(_clip: AudioClip, { loop, volume = 1, startPosition = 0, onEnd }: PlayOptions): PlayingSound {
    const start = clock.now() - startPosition;
    const timer = onEnd && !loop ? clock.after(SILENT_DURATION, onEnd) : 0;
    return {
      get position() {
        return clock.now() - start;
      },
      get audiblePosition() {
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
