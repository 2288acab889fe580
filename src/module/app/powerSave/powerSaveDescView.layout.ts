import { everywhere, ink, label, layout, pinned, screen, sprite } from '#component/kit';

export default layout(
  'powerSave/prefabs/view/powerSaveDescView',
  screen([
    pinned(sprite('mask', 'scrim/sleep', { size: [720, 1280] }), everywhere),
    label('lb_title', '省电模式', { at: [0, 40], style: { size: 42, color: ink.light } }),
    label('lb_progress', '', { at: [0, -30], style: { size: 26, color: ink.lightSoft } }),
  ]),
);
