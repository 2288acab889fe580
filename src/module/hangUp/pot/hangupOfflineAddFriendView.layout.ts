/*
 * Lays out the window in which the player asks friends to help fill the pot for longer. It shows
 * the time left, a pool with a list of places for helpers, and the button that shares the link.
 * The component of each cell gets its nodes through references by name, so a node and its
 * reference must be renamed together, including `lb_tiem`.
 */
import {
  button,
  component,
  componentRef,
  frame,
  label,
  layout,
  list,
  node,
  row,
  sprite,
  TEXT_COLORS,
  window,
  withComponents,
} from '#component/kit';

const picturePath = (name: string): string => `hangup/ui/pot/${name}`;

/** A friend who helps, in a ring. A free place shows a placeholder. */
const friendCell = withComponents(
  node('friend', { size: [132, 250] }, [
    node('btn_frame', { at: [0, 57], size: [132, 132], components: [component('GameButton')] }, [
      sprite('nobody', picturePath('nobody')),
      sprite('icon', '', { size: [84, 84] }),
      sprite('ring', picturePath('ring')),
    ]),
    label('lb_name', '', { at: [0, -68], size: [130, 34], style: { size: 22, overflow: 'ellipsis' } }),
    frame('time', 'pill/dark', { at: [0, -104], size: [122, 36] }, [
      label('lb_tiem', '', { size: [110, 34], style: { size: 22, color: 0xc8ff7a } }),
    ]),
  ]),
  component('HangupOfflineAddFriendItem', {
    icon: componentRef('GameSprite', 'icon'),
    lb_name: componentRef('Label', 'lb_name'),
    lb_tiem: componentRef('Label', 'lb_tiem'),
    btn_frame: componentRef('GameButton', 'btn_frame'),
  }),
);

/**
 * The cells are 250 high, so the list around y = 29 reaches down to -96. The description's upper
 * edge is at -136 + 18 = -118, which leaves 22 between them.
 */
export default layout(
  'hangup/prefabs/view/hangupOfflineAddFriendView',
  window({ title: '好友助力', size: [648, 640] }, [
    row('time_left', { at: [0, 214], gap: 6 }, [
      sprite('clock', picturePath('clock')),
      label('lb_left', '挂机剩余：', { style: { size: 28 } }),
      label('lb_time', '', { style: { size: 32, color: TEXT_COLORS.stress } }),
    ]),
    sprite('pool', picturePath('pool'), { at: [0, 86] }),
    list('list_friend', { at: [0, 29], gap: 4, item: friendCell }),
    label('desc', '好友点开你的链接，这一盆就能多装一会儿', {
      at: [0, -136],
      size: [580, 36],
      style: { size: 25, color: TEXT_COLORS.soft },
    }),
    button('btn_confirm', '分享', { at: [0, -218], size: [260, 88] }),
  ]),
);
