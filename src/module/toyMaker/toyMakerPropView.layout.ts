import { button, frame, itemCell, label, layout, node, richText, sprite, type Tree, window } from '#component/kit';

const step = (name: string, caption: string, x: number): Tree =>
  button(name, caption, { at: [x, -86], size: [92, 62], skin: 'brown' });

export default layout(
  'toyMaker/prefabs/view/toyMakerPropView',
  window({ title: '普通抓取', titleName: 'viewTitle', size: [620, 620] }, [
    sprite('viewBg', '', { at: [0, 108], size: [556, 250] }),
    itemCell('base_item', { at: [0, 120], props: { touchEnable: true } }),
    step('m10', '-10', -222),
    step('m1', '-', -122),
    sprite('ediBg', '', { at: [0, -83], size: [136, 62] }),
    label('ediLabel', '', { at: [0, -82], size: [120, 50], style: { size: 32, color: 0xffffff, outline: 3.6 } }),
    step('a1', '+', 122),
    step('a10', '+10', 222),
    frame('tips', 'panel/leather', { at: [0, 12], size: [520, 58] }),
    label('costTips', '', { at: [0, 14], size: [490, 40], style: { size: 24 } }),
    node('exchangeTips', { at: [0, 14] }, [richText('toyMakerTips', 0, { style: { fontSize: 24, color: 0xfff6dc } })]),
    button('cancelBtn', '取消', { at: [-136, -204], size: [216, 88], skin: 'blue' }),
    button('confirmBtn', '确定', { at: [136, -204], size: [216, 88] }),
  ]),
);
