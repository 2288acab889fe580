import { hidden, layout, sprite } from '#component/kit';
import { card, entry, identity, master, playerFacts, team } from './parts';

const entries = [
  entry('btn_chat', 'common_btn_youjian', '发送邮件'),
  entry('btn_talk', 'common_btn_siliao', '私聊'),
  entry('btn_fight', 'common_btn_qiecuo', '切磋'),
  entry('btn_friend', 'common_btn_haoyou', '添加好友'),
  entry('btn_black', 'common_btn_lahei', '拉黑'),
];

export default layout(
  'player/prefabs/OtherPlayerInfoPanel',
  card('玩家信息', [identity(), playerFacts(), team(), master()], entries, [
    hidden(sprite('guest', 'pup/asleep', { at: [0, -352], scale: 0.9 })),
  ]),
);
