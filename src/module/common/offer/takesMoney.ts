import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';

/** Some hosts forbid payments, or know none: then nothing shows that has a price in money, neither goods nor what leads to them. */
export const takesMoney = (): boolean => SDKMgr.Ins.sdk.can('purchase') && !SDKMgr.Ins.isOn(PerformType.BlockRecharge);
