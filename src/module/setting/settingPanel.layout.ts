import { button, frame, ink, label, sprite } from '#component/kit/basics';
import { window } from '#component/kit/frames';
import { pillMarker, plainTab, tabBar } from '#component/kit/tabs';
import { layout, node, part, type Tree } from '#engine/layout/kit';

const heading = (name: string, text: string, y: number): Tree =>
  label(name, text, { at: [-272, y], anchor: [0, 0.5], style: { size: 28 } });

/** A switch: its ground, its knob, and what it says. */
const toggle = (name: string, caption: string, x: number): Tree =>
  node(`${name}_place`, { at: [x, 0] }, [
    label(`${name}_caption`, caption, { at: [0, 42], style: { size: 25 } }),
    node(name, { at: [0, -16], size: [128, 56], parts: [part('GameButton')] }, [
      sprite('ground', ''),
      sprite('knob', 'player/ui/sz_img_anjian'),
      label('state', '', { style: { size: 24, color: 0xffffff, outline: 3 } }),
    ]),
  ]);

export default layout(
  'player/prefabs/settingPanel',
  window({ title: '设置', size: [648, 740] }, [
    heading('lb_sound', '声音设置', 262),
    frame('sound', 'panel/biscuit', { at: [0, 166], size: [584, 144] }, [
      toggle('gp_music', '音乐', -190),
      toggle('gp_effect', '音效', 0),
      toggle('gp_shake', '震动', 190),
    ]),
    heading('lb_power', '省电设置', 54),
    frame('power', 'pill/biscuit', { at: [0, -2], size: [584, 62] }, [
      tabBar('gp_power', { gap: 4, tab: plainTab([138, 50]), marker: pillMarker() }),
    ]),
    button('btn_userAgreement', '用户协议', { at: [-148, -104], size: [260, 78], skin: 'blue' }),
    button('btn_privacyAgreement', '隐私政策', { at: [148, -104], size: [260, 78], skin: 'blue' }),
    node(
      'row',
      {
        at: [0, -202],
        size: [100, 78],
        parts: [part('Arrangement', { type: 'horizontal', resizeMode: 'container', spacingX: 36 })],
      },
      [
        button('btn_switchAccount', '切换账号', { size: [260, 78], skin: 'green' }),
        button('btn_announcement', '公告', { size: [260, 78], skin: 'green' }),
      ],
    ),
    label('lb_ver1', '', { at: [0, -296], style: { size: 22, color: ink.soft } }),
  ]),
);
