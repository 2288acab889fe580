import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';

/** Some hosts forbid payments: then nothing shows that has a price in money, neither goods nor what leads to them. */
export const takesMoney = (): boolean => !SDKMgr.Ins.getPerformConfig(PerformType.BlockRecharge);
