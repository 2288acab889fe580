import { ClassUtils } from '#engine/base/ClassUtils';
import { LogMgr } from '#extension/event/LogMgr';
import type { UILayerType } from '#extension/view/layers';
import type { View } from '#extension/view/View';
import { UIMgr } from '../manager/UIMgr';

/**
 * Opens the view of a tip by its class name, because the class belongs to a feature and can't be imported here. The tip
 * stays open when all other views are closed, so that the player can finish reading it.
 */
export function openTip<D>(viewName: string, layer: UILayerType, data: D): void {
  const type = ClassUtils.getClass<View<D>>(viewName);
  if (!type) {
    LogMgr.logWarning('[openTip]', `There is no view "${viewName}"`);
    return;
  }
  UIMgr.Ins.addCloseExclude(type);
  UIMgr.Ins.open(type, layer, data);
}
