import { LogMgr } from '#extension/event/LogMgr';

/** The platform's key-value storage. Values that it can't store (private window, full disk) are kept for this run. */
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
