/*
 * Lays out the page that presents the official game club, with four numbered reasons to join, a
 * row of rewards and the button to the club.
 */
import { GAME_TITLE } from '#define/GameTitle';
import { goButton, heading, numberedTexts, rewardsRow, welfarePage } from './communityElements';

export default welfarePage(
  'communityWelfare/prefabs/CommunityWelfareGameClub',
  [
    heading(`关注《${GAME_TITLE}》官方游戏圈`, 7),
    ...numberedTexts(
      [
        '每天逛一逛，饼干和钻石天天领',
        '晒阵容、聊攻略，高手都在圈里',
        '版本消息和活动预告抢先知道',
        '给玩伴点赞评论，大家一起转圈圈',
      ],
      19,
      10.5,
    ),
    heading('福 利', 64),
    rewardsRow(74),
  ],
  [goButton('进入游戏圈')],
);
