/*
 * Places a tap layer over the screen and, after it, a card whose column ends with the unlock hint.
 */
import { balancingPupCard, column, layout, screen, tapLayer } from '#component/kit';
import { skillInfo, unlockHint } from './skillElements';

export default layout(
  'resources/prefabs/view/common/skillDetailView',
  screen([
    tapLayer('touchNode'),
    balancingPupCard(
      'bigBgImg',
      column('card', { background: 'panel/sheet', gap: 12, padding: [28, 28] }, [...skillInfo(), unlockHint()]),
    ),
  ]),
);
