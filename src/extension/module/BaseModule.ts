import { ClassUtils } from '#engine/base/ClassUtils';
import { Listener } from '../event/Listener';
import { withCleanup } from '../event/withCleanup';
import type { EventMap, Events } from '../event/withEvents';

/**
 * Access to the records that modules store on the device. The local cache implements it, and assigns itself to
 * `BaseModule.records`.
 */
export interface ModuleRecords {
  getGlobalData(moduleName: string): unknown;
  clearGlobalData(moduleName: string): void;
}

/**
 * Base class of modules. A module contains the state and rules of a feature. `ModuleMgr` calls the hooks of a module in
 * the order in which they are declared here. Subscriptions and timers that start in `onEnterGame` end when the player
 * leaves the game.
 */
export abstract class BaseModule<E extends EventMap = Events<never>> extends withCleanup(Listener)<E> {
  static records: ModuleRecords | null = null;

  /** Key of the module's record in the local cache, so it must be the same in each run. */
  readonly moduleName = ClassUtils.getClassName(this);

  onLoad(): void {}

  /** Called when the player's profile and currencies have arrived, but before the other data of the server. */
  onEnterGame(): void {}

  /** Called when a new day has begun on the server. */
  onUpdateData(): void {}

  onExitGame(): void {}

  /**
   * Returns what the module saved in the local cache, as an instance of the same class, or undefined if there is
   * nothing.
   */
  loadCacheData(): unknown {
    return BaseModule.records?.getGlobalData(this.moduleName);
  }

  clearCacheData(): void {
    BaseModule.records?.clearGlobalData(this.moduleName);
  }
}
