import { AudioClip } from '#engine/audio/AudioClip';
import { audioOutput } from '#engine/audio/AudioOutput';
import { AudioSource } from '#engine/audio/AudioSource';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '../base/singleton';
import { Listener } from '../event/Listener';
import { ResourceManager } from '../resource/ResourceManager';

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

/** One clip named by path on a channel of its own; a newer one takes its place, even while the older still loads. */
class Channel {
  readonly source = new AudioSource();
  private loadId = 0;

  play(path: string): void {
    this.stop();
    this.loadId = ResourceManager.sInstance.load(path, AudioClip, (_error, clip) => {
      this.loadId = 0;
      if (!clip) return;
      ResourceManager.sInstance.cacheAsset(clip);
      this.source.clip = clip;
      this.source.play();
    });
  }

  stop(): void {
    ResourceManager.sInstance.stopLoad(this.loadId);
    this.source.stop();
    if (this.source.clip) ResourceManager.sInstance.uncacheAsset(this.source.clip);
    this.source.clip = null;
  }
}

/** Plays the music, the effects and the heroes' voices. Nothing sounds before `init`. */
@RefClass
export class AudioMgr extends Listener {
  static get Ins(): AudioMgr {
    return singleton(AudioMgr);
  }

  private bgmFolder = '';
  private soundFolder = '';
  private settings: AudioSettings = { bgmEnabled: false, soundEnabled: false, bgmVolume: 1, soundVolume: 1 };
  private bgmName = '';
  private readonly music = new Channel();
  private readonly voice = new Channel();

  constructor() {
    super();
    this.music.source.loop = true;
  }

  init(bgmFolder: string, soundFolder: string, settings: AudioSettings): void {
    this.bgmFolder = bgmFolder;
    this.soundFolder = soundFolder;
    this.change(settings);
  }

  /** Takes over switches and volumes while the game runs. */
  change(settings: Partial<AudioSettings>): void {
    const { bgmEnabled } = this.settings;
    this.settings = { ...this.settings, ...settings };
    this.music.source.volume = this.settings.bgmVolume;
    if (this.settings.bgmEnabled === bgmEnabled || !this.bgmName) return;
    if (bgmEnabled) this.music.stop();
    else this.playBgm(this.bgmName);
  }

  playBgm(name: string): void {
    this.bgmName = name;
    if (this.settings.bgmEnabled) this.music.play(this.bgmFolder + name);
  }

  pauseBgm(): void {
    this.music.source.pause();
  }

  resumeBgm(): void {
    if (this.settings.bgmEnabled) this.music.source.play();
  }

  playSound(name: string): void {
    const { soundEnabled, soundVolume } = this.settings;
    if (!soundEnabled || !name) return;
    ResourceManager.sInstance.load(this.soundFolder + name, AudioClip, (_error, clip) => {
      if (clip) audioOutput.play(clip, { volume: soundVolume });
    });
  }

  /** A new line cuts the one that plays, unless `wait` is set: then it is left out. */
  playVoice(name: string, wait = false): void {
    if (!this.settings.soundEnabled || (wait && this.voice.source.isPlaying)) return;
    this.voice.source.volume = this.settings.soundVolume;
    this.voice.play(`${this.soundFolder}voice/${name}`);
  }

  stopVoice(): void {
    this.voice.stop();
  }
}
