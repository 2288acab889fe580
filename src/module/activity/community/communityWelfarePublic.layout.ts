/*
 * Describes the page for the official public account through the shared `accountLayout`, with
 * three benefits and its own code picture.
 */
import { PUBLIC_ACCOUNT } from '#define/HostAccounts';
import { accountLayout } from './accountElements';

export default accountLayout({
  skin: 'communityWelfare/prefabs/CommunityWelfarePublic',
  title: `关注官方公众号“${PUBLIC_ACCOUNT}”`,
  benefits: ['回复“关注有礼”，领取专属礼包', '版本公告第一时间送到', '狗将故事和攻略每周更新'],
  instructions: `搜索公众号“${PUBLIC_ACCOUNT}”，或保存右边的二维码，用扫一扫打开。关注后回复“关注有礼”，即可领取专属礼包。`,
  codePicture: 'code1',
});
