import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';

/**
 * Whether the host supports and allows payments. If not, views must hide everything that is sold for money, and all
 * buttons that lead to it.
 */
export const isPaymentAllowed = (): boolean =>
  SDKMgr.Ins.sdk.supports('purchase') && !SDKMgr.Ins.isSwitchOn(PerformType.BlockRecharge);
