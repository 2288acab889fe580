import { retryLater } from '#engine/assets/retryLater';
import { AudioClip } from '#engine/audio/AudioClip';
import { audioOutput } from '#engine/audio/AudioOutput';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '../base/singleton';
import { Listener } from '../event/Listener';
import type { Events } from '../event/withEvents';
import { ResourceManager } from '../resource/ResourceManager';
import { Channel } from './Channel';

export enum AudioEventType {
  /** Requests a short vibration of the device. */
  VibrateShort,
}

export interface AudioSettings {
  bgmEnabled: boolean;
  soundEnabled: boolean;
  bgmVolume: number;
  soundVolume: number;
}

/** Factors for the pitch and volume of a sound, so that one file can be used for different sounds. */
export interface SoundOptions {
  pitch?: number;
  volume?: number;
}

/** Plays music, sound effects and the heroes' voices. Silent until `init` is called. */
@RefClass
export class AudioMgr extends Listener<Events<AudioEventType>> {
  static get Ins(): AudioMgr {
    return singleton(AudioMgr);
  }

  private bgmFolder = '';
  private soundFolder = '';
  private settings: AudioSettings = { bgmEnabled: false, soundEnabled: false, bgmVolume: 1, soundVolume: 1 };
  private bgmName = '';
  private isBgmPaused = false;
  private readonly musicChannel = new Channel(true);
  /**
   * Names of the sound effects that are loading. Further requests for them are ignored, so that a sound isn't played
   * twice at once.
   */
  private readonly loadingSounds = new Set<string>();
  private readonly voiceChannel = new Channel(false, () => this.voiceChannel.clear());

  /** Volume of the music; 0 while music is off. */
  get musicVolume(): number {
    return this.settings.bgmEnabled ? this.settings.bgmVolume : 0;
  }

  init(bgmFolder: string, soundFolder: string, settings: AudioSettings): void {
    this.bgmFolder = bgmFolder;
    this.soundFolder = soundFolder;
    this.changeSettings(settings);
  }

  /** Changes switches and volumes while the game runs. */
  changeSettings(settings: Partial<AudioSettings>): void {
    this.settings = { ...this.settings, ...settings };
    this.musicChannel.volume = this.settings.bgmVolume;
    if (this.settings.bgmEnabled) this.playMusic();
    else this.musicChannel.clear();
    if (!this.settings.soundEnabled) this.stopVoice();
  }

  /** If music is paused, the new music starts only after `resumeBgm`. */
  playBgm(name: string): void {
    this.bgmName = name;
    this.musicChannel.clear();
    this.playMusic();
  }

  pauseBgm(): void {
    this.isBgmPaused = true;
    this.musicChannel.pause();
  }

  resumeBgm(): void {
    this.isBgmPaused = false;
    this.playMusic();
  }

  playSound(name: string, { pitch, volume = 1 }: SoundOptions = {}): void {
    const { soundEnabled, soundVolume } = this.settings;
    if (!soundEnabled || !name || this.loadingSounds.has(name)) return;
    this.loadingSounds.add(name);
    const resources = ResourceManager.sInstance;
    resources.load(this.soundFolder + name, AudioClip, (_error, clip) => {
      this.loadingSounds.delete(name);
      if (!clip) return;
      resources.cacheAsset(clip);
      audioOutput.play(clip, { volume: soundVolume * volume, pitch, onEnd: () => resources.uncacheAsset(clip) });
    });
  }

  vibrate(): void {
    this.dispatchEvent(AudioEventType.VibrateShort);
  }

  /**
   * Plays a voice line and stops the current one. If `onlyIfSilent` is set, the new line is skipped while another one
   * plays.
   */
  playVoice(name: string, onlyIfSilent = false): void {
    if (!this.settings.soundEnabled || (onlyIfSilent && this.voiceChannel.isPlaying)) return;
    this.voiceChannel.volume = this.settings.soundVolume;
    this.voiceChannel.load(this.soundFolder + name);
    this.voiceChannel.play();
  }

  stopVoice(): void {
    this.voiceChannel.clear();
  }

  private playMusic(): void {
    if (!this.settings.bgmEnabled || !this.bgmName || this.isBgmPaused) return;
    if (!this.musicChannel.hasClip)
      this.musicChannel.load(this.bgmFolder + this.bgmName, (error) => retryLater(error, () => this.playMusic()));
    this.musicChannel.play();
  }
}
