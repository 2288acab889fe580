import { ClassUtils, type ConcreteClass } from '#engine/base/ClassUtils';
import { LogMgr } from '../event/LogMgr';

/**
 * Calls `onLoad` with a class of another feature as soon as the class is loaded, or `onFail` if its script can't be
 * loaded. Calls neither if the class doesn't exist. The returned function cancels both calls.
 */
export function whenClassLoaded<T>(
  className: string,
  onLoad: (type: ConcreteClass<T>) => void,
  onFail: () => void = () => {},
): () => void {
  let isWanted = ClassUtils.isKnown(className);
  if (isWanted) {
    ClassUtils.load<T>(className).then(
      (type) => isWanted && onLoad(type),
      (error) => {
        LogMgr.logError(`${className} can't be loaded:`, error);
        if (isWanted) onFail();
      },
    );
  }
  return () => {
    isWanted = false;
  };
}
