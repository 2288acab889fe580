import { button, frame, ink, label } from '#component/kit/basics';
import { itemCell, simpleItem } from '#component/kit/cells';
import { quantityChooser } from '#component/kit/forms';
import { columnWindow } from '#component/kit/frames';
import { list } from '#component/kit/lists';
import { layout, node, part, partRef } from '#engine/layout/kit';
import { buttonRow, commonButton } from '../../common/kit/buttons';
import { inColumn } from '../../common/kit/column';
import { entityBrief } from '../../common/kit/entities';

const width = 560;

const way = frame('way', 'panel/card', { size: [width - 32, 92] }, [
  label('lb_way', '', { at: [28 - width / 2 + 12, 20], anchor: [0, 0.5], style: { size: 26 } }),
  label('lb_way_desc', '', { at: [28 - width / 2 + 12, -14], anchor: [0, 0.5], style: { size: 21, color: ink.soft } }),
  button('btn_go', '前往', { at: [188, 4], size: [120, 56], skin: 'green' }),
]);

const heading = (text: string) => label('heading', text, { size: [width, 34], style: { size: 26 } });

export default layout(
  'resources/prefabs/view/entites/detai/BaseItemDetailViewSkin',
  columnWindow({ title: '详情', width: 640 }, [
    entityBrief('brief', { size: [width, 144] }),
    label('lb_desc', '', {
      size: [width - 24, 60],
      style: { overflow: 'resize-height', horizontalAlign: 'left', lineHeight: 34 },
    }),
    node('gp_limit', { size: [width - 24, 60] }, [
      label('lb_limit', '请在活动期间进行兑换，活动结束后道具将无法使用', {
        size: [width - 24, 60],
        style: { size: 22, color: ink.warning },
      }),
    ]),
    list('gp_reward', {
      size: [300, 100],
      gap: 12,
      component: 'BaseItem',
      item: itemCell('reward', { scale: 0.88, props: { touchEnable: true } }),
    }),
    inColumn(
      node('gp_ways', { size: [width, 200] }, [
        heading('获取途径'),
        inColumn(
          frame('ways_bg', 'panel/biscuit', { size: [width, 120] }, [
            list('list_ways', {
              type: 'vertical',
              gap: 8,
              component: 'WayItem',
              item: { ...way, parts: [...way.parts!, part('WayItem', { attachData: [{ value: 'btn_go:go' }] })] },
            }),
          ]),
          0,
          16,
        ),
      ]),
      8,
    ),
    inColumn(
      node(
        'gp_sell',
        {
          size: [width, 200],
          parts: [
            part('ItemSale', {
              chooser: partRef('MultOptGroup', 'mult_opt_group'),
              prices: partRef('ListView', 'prices'),
            }),
          ],
        },
        [
          heading('出售可得'),
          list('prices', { size: [300, 50], component: 'SimpleItem', item: simpleItem('price') }),
          quantityChooser('mult_opt_group', { scale: 0.9 }),
        ],
      ),
      8,
    ),
    buttonRow([
      button('btn_source', '查看来源', { size: [216, 84], skin: 'blue' }),
      commonButton('btn_left', '出售', { skin: 'blue' }),
      commonButton('btn_right', '使用'),
    ]),
    button('quickAddResBtn', '数量+1000', { size: [152, 50], skin: 'brown' }),
  ]),
);
