import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { LoginMgr } from '#core/login/LoginMgr';
import { LoginMgrEventType } from '#core/login/LoginMgrEventType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { LoginCacheVo } from './LoginCacheVo';

const CACHE_KEY = 'LoginMgr';

export const DEFAULT_AGREEMENT = 'default';

/** Returns the name of the file with the agreement's texts. The host platform can set another file. */
export const getAgreementName = (): string =>
  String(SDKMgr.Ins.getPerformConfig(PerformType.UserAndPrivacy, '') || DEFAULT_AGREEMENT);

export const hasAgreed = (): boolean =>
  UserCacheMgr.Ins.getGlobalData<LoginCacheVo>(CACHE_KEY)?.agreement === getAgreementName();

export function acceptAgreement(): void {
  const record = new LoginCacheVo();
  record.agreement = getAgreementName();
  UserCacheMgr.Ins.saveGlobalData(CACHE_KEY, record);
  LoginMgr.Ins.dispatchEvent(LoginMgrEventType.AgreeProtocol);
}
