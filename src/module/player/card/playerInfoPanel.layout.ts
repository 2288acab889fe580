import { button, iconButton, layout } from '#component/kit';
import {
  captionedButton,
  masterSection,
  playerCardWindow,
  playerFacts,
  playerIdentity,
  teamSection,
} from './playerCardElements';

const ownIdentity = playerIdentity([
  iconButton('btn_changeName', 'player/ui/edit', { at: [246, 42] }),
  button('btn_changeAvatar', '换头像', { at: [216, -26], size: [114, 50], skin: 'blue' }),
]);

const entries = [
  captionedButton('btn_setting', 'common_btn_shezhi', '设置'),
  captionedButton('btn_announce', 'common_btn_gonggao', '公告'),
  captionedButton('btn_kefu', 'common_btn_kefu', '客服'),
  captionedButton('btn_giftCode', 'common_btn_libaoma', '礼包码'),
  captionedButton('btn_switchServer', 'common_btn_xuanfu', '选服'),
  captionedButton('btn_bindPhone', 'common_btn_shouji', '手机绑定', { active: false }),
];

export default layout(
  'player/prefabs/PlayerInfoPanel',
  playerCardWindow('个人信息', [ownIdentity, playerFacts(), teamSection(), masterSection()], entries),
);
