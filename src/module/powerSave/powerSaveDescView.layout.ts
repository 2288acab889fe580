/*
 * Dims the whole screen and shows a title with a progress line below it. `lb_progress` starts
 * empty, and the scrim is pinned separately to cover every edge.
 */
import { common, everywhere, ink, label, pinned, sprite } from '#component/kit/basics';
import { layout, node } from '#engine/layout/kit';

export default layout(
  'powerSave/prefabs/view/powerSaveDescView',
  pinned(
    node('root', { size: [720, 1280] }, [
      pinned(sprite('mask', `${common}scrim/sleep`, { size: [720, 1280] }), everywhere),
      label('lb_title', '省电模式', { at: [0, 40], style: { size: 42, color: ink.light } }),
      label('lb_progress', '', { at: [0, -30], style: { size: 26, color: ink.lightSoft } }),
    ]),
    everywhere,
  ),
);
