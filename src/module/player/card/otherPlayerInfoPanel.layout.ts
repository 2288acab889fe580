import { hidden, layout, sprite } from '#component/kit';
import {
  captionedButton,
  masterSection,
  playerCardWindow,
  playerFacts,
  playerIdentity,
  teamSection,
} from './playerCardElements';

const entries = [
  captionedButton('btn_chat', 'common_btn_youjian', '发送邮件'),
  captionedButton('btn_talk', 'common_btn_siliao', '私聊'),
  captionedButton('btn_fight', 'common_btn_qiecuo', '切磋'),
  captionedButton('btn_friend', 'common_btn_haoyou', '添加好友'),
  captionedButton('btn_black', 'common_btn_lahei', '拉黑'),
];

export default layout(
  'player/prefabs/OtherPlayerInfoPanel',
  playerCardWindow('玩家信息', [playerIdentity(), playerFacts(), teamSection(), masterSection()], entries, [
    hidden(sprite('guest', 'pup/asleep', { at: [0, -352], scale: 0.9 })),
  ]),
);
