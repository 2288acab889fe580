import {
  button,
  buttonRow,
  columnWindow,
  costButton,
  fightCap,
  label,
  layout,
  rewardTray,
  sheet,
  teamPennant,
} from '#component/kit';
import { FORMATION_SIZE } from '#define/Hero';
import { formationPlace } from '../hero/formationPlace';

const width = 572;
const heading = (name: string, text: string) => label(name, text, { size: [width, 34], style: { size: 28 } });

/** As they come towards the player: the first two in front, at the left. */
const places = Array.from({ length: FORMATION_SIZE }, (_, i) =>
  formationPlace(`pos${i + 1}`, {
    at: [[-218, -112, 10, 116, 222][i], -28],
    isSmall: true,
    isNameLow: i % 2 > 0,
    props: { flipX: true },
  }),
);

export default layout(
  'resources/prefabs/view/common/common_stage_info_view',
  columnWindow({ title: '关卡信息', titleName: 'title_lb', width: 652, gap: 14 }, [
    heading('formation_title', '阵容'),
    sheet({ size: [width, 236], ground: 'biscuit' }, places),
    fightCap('fight'),
    heading('rewardTitle', '通关奖励'),
    rewardTray('rewardList', { size: [width, 136] }),
    teamPennant('team'),
    buttonRow([
      button('openChalListViewBtn', '挑战列表', { size: [216, 88], skin: 'blue' }),
      costButton('challengeBtn', '挑战', { skin: 'red', size: [280, 108] }),
    ]),
  ]),
);
