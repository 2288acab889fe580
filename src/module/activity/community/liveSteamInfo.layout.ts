/*
 * Lays out the page that explains live streaming: three pictured steps, two numbered rules, a row
 * of rewards and the button that starts a stream.
 */
import { label, node, pinned, sprite } from '#component/kit';
import { goButton, heading, numberedTexts, rewardsRow, ui, welfarePage } from './communityElements';

/**
 * The steps are centred on the middle one, at x = -200, 0 and 200.
 */
const steps = ['一键开播', '边玩边播', '领取奖励'].map((text, i) =>
  node(`step${i}`, { at: [200 * i - 200, 0] }, [
    sprite('picture', ui(`step${i}`), { at: [0, 20] }),
    label('text', text, { at: [0, -76], style: { size: 27 } }),
  ]),
);

export default welfarePage(
  'communityWelfare/prefabs/LiveSteamInfo',
  [
    heading('直播享豪礼', 7),
    pinned(node('steps', { size: [600, 190] }, steps), { top: '15%' }),
    ...numberedTexts(['用视频号直播任何和游戏有关的内容', '每天累计直播时间，完成任务领取奖励'], 47, 8.5),
    heading('福 利', 69),
    rewardsRow(77.5),
  ],
  [goButton('一键开播')],
);
