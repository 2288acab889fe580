import { frame, hidden, ink, label, layout, screen, sprite } from '#component/kit';
import { ui } from '../pages/pageParts';

/** A strip torn out of the exercise book. */
const toast = hidden(
  frame('ScaleRoot', 'panel/card', { size: [520, 100] }, [
    sprite('icon', ui('tab_achievement'), { at: [-208, 3] }),
    label('title_lb', '', { at: [-160, 24], align: 'left', style: { size: 28 } }),
    label('desc_lb', '', {
      at: [-160, -16],
      align: 'left',
      size: [390, 34],
      style: { size: 23, color: ink.stress, overflow: 'shrink' },
    }),
  ]),
);

export default layout('task/prefabs/view/taskPopMsgView', screen([toast]));
