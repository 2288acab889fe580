import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import type { Events } from '#extension/event/withEvents';
import { BaseModule, type ModuleRecords } from '#extension/module/BaseModule';
import { StreamMgr } from '#extension/stream/StreamMgr';
import { DeviceStorage } from './DeviceStorage';
import { LocalStorageModuleEventType } from './LocalStorageKeys';

/**
 * Stores small values on the device between runs of the client. Each value belongs to one player, or to a module if it
 * is the same for all players. Values keep their type. Reading returns a copy, so changes to it have no effect until
 * they are saved.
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

  /** Whether values that are saved now may be lost after this run. */
  get isStorageFailing(): boolean {
    return this.storage.isFailing;
  }

  /** Selects the player whose values are read and saved. */
  openPlayer(playerId: string | number): void {
    this.playerId = playerId;
    this.dispatchEvent(LocalStorageModuleEventType.Loaded);
  }

  getData<T>(key: string): T | undefined {
    return this.read<T>(this.playerKey(key));
  }

  saveData(key: string, value: number | object): void {
    this.write(this.playerKey(key), value);
  }

  saveBaseTypeData(key: string, value: string | number | boolean): void {
    this.write(this.playerKey(key), value);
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

  private playerKey(key: string): string {
    return `player/${this.playerId}/${key}`;
  }

  /** Reads a value. Its type isn't checked, because the caller knows what was saved. */
  private read<T>(storageKey: string): T | undefined {
    const text = this.storage.read(storageKey);
    const value = StreamMgr.Ins.fromText(text);
    // Deletes damaged text, so that the damage is reported only once.
    if (text && value === undefined) this.storage.write(storageKey, '');
    return value as T | undefined;
  }

  private write(storageKey: string, value: unknown): void {
    this.storage.write(storageKey, StreamMgr.Ins.toText(value));
  }
}
