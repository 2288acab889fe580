import { type ConcreteClass, RefClass } from '#engine/base/ClassUtils';
import { singleton } from '../base/singleton';
import { BaseProfiler } from './BaseProfiler';
import { type IPoolInstance, Pool } from './Pool';

/** Reuses instances of registered classes that are needed often and for a short time. */
@RefClass
export class PoolMgr extends BaseProfiler {
  static get Ins(): PoolMgr {
    return singleton(PoolMgr);
  }

  /** Returns an unused instance of the class, or a new one. */
  impl<T extends IPoolInstance>(type: ConcreteClass<T>): T {
    return Pool.impl(type);
  }

  /** Returns the instance to the pool. The caller must not use it afterwards. */
  recover(instance: IPoolInstance): void {
    Pool.recover(instance);
  }
}
