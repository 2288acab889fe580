import { column, layout, screen, tapLayer } from '#component/kit';
import { skillInfo, unlockLine } from './skillParts';

export default layout(
  'resources/prefabs/view/common/skillDetailView',
  screen([
    tapLayer('touchNode'),
    column('bigBgImg', { ground: 'panel/sheet', gap: 12, padding: [28, 28] }, [...skillInfo(), unlockLine()]),
  ]),
);
