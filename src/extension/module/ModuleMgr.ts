import { RefClass } from '#engine/base/ClassUtils';
import { singleton, singletons } from '../base/singleton';
import { LogMgr } from '../event/LogMgr';
import { BaseModule } from './BaseModule';

interface ModuleClass {
  readonly Ins: BaseModule;
}

const marked: ModuleClass[] = [];

/** Has the module made before the game is entered. One without the mark takes part from its first use on. */
export function MVCRegister<T extends ModuleClass>(target: T): T {
  marked.push(target);
  return target;
}

/** Leads all feature modules through the game, so that nobody else has to know them. */
@RefClass
export class ModuleMgr {
  static get Ins(): ModuleMgr {
    return singleton(ModuleMgr);
  }

  private readonly loaded = new WeakSet<BaseModule>();
  private isInGame = false;

  init(): void {
    for (const type of marked) type.Ins;
    this.run((module) => {
      if (this.loaded.has(module)) return;
      this.loaded.add(module);
      module.onLoad();
    });
  }

  enterGame(): void {
    this.isInGame = true;
    this.run((module) => module.onEnterGame());
  }

  updateData(): void {
    for (const update of this.updates()) update();
  }

  /** The same module by module, for who lets one follow the other. Those that `isFirst` picks come first. */
  updates(isFirst: (module: BaseModule) => boolean = () => false): (() => void)[] {
    const modules = this.isInGame ? [...this.modules()] : [];
    const first = modules.filter(isFirst);
    const others = modules.filter((module) => !first.includes(module));
    return [...first, ...others].map((module) => () => this.call(module, () => module.onUpdateData()));
  }

  exitGame(): void {
    if (!this.isInGame) return;
    this.isInGame = false;
    this.run((module) => module.onExitGame());
    this.run((module) => module.cleanUp());
  }

  /** Also those that come meanwhile. */
  private *modules(): Iterable<BaseModule> {
    for (const each of singletons()) if (each instanceof BaseModule) yield each;
  }

  private run(hook: (module: BaseModule) => void): void {
    for (const module of this.modules()) this.call(module, hook);
  }

  /** A module that fails keeps no other from its turn. */
  private call(module: BaseModule, hook: (module: BaseModule) => void): void {
    try {
      hook(module);
    } catch (error) {
      LogMgr.logError(`${module.moduleName} failed:`, error);
    }
  }
}
