import {
  button,
  buttonRow,
  columnWindow,
  costButton,
  fightCap,
  itemCell,
  label,
  layout,
  node,
  rewardTray,
  sheet,
  sprite,
} from '#component/kit';

const width = 572;
const heading = (name: string, text: string) => label(name, text, { size: [width, 34], style: { size: 28 } });

const place = (index: number) =>
  node(`place${index}`, { at: [110 * (index - 3), 0], size: [104, 104] }, [
    sprite('empty', 'item_frame/empty', { size: [104, 104] }),
    itemCell(`pos${index}`, { scale: 0.93, props: { touchEnable: true } }),
  ]);

export default layout(
  'resources/prefabs/view/common/common_stage_info_view',
  columnWindow({ title: '关卡信息', titleName: 'title_lb', width: 652, gap: 14 }, [
    heading('formation_title', '阵容'),
    sheet({ size: [width, 136], ground: 'biscuit' }, [1, 2, 3, 4, 5].map(place)),
    fightCap('fight'),
    heading('rewardTitle', '通关奖励'),
    rewardTray('rewardList', { size: [width, 136] }),
    buttonRow([
      button('openChalListViewBtn', '挑战列表', { size: [216, 88], skin: 'blue' }),
      costButton('challengeBtn', '挑战', { skin: 'red', size: [280, 108] }),
    ]),
  ]),
);
