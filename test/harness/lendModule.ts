import { ClassUtils, RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';

class LentModules {
  readonly byName = new Map<string, object>();
}

/**
 * Puts a stand-in into the place of a module that nobody has built yet, for whoever looks it up by name. It goes with this
 * game.
 */
export function lendModule(name: string, module: object): void {
  if (!ClassUtils.getClass(name)) {
    class Lent {
      static get Ins(): object | undefined {
        return singleton(LentModules).byName.get(name);
      }
    }
    RefClass(Object.defineProperty(Lent, 'name', { value: name }));
  }
  singleton(LentModules).byName.set(name, module);
}
