/*
 * Shows the rows that paymentRows builds for the view's activity code and handles taps on them.
 * The status of a row decides whether a tap claims, leads to the recharge page or tells why there
 * is nothing to claim.
 */
import { JumpMgr } from '#core/jump/JumpMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ActCommonListView } from '../common/list/ActCommonListView';
import type { ActivityRow } from '../common/list/ActivityRow';
import { type PaymentCode, paymentRows } from './paymentRows';

/** A page with rewards for payments. */
@RefClass
export abstract class PaymentListView extends ActCommonListView {
  override getDataList(): ActivityRow[] {
    const btnFunc = (row: ActivityRow) => this.onBtnTap(row);
    // Rows with an offer pass through unchanged. The others are copied with a tap handler added.
    return paymentRows(this.code as PaymentCode).map((row) => (row.offer ? row : { ...row, btnFunc }));
  }

  override onBtnTap(row: ActivityRow): void {
    // Goes through claimRow so that a subclass can change the request, as ActView7 does.
    if (row.status === REWARD_STATUS.AVAILABLE) this.claimRow(row);
    else if (row.status === REWARD_STATUS.GO_RECHARGE) JumpMgr.Ins.jumpTo(Module.Recharge);
    else PopMgr.Ins.showReason(row.reason ?? '已领取');
  }
}
