/*
 * Supplies the skin, the account and the reward key of the video account's page, and leaves all
 * behaviour to `AccountPage`.
 */
import { VIDEO_ACCOUNT } from '#define/HostAccounts';
import { RefClass } from '#engine/base/ClassUtils';
import { AccountPage } from './AccountPage';

@RefClass
export class CommunityWelfareGameVideo extends AccountPage {
  override readonly skinName = 'communityWelfare/prefabs/CommunityWelfareGameVideo';
  protected readonly account = VIDEO_ACCOUNT;
  protected readonly rewards = 'CommunityVideoRewards';
}
