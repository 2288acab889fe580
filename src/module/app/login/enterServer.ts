import { LoginMgr } from '#core/login/LoginMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { hasAgreed } from './agreement';
import { NoticeBoardPanel, NoticeContentType } from './NoticeBoardPanel';

/** Enters the chosen server, or asks for the agreement first if the player hasn't accepted it. */
export function enterServer(): void {
  if (hasAgreed()) LoginMgr.Ins.doConnectServer();
  else askForAgreement();
}

/**
 * Opens the agreement if the player hasn't accepted it yet. Does nothing while the notice board is open, so that the
 * player can finish reading.
 */
export function askForAgreement(): void {
  if (hasAgreed() || UIMgr.Ins.isOpen(NoticeBoardPanel)) return;
  UIMgr.Ins.open(NoticeBoardPanel, UILayerType.View, { type: NoticeContentType.UserAndPrivacy });
}
