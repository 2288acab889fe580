import { button, common, frame, label, sprite } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { columnWindow } from '#component/kit/frames';
import { scrollerList } from '#component/kit/lists';
import { layout, node } from '#engine/layout/kit';
import { buttonRow, costButton } from '../kit/buttons';
import { fightCap } from '../kit/widgets';

const width = 572;
const heading = (name: string, text: string) => label(name, text, { size: [width, 34], style: { size: 28 } });

const place = (index: number) =>
  node(`place${index}`, { at: [110 * (index - 3), 0], size: [104, 104] }, [
    sprite('empty', `${common}item_frame/empty`, { size: [104, 104] }),
    itemCell(`pos${index}`, { scale: 0.93, props: { touchEnable: true } }),
  ]);

export default layout(
  'resources/prefabs/view/common/common_stage_info_view',
  columnWindow({ title: '关卡信息', titleName: 'title_lb', width: 652, gap: 14 }, [
    heading('formation_title', '阵容'),
    frame('posGroup', 'panel/biscuit', { size: [width, 136] }, [1, 2, 3, 4, 5].map(place)),
    fightCap('fight'),
    heading('rewardTitle', '通关奖励'),
    frame('reward_bg', 'panel/biscuit', { size: [width, 136] }, [
      scrollerList('rewardList', {
        size: [width - 24, 112],
        type: 'horizontal',
        gap: 10,
        component: 'BaseItem',
        props: { autoFitCenter: true },
        item: itemCell('reward', { props: { touchEnable: true } }),
      }),
    ]),
    buttonRow([
      button('openChalListViewBtn', '挑战列表', { size: [216, 88], skin: 'blue' }),
      costButton('challengeBtn', '挑战', { skin: 'red', size: [280, 108] }),
    ]),
  ]),
);
