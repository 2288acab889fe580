import { AudioConfig } from '#define/AudioConfig';
import { AudioMgr } from '#extension/audio/AudioMgr';

/** For the answer to whoever puts something on a hero. */
export const clasp = (): void => AudioMgr.Ins.playSound(AudioConfig.Equip);
