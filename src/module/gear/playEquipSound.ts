import { AudioConfig } from '#define/AudioConfig';
import { AudioMgr } from '#extension/audio/AudioMgr';

/** Plays the sound for equipping a hero. */
export const playEquipSound = (): void => AudioMgr.Ins.playSound(AudioConfig.Equip);
