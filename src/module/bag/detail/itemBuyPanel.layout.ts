import { frame, ink, label } from '#component/kit/basics';
import { itemCell, simpleItem } from '#component/kit/cells';
import { quantityChooser } from '#component/kit/forms';
import { columnWindow } from '#component/kit/frames';
import { list } from '#component/kit/lists';
import { layout, node } from '#engine/layout/kit';
import { commonButton } from '../../common/kit/buttons';
import { inColumn } from '../../common/kit/column';
import { entityBrief } from '../../common/kit/entities';

const width = 560;

export default layout(
  'resources/prefabs/view/entites/detai/itemBuyPanel',
  columnWindow({ title: '兑换', width: 640 }, [
    entityBrief('brief', { size: [width, 144] }),
    frame('tray', 'panel/biscuit', { size: [width, 136] }, [
      list('gp_reward', {
        gap: 12,
        component: 'BaseItem',
        item: itemCell('reward', { scale: 0.9, props: { touchEnable: true } }),
      }),
    ]),
    quantityChooser('mult_opt_group', { scale: 0.92 }),
    inColumn(
      node('gp_cost', { size: [width, 90] }, [
        label('lb_cost_tip', '兑换消耗', { style: { color: ink.soft } }),
        list('list_cost', { size: [300, 50], gap: 20, component: 'SimpleItem', item: simpleItem('cost') }),
      ]),
      2,
    ),
    commonButton('btn_ope', '兑换', { size: [260, 88] }),
    label('lb_limit', '', { style: { size: 22, color: ink.stress } }),
  ]),
);
