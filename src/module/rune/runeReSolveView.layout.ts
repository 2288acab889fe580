import {
  button,
  itemCell,
  label,
  layout,
  quantityChooser,
  rewardList,
  sheet,
  TEXT_COLORS,
  window,
} from '#component/kit';
import { withRuneChewer } from './runeElements';

export default layout(
  'rune/prefabs/runeReSolveView',
  window({ title: '符文分解', size: [680, 760] }, [
    itemCell('runeItem', { at: [0, 236] }),
    quantityChooser('optGroup', { at: [0, 128] }),
    label('gain_caption', '分解后可获得', {
      at: [-290, -20],
      align: 'left',
      style: { size: 26, color: TEXT_COLORS.soft },
    }),
    ...withRuneChewer(
      sheet({ at: [0, -120], size: [580, 140], background: 'biscuit' }, [rewardList('gains')]),
      [180, -50],
    ),
    button('resolveBtn', '分解', { at: [0, -264], size: [260, 88], skin: 'red' }),
  ]),
);
