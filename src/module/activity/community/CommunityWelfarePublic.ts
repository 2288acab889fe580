/*
 * Supplies the skin, the account and the reward key of the public account's page, whose behaviour
 * comes from `AccountPage`.
 */
import { PUBLIC_ACCOUNT } from '#define/HostAccounts';
import { RefClass } from '#engine/base/ClassUtils';
import { AccountPage } from './AccountPage';

@RefClass
export class CommunityWelfarePublic extends AccountPage {
  override readonly skinName = 'communityWelfare/prefabs/CommunityWelfarePublic';
  protected readonly account = PUBLIC_ACCOUNT;
  protected readonly rewards = 'CommunityAccountRewards';
}
