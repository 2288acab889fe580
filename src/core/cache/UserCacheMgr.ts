import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import type { Events } from '#extension/event/withEvents';
import { BaseModule, type ModuleRecords } from '#extension/module/BaseModule';
import { StreamMgr } from '#extension/stream/StreamMgr';
import { DeviceStorage } from './DeviceStorage';
import { LocalStorageModuleEventType } from './LocalStorageKeys';

/**
 * Small things that the device remembers from one run to the next: each player's own, and those of modules that need no
 * player. Values come back as what they were, and as copies: a change counts once it is saved.
 */
@RefClass
export class UserCacheMgr extends Listener<Events<LocalStorageModuleEventType>> implements ModuleRecords {
  static get Ins(): UserCacheMgr {
    return singleton(UserCacheMgr);
  }

  private readonly storage = new DeviceStorage();
  private playerId: string | number = '';

  constructor() {
    super();
    BaseModule.records = this;
  }

  /** What is saved now may be gone in the next run. */
  get isForgetful(): boolean {
    return this.storage.isFailing;
  }

  /** From now on the player's values are those of this one. */
  openPlayer(playerId: string | number): void {
    this.playerId = playerId;
    this.dispatchEvent(LocalStorageModuleEventType.Loaded);
  }

  getData<T>(key: string): T | undefined {
    return this.read<T>(this.playerPlace(key));
  }

  saveData(key: string, value: number | object): void {
    this.write(this.playerPlace(key), value);
  }

  saveBaseTypeData(key: string, value: string | number | boolean): void {
    this.write(this.playerPlace(key), value);
  }

  getGlobalData<T>(moduleName: string): T | undefined {
    return this.read<T>(`global/${moduleName}`);
  }

  saveGlobalData(moduleName: string, record: object): void {
    this.write(`global/${moduleName}`, record);
  }

  clearGlobalData(moduleName: string): void {
    this.storage.write(`global/${moduleName}`, '');
  }

  private playerPlace(key: string): string {
    return `player/${this.playerId}/${key}`;
  }

  /** Whoever asks knows what was saved there. */
  private read<T>(place: string): T | undefined {
    const text = this.storage.read(place);
    const value = StreamMgr.Ins.fromText(text);
    // Damage is reported once, not at every reading.
    if (text && value === undefined) this.storage.write(place, '');
    return value as T | undefined;
  }

  private write(place: string, value: unknown): void {
    this.storage.write(place, StreamMgr.Ins.toText(value));
  }
}
