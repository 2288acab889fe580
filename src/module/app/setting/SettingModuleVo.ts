import { LanguageType } from '#core/language/LanguageType';
import { RefClass } from '#engine/base/ClassUtils';
import { List } from '#extension/collection/List';

/** The player's settings, as the device keeps them. */
@RefClass
export class SettingModuleVo {
  language = LanguageType.Chinese;
  /** The accounts that signed in on this device, the last one at the end. */
  userStore = new List<string>();
  bgmEnable = true;
  soundEnable = true;
  shakeEnable = true;
  bgmVolume = 1;
  voiceVolume = 1;
  soundVolume = 1;
  /** Seconds without a touch before power saving starts; 0 for never. */
  powerSaveIdleTime = 600;
}
