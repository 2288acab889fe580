import { ClassUtils, RefClass } from '#engine/base/ClassUtils';
import { SafeIterationSet } from '#engine/base/SafeIterationSet';
import { singleton } from '../base/singleton';
import { LogMgr } from '../event/LogMgr';

export interface IUpdate {
  /** `dt` is the length of the last frame in seconds. */
  onUpdate(dt: number): void;
}

export interface ILateUpdate {
  onLateUpdate(dt: number): void;
}

const callUpdate = catchErrors((handler: IUpdate, dt) => handler.onUpdate(dt));
const callLateUpdate = catchErrors((handler: ILateUpdate, dt) => handler.onLateUpdate(dt));

/** Calls all registered handlers in each frame of the main loop, in the order of their registration. */
@RefClass
export class UpdateMgr {
  static get Ins(): UpdateMgr {
    return singleton(UpdateMgr);
  }

  private readonly updates = new SafeIterationSet<IUpdate>();
  private readonly lateUpdates = new SafeIterationSet<ILateUpdate>();

  onUpdate(dt: number): void {
    this.updates.visitAll(callUpdate, dt);
  }

  onLateUpdate(dt: number): void {
    this.lateUpdates.visitAll(callLateUpdate, dt);
  }

  addUpdateHandler(handler: IUpdate): void {
    this.updates.add(handler);
  }

  removeUpdateHandler(handler?: IUpdate | null): void {
    if (handler) this.updates.remove(handler);
  }

  addLateUpdateHandler(handler: ILateUpdate): void {
    this.lateUpdates.add(handler);
  }

  removeLateUpdateHandler(handler?: ILateUpdate | null): void {
    if (handler) this.lateUpdates.remove(handler);
  }
}

/** Catches the errors of a handler, so that the others still run. Only its first error is logged. */
function catchErrors<T extends object>(call: (handler: T, dt: number) => void): (handler: T, dt: number) => void {
  const failed = new WeakSet<T>();
  return (handler, dt) => {
    try {
      call(handler, dt);
    } catch (error) {
      if (failed.has(handler)) return;
      failed.add(handler);
      LogMgr.logError(`${ClassUtils.getClassName(handler)} failed in a frame:`, error);
    }
  };
}
