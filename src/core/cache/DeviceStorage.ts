import { LogMgr } from '#extension/event/LogMgr';

/**
 * Key-value storage of the platform. Values that can't be stored, for example because the disk is full, are kept in
 * memory until the client closes.
 */
export class DeviceStorage {
  private readonly unsavedValues = new Map<string, string>();

  get isFailing(): boolean {
    return this.unsavedValues.size > 0;
  }

  read(key: string): string | null {
    const text = this.unsavedValues.get(key);
    if (text !== undefined) return text;
    try {
      return localStorage.getItem(key);
    } catch {
      return null;
    }
  }

  write(key: string, text: string): void {
    try {
      localStorage.setItem(key, text);
      this.unsavedValues.delete(key);
    } catch (error) {
      if (this.unsavedValues.size === 0)
        LogMgr.logWarning('[DeviceStorage]', "Can't store data on this device:", error);
      this.unsavedValues.set(key, text);
    }
  }
}
