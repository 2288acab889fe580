import { button, ink, itemCell, label, layout, quantityChooser, rewardList, sheet, window } from '#component/kit';

export default layout(
  'rune/prefabs/runeReSolveView',
  window({ title: '符文分解', size: [680, 690] }, [
    itemCell('runeItem', { at: [0, 200] }),
    quantityChooser('optGroup', { at: [0, 92] }),
    label('gain_caption', '分解后可获得', { at: [0, 22], style: { size: 26, color: ink.soft } }),
    sheet({ at: [0, -76], size: [580, 140], ground: 'biscuit' }, [rewardList('gains')]),
    button('resolveBtn', '分解', { at: [0, -228], size: [260, 88], skin: 'red' }),
  ]),
);
