import { AudioClip } from '#engine/audio/AudioClip';
import { AudioSource } from '#engine/audio/AudioSource';
import { ResourceManager } from '../resource/ResourceManager';

/** Plays one clip, named by its path. `play` and `pause` may be called while the clip is still loading. */
export class Channel {
  protected readonly source = new AudioSource();
  private loadId = 0;
  private shouldPlay = false;

  /** `onEnd` is called when a clip has played to its end. */
  constructor(loop: boolean, onEnd: (() => void) | null = null) {
    this.source.loop = loop;
    this.source.onEnd = onEnd;
  }

  /** Whether a clip is loaded or loading. */
  get hasClip(): boolean {
    return this.source.clip !== null || this.loadId > 0;
  }

  get isPlaying(): boolean {
    return this.shouldPlay && this.hasClip;
  }

  get volume(): number {
    return this.source.volume;
  }

  set volume(volume: number) {
    this.source.volume = volume;
  }

  /**
   * Replaces the clip, even if the old one is still loading. `onEnd` is called when loading has succeeded or failed.
   */
  load(path: string, onEnd?: (error: Error | null) => void): void {
    this.clear();
    this.loadId = ResourceManager.sInstance.load(path, AudioClip, (error, clip) => {
      this.loadId = 0;
      if (clip) {
        ResourceManager.sInstance.cacheAsset(clip);
        this.source.clip = clip;
        if (this.shouldPlay) this.source.play();
      }
      onEnd?.(error);
    });
  }

  /** Starts the clip, or resumes it after a pause. */
  play(): void {
    this.shouldPlay = true;
    this.source.play();
  }

  pause(): void {
    this.shouldPlay = false;
    this.source.pause();
  }

  /** Stops the clip and releases it. */
  clear(): void {
    const { clip } = this.source;
    this.shouldPlay = false;
    this.source.stop();
    this.source.clip = null;
    if (clip) ResourceManager.sInstance.uncacheAsset(clip);
    ResourceManager.sInstance.stopLoad(this.loadId);
    this.loadId = 0;
  }
}
