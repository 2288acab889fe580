import { RefClass } from '#engine/base/ClassUtils';
import { getSingletons, singleton } from '../base/singleton';
import { LogMgr } from '../event/LogMgr';
import { BaseModule } from './BaseModule';

interface ModuleClass {
  readonly Ins: BaseModule;
}

const registeredClasses: ModuleClass[] = [];

/**
 * Decorator for classes of modules that are created before the player enters the game. Other modules are created when
 * they are first used.
 */
export function MVCRegister<T extends ModuleClass>(target: T): T {
  registeredClasses.push(target);
  return target;
}

/** Calls the hooks of all feature modules, so that no other code needs to know the modules. */
@RefClass
export class ModuleMgr {
  static get Ins(): ModuleMgr {
    return singleton(ModuleMgr);
  }

  private readonly loadedModules = new WeakSet<BaseModule>();
  private isInGame = false;

  init(): void {
    for (const type of registeredClasses) type.Ins;
    this.callHook((module) => {
      if (this.loadedModules.has(module)) return;
      this.loadedModules.add(module);
      module.onLoad();
    });
  }

  enterGame(): void {
    this.isInGame = true;
    this.callHook((module) => module.onEnterGame());
  }

  updateData(): void {
    for (const update of this.getDayUpdates()) update();
  }

  /**
   * Returns the daily updates of the modules as separate functions, so that the caller can spread them over time.
   * Modules for which `isFirst` returns true come first.
   */
  getDayUpdates(isFirst: (module: BaseModule) => boolean = () => false): (() => void)[] {
    const modules = this.isInGame ? [...this.modules()] : [];
    const firstModules = modules.filter(isFirst);
    const otherModules = modules.filter((module) => !firstModules.includes(module));
    return [...firstModules, ...otherModules].map(
      (module) => () => this.callSafely(module, () => module.onUpdateData()),
    );
  }

  exitGame(): void {
    if (!this.isInGame) return;
    this.isInGame = false;
    this.callHook((module) => module.onExitGame());
    this.callHook((module) => module.cleanUp());
  }

  /** Iterates over all modules, including those that are created during the iteration. */
  private *modules(): Iterable<BaseModule> {
    for (const each of getSingletons()) if (each instanceof BaseModule) yield each;
  }

  private callHook(hook: (module: BaseModule) => void): void {
    for (const module of this.modules()) this.callSafely(module, hook);
  }

  /** Catches errors, so that a module that fails doesn't stop the others. */
  private callSafely(module: BaseModule, hook: (module: BaseModule) => void): void {
    try {
      hook(module);
    } catch (error) {
      LogMgr.logError(`${module.moduleName} failed:`, error);
    }
  }
}
