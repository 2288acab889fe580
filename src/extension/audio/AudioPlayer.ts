import { AudioMgr } from './AudioMgr';
import { Channel } from './Channel';

/** Music of a mini-game, at the player's music volume. The caller must pause the background music meanwhile. */
export class AudioPlayer extends Channel {
  constructor() {
    super(true);
  }

  /** Milliseconds from the start of the clip. */
  get position(): number {
    return this.source.position;
  }

  /** Position that the player hears now, in milliseconds: headphones may delay the sound. Null while nothing plays. */
  get audiblePosition(): number | null {
    return this.source.audiblePosition;
  }

  override play(): void {
    this.volume = AudioMgr.Ins.musicVolume;
    super.play();
  }
}
