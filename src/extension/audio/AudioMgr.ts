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
  /** Asks for a short vibration of the device. */
  VibrateShort,
}

export interface AudioSettings {
  bgmEnabled: boolean;
  soundEnabled: boolean;
  bgmVolume: number;
  soundVolume: number;
}

/** What makes one sound of several: how many times as high and as loud as its file it is. */
export interface SoundOptions {
  pitch?: number;
  volume?: number;
}

/** Plays the music, the effects and the heroes' voices. Nothing sounds before `init`. */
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
  private readonly music = new Channel(true);
  /** Effects on their way: one that several ask for at once sounds once, not louder. */
  private readonly starting = new Set<string>();
  private readonly voice = new Channel(false, () => this.voice.clear());

  /** 0 while music is off. */
  get musicVolume(): number {
    return this.settings.bgmEnabled ? this.settings.bgmVolume : 0;
  }

  init(bgmFolder: string, soundFolder: string, settings: AudioSettings): void {
    this.bgmFolder = bgmFolder;
    this.soundFolder = soundFolder;
    this.change(settings);
  }

  /** Takes over switches and volumes while the game runs. */
  change(settings: Partial<AudioSettings>): void {
    this.settings = { ...this.settings, ...settings };
    this.music.volume = this.settings.bgmVolume;
    if (this.settings.bgmEnabled) this.playMusic();
    else this.music.clear();
    if (!this.settings.soundEnabled) this.stopVoice();
  }

  /** Music that is paused stays so until `resumeBgm`. */
  playBgm(name: string): void {
    this.bgmName = name;
    this.music.clear();
    this.playMusic();
  }

  pauseBgm(): void {
    this.isBgmPaused = true;
    this.music.pause();
  }

  resumeBgm(): void {
    this.isBgmPaused = false;
    this.playMusic();
  }

  playSound(name: string, { pitch, volume = 1 }: SoundOptions = {}): void {
    const { soundEnabled, soundVolume } = this.settings;
    if (!soundEnabled || !name || this.starting.has(name)) return;
    this.starting.add(name);
    const resources = ResourceManager.sInstance;
    resources.load(this.soundFolder + name, AudioClip, (_error, clip) => {
      this.starting.delete(name);
      if (!clip) return;
      resources.cacheAsset(clip);
      audioOutput.play(clip, { volume: soundVolume * volume, pitch, onEnd: () => resources.uncacheAsset(clip) });
    });
  }

  /** For what is to be felt, too. */
  vibrate(): void {
    this.dispatchEvent(AudioEventType.VibrateShort);
  }

  /** A new line cuts the one that plays, unless `wait` is set: then it is left out. */
  playVoice(name: string, wait = false): void {
    if (!this.settings.soundEnabled || (wait && this.voice.isPlaying)) return;
    this.voice.volume = this.settings.soundVolume;
    this.voice.load(this.soundFolder + name);
    this.voice.play();
  }

  stopVoice(): void {
    this.voice.clear();
  }

  private playMusic(): void {
    if (!this.settings.bgmEnabled || !this.bgmName || this.isBgmPaused) return;
    if (!this.music.isFilled)
      this.music.load(this.bgmFolder + this.bgmName, (error) => retryLater(error, () => this.playMusic()));
    this.music.play();
  }
}
