import {
  frame,
  joyBackdrop,
  label,
  layout,
  node,
  part,
  pinned,
  screen,
  sprite,
  tapLayer,
  withParts,
} from '#component/kit';

const outlined = { color: 0xfff8e2, outline: 5, outlineColor: 0x8e1b12 };

export default layout(
  'trial_boss/prefabs/view/trial_boss_new_record_view',
  screen([
    joyBackdrop(120),
    tapLayer('touch_layer'),
    node('model', { at: [0, -70], scale: 1, parts: [part('RoleSpine'), part('HeroDynamicModel', { isStatic: true })] }),
    withParts(
      frame('record_mark', 'pill/red', { at: [190, 300], angle: -12, size: [190, 72] }, [
        label('record_lb', '新纪录', { at: [0, 3], style: { size: 38, ...outlined } }),
      ]),
      part('PopUp', { delay: 0.3 }),
    ),
    sprite('plate', 'pill/dark', { at: [0, -190], size: [480, 150] }, { type: 'sliced' }),
    label('caption', '今日最高伤害', { at: [0, -156], style: { size: 30, color: 0xffe3b8 } }),
    label('damage_lb', '', { at: [0, -212], style: { size: 66, ...outlined, color: 0xfff2a6 } }),
    pinned(label('hint', '点击任意空白关闭', { style: { size: 24, color: 0xffe3b8 } }), { bottom: 120 }),
  ]),
);
