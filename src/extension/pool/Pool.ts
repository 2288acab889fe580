import { ClassUtils, type ConcreteClass } from '#engine/base/ClassUtils';
import { ObjectPools } from './ObjectPools';

export interface IPoolInstance {
  /** Prepares the instance for its next use. */
  impl(): void;
  /** Drops everything that belonged to the last use. */
  recover(): void;
}

/** Unused instances by the registered name of their class. */
const pools = new ObjectPools<string, IPoolInstance>();

/** Implements `PoolMgr`, but doesn't depend on events. Therefore the event system can pool its registrations, too. */
export class Pool {
  static impl<T extends IPoolInstance>(type: ConcreteClass<T>): T {
    const instance = (pools.take(nameOf(type)) as T | undefined) ?? new type();
    instance.impl();
    return instance;
  }

  static recover(instance: IPoolInstance): void {
    const name = nameOf(instance.constructor);
    instance.recover();
    pools.put(name, instance);
  }
}

function nameOf(type: object): string {
  const name = ClassUtils.getClassName(type);
  if (!ClassUtils.isRegistered(type)) throw new Error(`${name} can't be pooled: it is not registered.`);
  return name;
}
