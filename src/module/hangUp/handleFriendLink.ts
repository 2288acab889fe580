import { SDKMgr } from '#core/sdk/SDKMgr';
import { ON_SHOW_DATA_TYPE } from '#define/Client';
import { HangUpSystemProxy } from './HangUpSystemProxy';

/**
 * If the player opened the game by a friend's link, helps that friend, once. The link may contain anything, so the id
 * is checked.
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
