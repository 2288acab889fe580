import { AudioConfig } from '#define/AudioConfig';
import { AudioMgr } from '#extension/audio/AudioMgr';

/** Plays the sound for equipping a hero. */
export const clasp = (): void => AudioMgr.Ins.playSound(AudioConfig.Equip);
