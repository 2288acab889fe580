import { ClassUtils, type Concrete, RefClass } from '#engine/base/ClassUtils';
import { findSingleton, replaceSingleton, singleton } from '#extension/base/singleton';

/**
 * Puts a stand-in into the place of a module, whether somebody has built that already or not, for whoever looks it up by
 * name. It goes with this game.
 */
export function lendModule(name: string, module: object): void {
  replaceSingleton(ClassUtils.getClass(name) ?? keepPlace(name), module);
  if (findSingleton(name) !== module)
    throw new Error(`${name} gives another "Ins" than its singleton: nobody can stand in`);
}

/** A class for a module that nobody has built yet: without a stand-in it gives none. */
function keepPlace(name: string): Concrete {
  class Place {
    static get Ins(): object | undefined {
      const module = singleton(Place);
      return module instanceof Place ? undefined : module;
    }
  }
  return RefClass(Object.defineProperty(Place, 'name', { value: name }));
}
