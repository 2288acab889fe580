import { type Concrete, RefClass } from '#engine/base/ClassUtils';
import { singleton } from '../base/singleton';
import { BaseProfiler } from './BaseProfiler';
import { type IPoolInstance, Pool } from './Pool';

/** Reuses instances of registered classes that come and go at a high rate. */
@RefClass
export class PoolMgr extends BaseProfiler {
  static get Ins(): PoolMgr {
    return singleton(PoolMgr);
  }

  /** A spare instance of the class, or a new one. */
  impl<T extends IPoolInstance>(type: Concrete<T>): T {
    return Pool.impl(type);
  }

  /** Keeps the instance for the next caller; whoever gives it back stops using it at once. */
  recover(instance: IPoolInstance): void {
    Pool.recover(instance);
  }
}
