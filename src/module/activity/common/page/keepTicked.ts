import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { type Toggle, toggled } from '#engine/form/Toggle';

/** The device remembers how a player has left a box to tick. */
export function keepTicked(toggle: Toggle, key: string): void {
  const [isChecked] = UserCacheMgr.Ins.getData<boolean[]>(key) ?? [];
  toggle.isChecked = isChecked ?? false;
  const save = () => UserCacheMgr.Ins.saveData(key, [toggle.isChecked]);
  if (isChecked === undefined) save();
  toggle.node.on(toggled, save);
}
