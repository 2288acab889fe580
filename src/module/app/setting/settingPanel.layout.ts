import {
  button,
  buttonRow,
  component,
  frame,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  pillMarker,
  plainTab,
  sheet,
  sprite,
  TEXT_COLORS,
  tabBar,
  window,
} from '#component/kit';

const heading = (name: string, text: string, y: number): NodeSpec =>
  label(name, text, { at: [-272, y], align: 'left', style: { size: 28 } });

/** Switch with a caption and a picture. While the switch is off, a sleeping pup replaces the picture. */
const toggle = (name: string, caption: string, picture: string, x: number): NodeSpec =>
  node(`${name}_place`, { at: [x, 0] }, [
    sprite(`${name}_on`, `player/ui/heard_${picture}`, { at: [0, 58] }),
    hidden(sprite(`${name}_off`, 'pup/asleep', { at: [0, 46], scale: 0.5 })),
    label(`${name}_caption`, caption, { at: [0, -18], style: { size: 25 } }),
    node(name, { at: [0, -72], size: [128, 56], components: [component('GameButton')] }, [
      sprite('ground', ''),
      sprite('knob', 'player/ui/sz_img_anjian'),
      label('state', '', { style: { size: 24, color: 0xffffff, outline: 3 } }),
    ]),
  ]);

const wideButton = (name: string, caption: string, skin: 'blue' | 'green'): NodeSpec =>
  button(name, caption, { size: [260, 78], skin });

export default layout(
  'player/prefabs/settingPanel',
  window({ title: '设置', size: [648, 840] }, [
    heading('lb_sound', '声音设置', 312),
    sheet({ at: [0, 166], size: [584, 244], background: 'biscuit' }, [
      toggle('gp_music', '音乐', 'music', -190),
      toggle('gp_effect', '音效', 'effect', 0),
      toggle('gp_shake', '震动', 'shake', 190),
    ]),
    heading('lb_power', '省电设置', 4),
    frame('power', 'pill/biscuit', { at: [0, -52], size: [584, 62] }, [
      tabBar('gp_power', { gap: 4, tab: plainTab([138, 50]), marker: pillMarker() }),
    ]),
    buttonRow(
      [wideButton('btn_userAgreement', '用户协议', 'blue'), wideButton('btn_privacyAgreement', '隐私政策', 'blue')],
      {
        at: [0, -154],
      },
    ),
    buttonRow([wideButton('btn_switchAccount', '切换账号', 'green'), wideButton('btn_announcement', '公告', 'green')], {
      at: [0, -252],
    }),
    label('lb_ver1', '', { at: [0, -346], style: { size: 22, color: TEXT_COLORS.soft } }),
  ]),
);
