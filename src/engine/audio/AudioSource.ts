import type { AudioClip } from './AudioClip';
import { audioOutput, type PlayingSound } from './AudioOutput';

/** Plays one clip at a time and can be paused. Used for music, voices and mini-games. */
export class AudioSource {
  clip: AudioClip | null = null;
  loop = false;
  onEnd: (() => void) | null = null;
  private currentVolume = 1;
  private playing: PlayingSound | null = null;
  private pausedAt = 0;

  get volume(): number {
    return this.currentVolume;
  }

  set volume(volume: number) {
    this.currentVolume = volume;
    if (this.playing) this.playing.volume = volume;
  }

  get isPlaying(): boolean {
    return this.playing !== null;
  }

  /** Milliseconds from the start of the clip. */
  get position(): number {
    return this.playing?.position ?? this.pausedAt;
  }

  /**
   * Milliseconds from the start of the sound to the point that the player hears now. Silence at the start of the file
   * and the output delay are subtracted. Null while nothing can be heard.
   */
  get audiblePosition(): number | null {
    return this.playing?.audiblePosition ?? null;
  }

  set position(milliseconds: number) {
    const wasPlaying = this.isPlaying;
    this.pause();
    this.pausedAt = milliseconds;
    if (wasPlaying) this.play();
  }

  /** Starts the clip, or continues after a pause. */
  play(): void {
    if (!this.clip || this.playing) return;
    this.playing = audioOutput.play(this.clip, {
      loop: this.loop,
      volume: this.currentVolume,
      startPosition: this.pausedAt,
      onEnd: () => {
        this.playing = null;
        this.pausedAt = 0;
        this.onEnd?.();
      },
    });
  }

  pause(): void {
    if (!this.playing) return;
    this.pausedAt = this.playing.position;
    this.playing.stop();
    this.playing = null;
  }

  stop(): void {
    this.pause();
    this.pausedAt = 0;
  }
}
