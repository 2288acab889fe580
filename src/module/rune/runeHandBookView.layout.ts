import {
  frame,
  label,
  layout,
  listSheet,
  type NodeSpec,
  node,
  renderedBy,
  sprite,
  TEXT_COLORS,
  tab,
  tabBar,
  window,
} from '#component/kit';
import { colorFilter, levelFilter, runeAttrList, runePicture } from './runeElements';

const handBookRow = (): NodeSpec =>
  frame('entry', 'panel/card', { size: [604, 132] }, [
    node('runeGroup', {}, [runePicture(100, { at: [-240, 4] }), runeAttrList('attrList', 380, { at: [28, -20] })]),
    node('suitGroup', {}, [
      sprite('suitIcon', '', { at: [-240, 4], scale: 1.8 }),
      sprite('suitPicture', '', { at: [194, 3] }),
      label('suitDesc', '', {
        at: [-162, 0],
        align: 'left',
        size: [250, 32],
        style: { size: 23, color: TEXT_COLORS.stress },
      }),
      label('suitNeed', '', {
        at: [-162, -34],
        align: 'left',
        size: [250, 32],
        style: { size: 21, color: TEXT_COLORS.soft },
      }),
    ]),
    label('itemName', '', { at: [-162, 36], align: 'left', size: [420, 36], style: { size: 27 } }),
  ]);

export default layout(
  'rune/prefabs/runeHandBookView',
  window({ title: '宝典', size: [680, 730] }, [
    listSheet('bookList', {
      at: [0, -66],
      size: [624, 518],
      tabs: tabBar('sections', { at: [-304, 0], tab: tab(160), isStartAligned: true }),
      gap: 8,
      item: renderedBy(handBookRow(), 'RuneHandBookItemComp'),
      empty: '暂无符文',
    }),
    colorFilter({ at: [-150, 269] }),
    levelFilter('等级 5', { at: [244, 269] }),
  ]),
);
