import { button, iconButton, layout } from '#component/kit';
import { card, entry, identity, master, playerFacts, team } from './parts';

const ownIdentity = identity([
  iconButton('btn_changeName', 'player/ui/edit', { at: [246, 42] }),
  button('btn_changeAvatar', '换头像', { at: [216, -26], size: [114, 50], skin: 'blue' }),
]);

const entries = [
  entry('btn_setting', 'common_btn_shezhi', '设置'),
  entry('btn_announce', 'common_btn_gonggao', '公告'),
  entry('btn_kefu', 'common_btn_kefu', '客服'),
  entry('btn_giftCode', 'common_btn_libaoma', '礼包码'),
  entry('btn_switchServer', 'common_btn_xuanfu', '选服'),
  entry('btn_bindPhone', 'common_btn_shouji', '手机绑定', { active: false }),
];

export default layout(
  'player/prefabs/PlayerInfoPanel',
  card('个人信息', [ownIdentity, playerFacts(), team(), master()], entries),
);
