import { ClassUtils } from '#engine/base/ClassUtils';
import { LogMgr } from '#extension/event/LogMgr';
import type { UILayerType } from '#extension/view/layers';
import type { View } from '#extension/view/View';
import { UIMgr } from '../manager/UIMgr';

/**
 * Opens the view of a tip by name, since these views belong to features. It stays open when all views are closed, so
 * that a message shown just before can be read.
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
