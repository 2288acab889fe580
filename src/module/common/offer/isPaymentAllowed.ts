import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';

/**
 * Whether the host supports and allows payments. If not, hide everything that is sold for money, and everything that
 * leads there.
 */
export const isPaymentAllowed = (): boolean =>
  SDKMgr.Ins.sdk.supports('purchase') && !SDKMgr.Ins.isOn(PerformType.BlockRecharge);
