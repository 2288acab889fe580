import { ClassUtils, type Concrete } from '#engine/base/ClassUtils';
import { LogMgr } from '../event/LogMgr';

/** Calls `use` with a class of another feature as soon as it is there: never while nobody has built it, nor after the result. */
export function whenLoaded<T>(className: string, use: (type: Concrete<T>) => void): () => void {
  let isWanted = ClassUtils.isKnown(className);
  if (isWanted) {
    ClassUtils.load<T>(className).then(
      (type) => isWanted && use(type),
      (error) => LogMgr.logError(`${className} can't be loaded:`, error),
    );
  }
  return () => {
    isWanted = false;
  };
}
