import { NNoticeLO } from '#config/tables/notice';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { md5Hex } from '#extension/base/md5Hex';
import { List } from '#extension/collection/List';

const KEY = 'Announcement';
const remembered = 3;

const seenNotices = (): List<string> => UserCacheMgr.Ins.getData<List<string>>(KEY) ?? new List<string>();

/** Returns a hash of the announcement's text. */
function digest(): string {
  let text = '';
  NNoticeLO.store.foreach((code, { point, desc }) => {
    text += `${code}${point}${desc}`;
  });
  return md5Hex(text);
}

/** Whether the player has seen the announcement as it is now. */
export const isNoticeSeen = (): boolean => seenNotices().contains(digest());

export function markNoticeSeen(): void {
  const seen = seenNotices();
  const present = digest();
  if (seen.contains(present)) return;
  seen.add(present);
  if (seen.length > remembered) seen.removeAt(0);
  UserCacheMgr.Ins.saveData(KEY, seen);
}
