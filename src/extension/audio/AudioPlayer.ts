import { AudioMgr } from './AudioMgr';
import { Channel } from './Channel';

/**
 * Music that a game within the game brings along. It is as loud as the player wants music to be; whoever plays it pauses
 * the common music meanwhile.
 */
export class AudioPlayer extends Channel {
  constructor() {
    super(true);
  }

  /** Milliseconds from the clip's beginning. */
  get position(): number {
    return this.source.position;
  }

  /** The same for what comes to the player's ears now, as headphones may need their time; none while nothing does. */
  get heard(): number | null {
    return this.source.heard;
  }

  override play(): void {
    this.volume = AudioMgr.Ins.musicVolume;
    super.play();
  }
}
