import { SDKMgr } from '#core/sdk/SDKMgr';
import { ON_SHOW_DATA_TYPE } from '#define/Client';
import { PlayerHooks } from '../../player/PlayerHooks';

/**
 * Sends one friend request to the player whose invitation link opened the game. The id is checked, because links can
 * contain anything.
 */
export function handleInvitationLink(): void {
  const query = SDKMgr.Ins.onShowQuery;
  const friendId = Number(query[ON_SHOW_DATA_TYPE.AddFriend]?.friendId);
  query[ON_SHOW_DATA_TYPE.AddFriend] = undefined;
  if (Number.isSafeInteger(friendId) && friendId > 0) PlayerHooks.Ins.addFriend?.(friendId);
}
