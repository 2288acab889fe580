import { LoginMgr } from '#core/login/LoginMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { hasAgreed } from './agreement';
import { NoticeBoardPanel, NoticeContentType } from './NoticeBoardPanel';

/** Enters the chosen server, once the player has agreed to what the game asks for. */
export function enterServer(): void {
  if (hasAgreed()) LoginMgr.Ins.doConnectServer();
  else UIMgr.Ins.open(NoticeBoardPanel, UILayerType.View, { type: NoticeContentType.UserAndPrivacy });
}
