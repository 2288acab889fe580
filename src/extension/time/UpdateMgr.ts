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

  private readonly updateHandlers = new SafeIterationSet<IUpdate>();
  private readonly lateUpdateHandlers = new SafeIterationSet<ILateUpdate>();

  onUpdate(dt: number): void {
    this.updateHandlers.visitAll(callUpdate, dt);
  }

  onLateUpdate(dt: number): void {
    this.lateUpdateHandlers.visitAll(callLateUpdate, dt);
  }

  addUpdateHandler(handler: IUpdate): void {
    this.updateHandlers.add(handler);
  }

  removeUpdateHandler(handler?: IUpdate | null): void {
    if (handler) this.updateHandlers.remove(handler);
  }

  addLateUpdateHandler(handler: ILateUpdate): void {
    this.lateUpdateHandlers.add(handler);
  }

  removeLateUpdateHandler(handler?: ILateUpdate | null): void {
    if (handler) this.lateUpdateHandlers.remove(handler);
  }
}

/**
 * Returns a function that catches the errors of a handler, so that other handlers still run. Only the first error of
 * each handler is logged.
 */
function catchErrors<T extends object>(call: (handler: T, dt: number) => void): (handler: T, dt: number) => void {
  const failedHandlers = new WeakSet<T>();
  return (handler, dt) => {
    try {
      call(handler, dt);
    } catch (error) {
      if (failedHandlers.has(handler)) return;
      failedHandlers.add(handler);
      LogMgr.logError(`${ClassUtils.getClassName(handler)} failed in a frame:`, error);
    }
  };
}
