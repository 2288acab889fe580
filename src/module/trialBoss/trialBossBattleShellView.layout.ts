import { bindComponent, frame, label, layout, node, pinned, sprite } from '#component/kit';
import { battleScreen } from '../battle/frame/battleScreen';
import { bossWidgets } from '../battle/widgets/widgetLayouts';
import { uiPath } from './bossElements';

/** Number of rewards reached in this fight, above the banners of both sides. */
const rewardCounter = bindComponent(
  node('trial_boss_box', { size: [150, 84] }, [
    frame('box_ground', 'pill/cocoa', { at: [16, -6], size: [118, 50] }),
    sprite('box_img', uiPath('present4'), { at: [-42, 0] }),
    label('box_num_lb', '0', { at: [26, -4], style: { size: 32, color: 0xfff2a6, outline: 4 } }),
  ]),
  'TrialBossBox',
  { box_num_lb: 'Label', box_img: 'Node' },
);

export default layout(
  'trial_boss/prefabs/view/trial_boss_battle_shell_view',
  battleScreen([...bossWidgets(), pinned(rewardCounter, { top: 6, right: 90, isInSafeArea: true })]),
);
