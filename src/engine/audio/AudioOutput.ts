import { Log } from '../base/Log';
import { clock } from '../frame/Clock';
import type { AudioClip } from './AudioClip';

/** A clip on its way through the loudspeaker. */
export interface Playing {
  /** Milliseconds from the clip's beginning. */
  readonly position: number;
  volume: number;
  stop(): void;
}

export interface PlayOptions {
  loop?: boolean;
  volume?: number;
  /** Milliseconds from the clip's beginning. */
  from?: number;
  /** Called when the clip ran to its end, not when it was stopped. */
  onEnd?: () => void;
}

/** Where sounds go. Pages have a loudspeaker; tests and pages without one get silence that takes its time. */
export interface AudioOutput {
  play(clip: AudioClip, options: PlayOptions): Playing;
}

/** Nobody knows how long the clip would have lasted, but whoever waits for its end has to go on. */
const silentTime = 1000;

class Silence implements AudioOutput {
  play(_clip: AudioClip, { loop, volume = 1, from = 0, onEnd }: PlayOptions): Playing {
    const start = clock.now() - from;
    const timer = onEnd && !loop ? clock.after(silentTime, onEnd) : 0;
    return {
      get position() {
        return clock.now() - start;
      },
      volume,
      stop() {
        clock.cancel(timer);
      },
    };
  }
}

/** Plays through the page. Until the first touch the page may not sound: what loops by then starts with it. */
export class Loudspeaker implements AudioOutput {
  private opened: AudioContext | null = null;
  private readonly decoded = new WeakMap<AudioClip, Promise<AudioBuffer>>();

  constructor() {
    const resume = () => {
      if (!this.opened) return;
      void this.opened.resume();
      for (const type of gestures) window.removeEventListener(type, resume, true);
    };
    for (const type of gestures) window.addEventListener(type, resume, true);
  }

  /** Opened at the first sound: that takes half a second on some machines, which the first screen needs. */
  private get context(): AudioContext {
    this.opened ??= new AudioContext();
    return this.opened;
  }

  play(clip: AudioClip, { loop = false, volume = 1, from = 0, onEnd }: PlayOptions): Playing {
    const { context } = this;
    const gain = context.createGain();
    gain.gain.value = volume;
    gain.connect(context.destination);
    let source: AudioBufferSourceNode | null = null;
    let isStopped = false;
    let start = context.currentTime;
    // A short sound asked for before the page may play would come out of nowhere later.
    if (context.state === 'suspended' && !loop) return this.silence.play(clip, { volume, from, onEnd });
    this.decode(clip).then(
      (buffer) => {
        if (isStopped) return;
        source = context.createBufferSource();
        source.buffer = buffer;
        source.loop = loop;
        source.connect(gain);
        source.onended = () => {
          gain.disconnect();
          if (!isStopped) onEnd?.();
        };
        start = context.currentTime - from / 1000;
        source.start(0, from / 1000);
      },
      (error) => Log.error(`Sound ${clip.uuid} can't be played:`, error),
    );
    return {
      get position() {
        return (context.currentTime - start) * 1000;
      },
      get volume() {
        return gain.gain.value;
      },
      set volume(value: number) {
        gain.gain.value = value;
      },
      stop() {
        isStopped = true;
        source?.stop();
      },
    };
  }

  private readonly silence = new Silence();

  private decode(clip: AudioClip): Promise<AudioBuffer> {
    let buffer = this.decoded.get(clip);
    if (!buffer) {
      // Decoding takes the bytes away from their owner, so it gets a copy.
      buffer = this.context.decodeAudioData(clip.bytes.slice().buffer);
      this.decoded.set(clip, buffer);
    }
    return buffer;
  }
}

const gestures = ['pointerup', 'keydown'] as const;

export let audioOutput: AudioOutput = new Silence();

export function useAudioOutput(output: AudioOutput | null): void {
  audioOutput = output ?? new Silence();
}
