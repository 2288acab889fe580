import {
  commonButton,
  itemCell,
  label,
  layout,
  listSheet,
  rewardList,
  sheet,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';
import { colorFilter, levelTabs, withRuneChewer } from './runeElements';

const caption = (name: string, text: string, at: [number, number]) =>
  label(name, text, { at, align: 'left', style: { size: 26, color: TEXT_COLORS.soft } });

const cell = itemCell('rune');
/** Cell with a rune. A tick marks the runes that will be taken apart. */
const selectableRune = {
  ...cell,
  children: [...cell.children!, sprite('chosen', 'toggle/check_on', { at: [40, 40], active: false })],
};

export default layout(
  'rune/prefabs/runeAllReSolveView',
  window({ title: '符文批量分解', size: [680, 1010] }, [
    caption('type_caption', '类型:', [-296, 410]),
    colorFilter({ at: [-66, 410] }),
    caption('level_caption', '等级:', [-296, 338]),
    levelTabs({ at: [-66, 338] }),
    listSheet('runeList', {
      at: [0, 92],
      size: [612, 398],
      background: 'biscuit',
      type: 'grid',
      gap: [30, 20],
      padding: [18, 18],
      choice: { selectType: 1 },
      item: selectableRune,
      empty: '暂无匹配符文',
    }),
    caption('gain_caption', '分解后可获得', [-296, -196]),
    ...withRuneChewer(
      sheet({ at: [0, -286], size: [612, 136], background: 'biscuit' }, [rewardList('gains', { cellScale: 0.9 })]),
      [150, -218],
    ),
    commonButton('resolveBtn', '分解', { at: [0, -416], size: [260, 88], skin: 'red' }),
  ]),
);
