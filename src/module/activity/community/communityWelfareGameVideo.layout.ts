/*
 * Describes the page for the official video account by passing its texts and its code picture to
 * the shared `accountLayout`.
 */
import { VIDEO_ACCOUNT } from '#define/HostAccounts';
import { accountLayout } from './accountElements';

export default accountLayout({
  skin: 'communityWelfare/prefabs/CommunityWelfareGameVideo',
  title: `关注官方视频号“${VIDEO_ACCOUNT}”`,
  benefits: ['每周五看官方直播，学新阵容', '用视频号直播游戏，每天领取开播奖励'],
  instructions: `搜索视频号“${VIDEO_ACCOUNT}”，或保存右边的二维码，用扫一扫打开，点击关注。`,
  codePicture: 'code2',
});
