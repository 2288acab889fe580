/*
 * Lays out the row that `PopAttrView` shows for a changed attribute: icon, name and value on a
 * dark plate. The view finds these parts by name, so the names must match.
 */
import { everywhere, frame, ink, label, pinned, sprite } from '#component/kit/basics';
import { layout, node } from '#engine/layout/kit';

/**
 * Shared by both labels, which add only their color.
 */
const text = { size: 28, outline: 3.5, horizontalAlign: 'left' } as const;

export default layout(
  'resources/prefabs/view/popAttrView',
  pinned(
    node('root', { size: [720, 1280] }, [
      node('MsgRoot', { active: false }, [
        frame('ScaleRoot', 'pill/cocoa', { size: [340, 52] }, [
          sprite('icon', '', { at: [-130, 1], size: [44, 44] }),
          label('lb_name', '', { at: [-22, 0], size: [150, 44], style: { ...text, color: ink.light } }),
          label('lb_value', '', { at: [108, 0], size: [110, 44], style: { ...text, color: 0xc8ff7a } }),
        ]),
      ]),
    ]),
    everywhere,
  ),
);
