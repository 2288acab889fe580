import { hidden, label, layout, row, screen, sprite, TEXT_COLORS } from '#component/kit';
import { uiPath } from '../pages/taskPageElements';

/** Toast, drawn as a torn strip of an exercise book. */
const toast = hidden(
  row('ScaleRoot', { background: 'panel/card', size: [0, 56], padding: [18, 0], gap: 12 }, [
    sprite('icon', uiPath('tab_achievement'), { size: [42, 42] }),
    label('title_lb', '', { style: { size: 25 } }),
    label('desc_lb', '', { style: { size: 23, color: TEXT_COLORS.stress } }),
  ]),
);

export default layout('task/prefabs/view/taskPopMsgView', screen([toast]));
