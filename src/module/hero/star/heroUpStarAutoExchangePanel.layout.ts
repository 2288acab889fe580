import { commonButton, itemCell, layout, node, quantityChooser, richText, sprite, window } from '#component/kit';

const CELL_OPTIONS = { props: { touchEnable: true, isShowNumLabel: true } };

export default layout(
  'hero/prefabs/heroUpStarAutoExchangePanel',
  window({ title: '提示', size: [680, 600] }, [
    richText('tips', 600, { at: [0, 184], style: { fontSize: 26, lineHeight: 42, horizontalAlign: 'center' } }),
    node('exchange', { at: [0, 48] }, [
      itemCell('costItem', { at: [-120, 0], ...CELL_OPTIONS }),
      sprite('exchange_arrow', 'hero/ui/star/arrow'),
      itemCell('targetItem', { at: [120, 0], ...CELL_OPTIONS }),
    ]),
    quantityChooser('optGroup', { at: [0, -76] }),
    commonButton('useBtn', '使用', { at: [0, -200], size: [260, 88] }),
  ]),
);
