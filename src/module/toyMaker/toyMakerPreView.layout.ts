import {
  column,
  frame,
  label,
  layout,
  list,
  renderedBy,
  richText,
  scroller,
  TEXT_COLORS,
  tab,
  tabBar,
  window,
} from '#component/kit';
import { GROUP_WIDTH, prizeGroup } from './prizeGroup';

const otherPrize = renderedBy(
  frame('other', 'panel/value', { size: [GROUP_WIDTH, 46] }, [
    label('attrName', '', { at: [20 - GROUP_WIDTH / 2, 0], align: 'left', style: { size: 24 } }),
    label('chance', '', {
      at: [GROUP_WIDTH / 2 - 20, 0],
      align: 'right',
      style: { size: 24, color: TEXT_COLORS.stress },
    }),
  ]),
  'ToyOtherShowItemComp',
);

const hintLabel = (name: string, text: string) => label(name, text, { style: { size: 24, color: TEXT_COLORS.soft } });

export default layout(
  'toyMaker/prefabs/view/toyMakerPreView',
  window({ title: '奖励预览', size: [680, 1010] }, [
    tabBar('tabs', { at: [0, 418], tab: tab(216) }),
    frame('sheet', 'panel/tabbed', { at: [0, -38], size: [616, 850] }, [
      scroller(
        'prizes',
        { size: [GROUP_WIDTH + 12, 830] },
        column('prizes_content', { anchor: [0.5, 1], gap: 12, padding: [0, 10], size: [GROUP_WIDTH, 800] }, [
          hintLabel('toys_hint', '以下为各品质物品预览'),
          list('groups', { type: 'vertical', gap: 12, item: prizeGroup }),
          richText('others_hint', GROUP_WIDTH, {
            style: {
              horizontalAlign: 'center',
              string: '<color=#62351c>其他道具</color> <color=#8a5432>获得概率如下</color>',
            },
          }),
          list('others', { type: 'vertical', gap: 8, item: otherPrize }),
        ]),
      ),
    ]),
    label('close_hint', '点击空白区域关闭', {
      at: [0, -560],
      style: { size: 24, color: TEXT_COLORS.light, outline: 3 },
    }),
  ]),
);
