import { SDKMgr } from '#core/sdk/SDKMgr';
import { ON_SHOW_DATA_TYPE } from '#define/Client';
import { HangUpSystemProxy } from './HangUpSystemProxy';

/**
 * Helps a friend once if the player opened the game by this friend's link. Checks the player id in the link, because a
 * link may contain anything.
 */
export function handleFriendLink(): void {
  const query = SDKMgr.Ins.onShowQuery;
  const link = query[ON_SHOW_DATA_TYPE.HangUpBind];
  if (!link) return;
  query[ON_SHOW_DATA_TYPE.HangUpBind] = undefined;
  const playerId = Number(link.friendId);
  if (Number.isSafeInteger(playerId) && playerId > 0) {
    HangUpSystemProxy.Ins.ClickWeChatHangUpLinkRequest({ playerId });
  }
}
