import { AudioMgr } from './AudioMgr';
import { Channel } from './Channel';

/** Plays the music of a mini-game at the player's music volume. The caller must pause the background music. */
export class AudioPlayer extends Channel {
  constructor() {
    super(true);
  }

  /** Milliseconds from the start of the clip. */
  get position(): number {
    return this.source.position;
  }

  /**
   * Milliseconds from the start of the clip to the point that the player hears now. Headphones can delay the sound.
   * Null while nothing plays.
   */
  get audiblePosition(): number | null {
    return this.source.audiblePosition;
  }

  override play(): void {
    this.volume = AudioMgr.Ins.musicVolume;
    super.play();
  }
}
