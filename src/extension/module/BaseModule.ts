import { ClassUtils } from '#engine/base/ClassUtils';
import { Listener } from '../event/Listener';
import { withCleanup } from '../event/withCleanup';
import type { EventList, Events } from '../event/withEvents';

/** Keeps a record of each module on the device. The local cache puts itself in this place. */
export interface ModuleRecords {
  getGlobalData(moduleName: string): unknown;
  clearGlobalData(moduleName: string): void;
}

/**
 * One feature's state and rules. The hooks are called in this order by `ModuleMgr`; whatever `onEnterGame` listens to or
 * schedules through the module ends by itself when the game is left.
 */
export abstract class BaseModule<E extends EventList = Events<never>> extends withCleanup(Listener)<E> {
  static records: ModuleRecords | null = null;

  /** Names the module's own record in the local cache, so it stays the same between runs. */
  readonly moduleName = ClassUtils.getClassName(this);

  onLoad(): void {}

  /** The player's profile and currencies are there, the other answers of the server are not. */
  onEnterGame(): void {}

  /** A new day has begun on the server. */
  onUpdateData(): void {}

  onExitGame(): void {}

  /** What the module saved in the local cache under its name, as an instance of the same class; nothing before that. */
  loadCacheData(): unknown {
    return BaseModule.records?.getGlobalData(this.moduleName);
  }

  clearCacheData(): void {
    BaseModule.records?.clearGlobalData(this.moduleName);
  }
}
