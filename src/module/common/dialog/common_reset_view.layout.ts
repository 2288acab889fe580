import { button, frame, label } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { columnWindow } from '#component/kit/frames';
import { scrollerList } from '#component/kit/lists';
import { layout } from '#engine/layout/kit';
import { buttonRow, costButton } from '../kit/buttons';

const width = 540;

export default layout(
  'resources/prefabs/view/common/common_reset_view',
  columnWindow({ title: '重置', width: 620, gap: 20 }, [
    label('tip_lb', '', { size: [width, 60], style: { overflow: 'resize-height', lineHeight: 36, size: 26 } }),
    frame('tray', 'panel/biscuit', { size: [width, 148] }, [
      scrollerList('reward_list', {
        size: [width - 28, 120],
        type: 'horizontal',
        gap: 12,
        component: 'BaseItem',
        props: { autoFitCenter: true },
        item: itemCell('reward', { props: { touchEnable: true } }),
      }),
    ]),
    buttonRow([costButton('cost', '重置'), button('confirmBtn', '重置', { size: [260, 88] })]),
  ]),
);
