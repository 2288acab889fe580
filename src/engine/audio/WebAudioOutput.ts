import { Log } from '../base/Log';
import { EngineEvent, engine } from '../frame/Engine';
import type { AudioClip } from './AudioClip';
import { type AudioOutput, type PlayingSound, type PlayOptions, SilentOutput } from './AudioOutput';

const GESTURE_EVENTS = ['pointerup', 'keydown'] as const;

/** Seconds in which a stopped sound fades out. Stopping at once would make a click. */
const FADE_TIME = 0.015;

/** Settings of the limiter, which keeps the sum of all sounds below full scale to avoid distortion. */
const LIMITER_SETTINGS = { threshold: -6, knee: 0, ratio: 20, attack: 0.001, release: 0.08 };
/** Volume after the limiter. Compensates for the volume that the browser's limiter adds. */
const OUTPUT_VOLUME = 0.75;
/** Seconds by which the browser's limiter delays all sound in order to detect peaks early. */
const LIMITER_DELAY = 0.006;

/** Creates the node that mixes and limits all sounds. */
function createLimiter(context: AudioContext): AudioNode {
  const limiter = new DynamicsCompressorNode(context, LIMITER_SETTINGS);
  limiter.connect(new GainNode(context, { gain: OUTPUT_VOLUME })).connect(context.destination);
  return limiter;
}

/** Maximum silence at the start of a compressed sound file, in seconds. */
const MAX_LEADING_SILENCE = 0.1;
/** Samples below this level count as silence. */
const AUDIBLE_LEVEL = 0.02;

/**
 * Returns the start and end of the part of a clip that repeats, in seconds. WAV files repeat as a whole. Other files
 * have silence at both ends, which is left out: their music lasts a whole number of seconds and is followed by a copy
 * of its beginning.
 */
function loopRange(clip: AudioClip, { duration }: AudioBuffer): { loopStart: number; loopEnd: number } {
  const isWave = String.fromCharCode(...clip.bytes.subarray(0, 4)) === 'RIFF';
  if (isWave) return { loopStart: 0, loopEnd: duration };
  return { loopStart: MAX_LEADING_SILENCE, loopEnd: MAX_LEADING_SILENCE + Math.floor(duration) };
}

/** Seconds of silence at the start of a compressed sound. */
function measureLeadingSilence(buffer: AudioBuffer): number {
  const start = buffer.getChannelData(0).subarray(0, MAX_LEADING_SILENCE * buffer.sampleRate);
  return (
    Math.max(
      0,
      start.findIndex((sample) => Math.abs(sample) > AUDIBLE_LEVEL),
    ) / buffer.sampleRate
  );
}

/**
 * Plays sounds with the Web Audio API, and pauses while the page is hidden. Browsers allow no sound before the first
 * touch, so loops that start earlier become audible at that touch.
 */
export class WebAudioOutput implements AudioOutput {
  private openContext: AudioContext | null = null;
  /** Input of the limiter, created together with the context. */
  private limiter!: AudioNode;
  private isSuspended = false;
  private readonly silentOutput = new SilentOutput();
  private readonly decodedClips = new WeakMap<AudioClip, Promise<AudioBuffer>>();

  constructor() {
    // Phones interrupt the sound for a call or another app, and allow it again only on a tap or a key press, not on a
    // drag.
    for (const type of GESTURE_EVENTS) window.addEventListener(type, this.resume, true);
    engine.events.on(EngineEvent.Hide, () => this.setSuspended(true));
    engine.events.on(EngineEvent.Show, () => this.setSuspended(false));
  }

  private readonly resume = (): void => {
    // Resuming the sound fails during a phone call. The next touch tries again.
    if (!this.isSuspended) this.openContext?.resume().catch(() => {});
  };

  /**
   * Audio context, which is created for the first sound. Creating it takes half a second on some machines, which would
   * delay the first screen.
   */
  private get context(): AudioContext {
    if (!this.openContext) {
      this.openContext = new AudioContext();
      this.limiter = createLimiter(this.openContext);
      if (this.isSuspended) this.setSuspended(true);
    }
    return this.openContext;
  }

  play(clip: AudioClip, { loop = false, volume = 1, pitch = 1, startPosition = 0, onEnd }: PlayOptions): PlayingSound {
    const { context } = this;
    // A short sound that is requested before the page may play is skipped. Otherwise it would be heard much later, at
    // the first touch.
    if (context.state !== 'running' && !loop) return this.silentOutput.play(clip, { volume, startPosition, onEnd });
    const gain = new GainNode(context, { gain: volume });
    let source: AudioBufferSourceNode | null = null;
    let isStopped = false;
    let start = context.currentTime;
    let leadingSilence = 0;
    this.decode(clip).then(
      (buffer) => {
        if (isStopped) return;
        source = new AudioBufferSourceNode(context, { buffer, loop, playbackRate: pitch });
        if (loop) Object.assign(source, loopRange(clip, buffer));
        source.connect(gain).connect(this.limiter);
        source.onended = () => {
          gain.disconnect();
          if (!isStopped) onEnd?.();
        };
        start = context.currentTime - startPosition / 1000;
        leadingSilence = measureLeadingSilence(buffer);
        source.start(0, startPosition / 1000);
      },
      (error) => {
        Log.error(`Sound ${clip.uuid} can't be played:`, error);
        if (!isStopped) onEnd?.();
      },
    );
    return {
      get position() {
        return (context.currentTime - start) * 1000;
      },
      get audiblePosition() {
        return (
          source && (context.currentTime - start - leadingSilence - LIMITER_DELAY - (context.outputLatency || 0)) * 1000
        );
      },
      get volume() {
        return gain.gain.value;
      },
      set volume(value: number) {
        gain.gain.value = value;
      },
      stop() {
        isStopped = true;
        const end = context.currentTime + FADE_TIME;
        gain.gain.setValueAtTime(gain.gain.value, context.currentTime).linearRampToValueAtTime(0, end);
        source?.stop(end);
      },
    };
  }

  private setSuspended(suspended: boolean): void {
    this.isSuspended = suspended;
    if (suspended) void this.openContext?.suspend();
    else this.resume();
  }

  private decode(clip: AudioClip): Promise<AudioBuffer> {
    let buffer = this.decodedClips.get(clip);
    if (!buffer) {
      // Decoding empties the array that it reads, so it gets a copy of the bytes.
      buffer = this.context.decodeAudioData(clip.bytes.slice().buffer);
      this.decodedClips.set(clip, buffer);
    }
    return buffer;
  }
}
