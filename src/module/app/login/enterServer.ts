import { LoginMgr } from '#core/login/LoginMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { hasAgreed } from './agreement';
import { NoticeBoardPanel, NoticeContentType } from './NoticeBoardPanel';

/** Enters the chosen server, once the player has agreed to what the game asks for. */
export function enterServer(): void {
  if (hasAgreed()) LoginMgr.Ins.doConnectServer();
  else askForAgreement();
}

/** Whoever reads something else on the board may finish that first. */
export function askForAgreement(): void {
  if (hasAgreed() || UIMgr.Ins.isOpen(NoticeBoardPanel)) return;
  UIMgr.Ins.open(NoticeBoardPanel, UILayerType.View, { type: NoticeContentType.UserAndPrivacy });
}
