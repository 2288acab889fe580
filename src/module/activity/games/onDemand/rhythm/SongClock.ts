import { clock } from '#engine/frame/Clock';

/** Seconds to wait for the music to start. */
const START_TIMEOUT = 3;
/** Maximum deviation in seconds that the clock corrects gradually. */
const MAX_SMOOTH_DEVIATION = 0.03;
/** Ratio of the deviation that each frame removes. */
const CORRECTION = 0.2;

/**
 * Clock that follows the playback position of the music. The audio player reports this position in steps, which the
 * clock smooths. The clock also runs without music.
 */
export class SongClock {
  /** Whether the music hasn't started within `START_TIMEOUT`. The game then continues without music. */
  isSilent = false;
  private songPosition = 0;
  private waitedSeconds = 0;
  private isRunning = false;
  private lastFrameTime = 0;

  /** Position in seconds, including the time since the last frame. */
  get now(): number {
    return this.isRunning ? this.songPosition + (clock.now() - this.lastFrameTime) / 1000 : this.songPosition;
  }

  /** Advances the clock by `dt` seconds. `playbackPosition` is in milliseconds, or null if nothing plays. */
  step(dt: number, playbackPosition: number | null): void {
    this.lastFrameTime = clock.now();
    if (!this.isRunning) {
      this.waitedSeconds += dt;
      this.isSilent = this.waitedSeconds > START_TIMEOUT;
      this.isRunning = this.isSilent || (playbackPosition !== null && playbackPosition >= 0);
      this.songPosition = this.isSilent ? 0 : (playbackPosition ?? 0) / 1000;
      return;
    }
    this.songPosition += dt;
    if (playbackPosition === null || this.isSilent) return;
    const deviation = playbackPosition / 1000 - this.songPosition;
    this.songPosition += Math.abs(deviation) > MAX_SMOOTH_DEVIATION ? deviation : deviation * CORRECTION;
  }
}
