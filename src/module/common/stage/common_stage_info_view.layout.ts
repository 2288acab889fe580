/*
 * Lays out the window that previews a stage, from the enemy scene at the top down to the row with
 * the challenge buttons.
 */
import {
  button,
  buttonRow,
  columnWindow,
  costButton,
  fightCap,
  label,
  layout,
  rewardTray,
  teamPennant,
} from '#component/kit';
import { enemyLineup } from './enemyLineup';

/**
 * The section title and the reward tray share this width, so both span 548 of the window's 624.
 */
const WIDTH = 548;
const sectionTitle = (name: string, text: string) => label(name, text, { size: [WIDTH, 34], style: { size: 28 } });

export default layout(
  'resources/prefabs/view/common/common_stage_info_view',
  columnWindow({ title: '关卡信息', titleName: 'title_lb', width: 624, gap: 14, scene: enemyLineup() }, [
    fightCap('fight'),
    sectionTitle('rewardTitle', '通关奖励'),
    rewardTray('rewardList', { size: [WIDTH, 136] }),
    teamPennant('team'),
    buttonRow([
      button('openChalListViewBtn', '挑战列表', { size: [216, 88], skin: 'blue' }),
      costButton('challengeBtn', '挑战', { skin: 'red', size: [280, 108] }),
    ]),
  ]),
);
