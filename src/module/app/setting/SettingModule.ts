import type { AccountRecords } from '#core/agent/GameHooks';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { LanguageType } from '#core/language/LanguageType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { AudioEventType, AudioMgr } from '#extension/audio/AudioMgr';
import { singleton } from '#extension/base/singleton';
import type { List } from '#extension/collection/List';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { SettingModuleVo } from './SettingModuleVo';

export enum SettingModuleEventType {
  PowerSaveIdleTimeUpdate,
  BgmEnableUpdate,
  SoundEnableUpdate,
  ShakeEnableUpdate,
}

const MAX_ACCOUNTS = 10;

/** The player's settings on this device. Available before the login. */
@RefClass
export class SettingModule extends BaseModule<Events<SettingModuleEventType>> implements AccountRecords {
  static get Ins(): SettingModule {
    return singleton(SettingModule);
  }

  private record = new SettingModuleVo();

  override onLoad(): void {
    this.loadCacheData();
  }

  override onEnterGame(): void {
    this.listen(AudioMgr.Ins, AudioEventType.VibrateShort, this.vibrate);
  }

  override loadCacheData(): void {
    // Fields that are missing in data of an older version keep their defaults.
    const storedSettings = UserCacheMgr.Ins.getGlobalData<SettingModuleVo>(this.moduleName);
    this.record = Object.assign(new SettingModuleVo(), storedSettings ?? { language: this.getDefaultLanguage() });
    this.dispatchEvent(SettingModuleEventType.PowerSaveIdleTimeUpdate);
  }

  getDefaultLanguage(): LanguageType {
    return LanguageType.Chinese;
  }

  get language(): LanguageType {
    return this.record.language;
  }

  get bgmEnable(): boolean {
    return this.record.bgmEnable;
  }
  set bgmEnable(bgmEnable: boolean) {
    this.updateSettings({ bgmEnable }, SettingModuleEventType.BgmEnableUpdate);
    AudioMgr.Ins.changeSettings({ bgmEnabled: bgmEnable });
  }

  get soundEnable(): boolean {
    return this.record.soundEnable;
  }
  set soundEnable(soundEnable: boolean) {
    this.updateSettings({ soundEnable }, SettingModuleEventType.SoundEnableUpdate);
    AudioMgr.Ins.changeSettings({ soundEnabled: soundEnable });
  }

  get shakeEnable(): boolean {
    return this.record.shakeEnable;
  }
  set shakeEnable(shakeEnable: boolean) {
    this.updateSettings({ shakeEnable }, SettingModuleEventType.ShakeEnableUpdate);
  }

  get bgmVolume(): number {
    return this.record.bgmVolume;
  }
  set bgmVolume(bgmVolume: number) {
    this.updateSettings({ bgmVolume });
  }

  get voiceVolume(): number {
    return this.record.voiceVolume;
  }
  set voiceVolume(voiceVolume: number) {
    this.updateSettings({ voiceVolume });
  }

  get soundVolume(): number {
    return this.record.soundVolume;
  }
  set soundVolume(soundVolume: number) {
    this.updateSettings({ soundVolume });
  }

  /** Seconds without a touch before power saving starts; 0 for never. */
  get powerSaveIdleTime(): number {
    return this.record.powerSaveIdleTime;
  }
  set powerSaveIdleTime(powerSaveIdleTime: number) {
    this.updateSettings({ powerSaveIdleTime }, SettingModuleEventType.PowerSaveIdleTimeUpdate);
  }

  get userStore(): List<string> {
    return this.record.userStore;
  }

  /** Puts an account at the end of the list, because it was the last one to sign in. */
  addAccountRecord(account: string): void {
    const { userStore } = this;
    userStore.remove(account);
    userStore.add(account);
    if (userStore.length > MAX_ACCOUNTS) userStore.removeAt(0);
    this.save();
  }

  private updateSettings(values: Partial<SettingModuleVo>, event?: SettingModuleEventType): void {
    Object.assign(this.record, values);
    this.save();
    if (event !== undefined) this.dispatchEvent(event);
  }

  private save(): void {
    UserCacheMgr.Ins.saveGlobalData(this.moduleName, this.record);
  }

  private vibrate(): void {
    if (this.shakeEnable) SDKMgr.Ins.sdk.vibrateShort();
  }
}
