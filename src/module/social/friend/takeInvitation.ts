import { SDKMgr } from '#core/sdk/SDKMgr';
import { ON_SHOW_DATA_TYPE } from '#define/Client';
import { PlayerLinks } from '../../player/PlayerLinks';

/** Whoever opened the game by a player's invitation asks him, once. Links come from outside and may say anything. */
export function takeInvitation(): void {
  const query = SDKMgr.Ins.onShowQuery;
  const friendId = Number(query[ON_SHOW_DATA_TYPE.AddFriend]?.friendId);
  query[ON_SHOW_DATA_TYPE.AddFriend] = undefined;
  if (Number.isSafeInteger(friendId) && friendId > 0) PlayerLinks.Ins.addFriend?.(friendId);
}
