import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { TOGGLED_EVENT, type Toggle } from '#engine/form/Toggle';

/** Saves on the device whether the player has ticked a box, and restores it. */
export function rememberToggle(toggle: Toggle, key: string): void {
  const [isChecked] = UserCacheMgr.Ins.getData<boolean[]>(key) ?? [];
  toggle.isChecked = isChecked ?? false;
  const save = () => UserCacheMgr.Ins.saveData(key, [toggle.isChecked]);
  if (isChecked === undefined) save();
  toggle.node.on(TOGGLED_EVENT, save);
}
