/*
 * With the debug switch on, copies three engine objects and the instances of the listed managers
 * into global variables. The managers are looked up by name at run time, so this code doesn't
 * import them.
 */
import { PerformType } from '#define/PerformType';
import { ClassUtils } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import { SDKMgr } from '../sdk/SDKMgr';

const MANAGER_NAMES = [
  'CommonModule',
  'UIMgr',
  'NoticeMgr',
  'ModuleMgr',
  'TimeMgr',
  'BattleMgr',
  'GMModule',
  'GuideModule',
  'BattleEffectPool',
  'NodeObjectFactory',
];

/** Makes the managers available in the browser's console under their class names, if the host enables it. */
export function initDebug(): void {
  if (!SDKMgr.Ins.isSwitchOn(PerformType.DebugOpen)) return;
  addDebug('ClassUtils', ClassUtils);
  addDebug('engine', engine);
  addDebug('pointer', pointer);
  for (const name of MANAGER_NAMES) {
    const type = ClassUtils.getClass(name);
    // A name without a registered class is skipped, so the list may contain managers that aren't
    // loaded.
    if (type) addDebug(name, Reflect.get(type, 'Ins'));
  }
}

function addDebug(name: string, value: unknown): void {
  Object.assign(globalThis, { [name]: value });
}
