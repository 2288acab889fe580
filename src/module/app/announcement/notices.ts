import { NNoticeLO } from '#config/tables/notice';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { md5Hex } from '#extension/base/md5Hex';
import { List } from '#extension/collection/List';

const CACHE_KEY = 'Announcement';
const MAX_SEEN_NOTICES = 3;

const readSeenHashes = (): List<string> => UserCacheMgr.Ins.getData<List<string>>(CACHE_KEY) ?? new List<string>();

/** Returns a hash of the announcement's text. */
function hashAnnouncement(): string {
  let text = '';
  NNoticeLO.store.foreach((code, { point, desc }) => {
    text += `${code}${point}${desc}`;
  });
  return md5Hex(text);
}

/** Whether the player has seen the announcement as it is now. */
export const isNoticeSeen = (): boolean => readSeenHashes().contains(hashAnnouncement());

export function markNoticeSeen(): void {
  const seenHashes = readSeenHashes();
  const currentHash = hashAnnouncement();
  if (seenHashes.contains(currentHash)) return;
  seenHashes.add(currentHash);
  if (seenHashes.length > MAX_SEEN_NOTICES) seenHashes.removeAt(0);
  UserCacheMgr.Ins.saveData(CACHE_KEY, seenHashes);
}
