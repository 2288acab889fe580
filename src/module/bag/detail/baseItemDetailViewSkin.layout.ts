/*
 * Describes the large detail window as one column, from the brief at the top to the signpost with
 * the sources at the bottom. View code finds the nodes by the names given here, so a renamed node
 * needs the same change there.
 */
import {
  bindComponent,
  button,
  buttonRow,
  column,
  columnWindow,
  commonButton,
  componentRef,
  entityBrief,
  label,
  layout,
  list,
  node,
  paragraph,
  quantityChooser,
  rewardList,
  simpleItem,
  TEXT_COLORS,
} from '#component/kit';
import { signpost } from './signpostElements';

/**
 * Leaves 88 of the window's 648 pixels free at the sides.
 */
const WIDTH = 560;

const heading = (text: string) => label('heading', text, { size: [WIDTH, 34], style: { size: 26 } });

/**
 * `ItemSale` is bound to this group further down. Its `prices` field has the name of the list
 * node, but `chooser` needs an explicit reference because its node is called `mult_opt_group`.
 */
const saleGroup = column('gp_sell', { gap: 8, size: [WIDTH, 200] }, [
  heading('出售可得'),
  list('prices', { size: [300, 50], item: simpleItem('price') }),
  quantityChooser('mult_opt_group', { scale: 0.9 }),
]);

export default layout(
  'resources/prefabs/view/entites/detai/BaseItemDetailViewSkin',
  columnWindow({ title: '详情', width: 648 }, [
    entityBrief('brief', { size: [WIDTH, 144] }),
    paragraph('lb_desc', WIDTH - 24, { style: { lineHeight: 34 } }),
    node('gp_limit', { size: [WIDTH - 24, 60] }, [
      label('lb_limit', '请在活动期间进行兑换，活动结束后道具将无法使用', {
        size: [WIDTH - 24, 60],
        style: { size: 22, color: TEXT_COLORS.warning },
      }),
    ]),
    rewardList('gp_reward', { size: [300, 100], cellScale: 0.88 }),
    bindComponent(
      saleGroup,
      'ItemSale',
      { prices: 'ListView' },
      { chooser: componentRef('MultOptGroup', 'mult_opt_group') },
    ),
    buttonRow([
      button('btn_source', '查看来源', { skin: 'blue' }),
      commonButton('btn_left', '出售', { skin: 'blue' }),
      commonButton('btn_right', '使用'),
    ]),
    button('quickAddResBtn', '数量+1000', { size: [152, 50], skin: 'brown' }),
    signpost('gp_ways'),
  ]),
);
