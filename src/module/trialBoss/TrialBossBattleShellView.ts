import { RefClass } from '#engine/base/ClassUtils';
import { BattleFrame } from '../battle/frame/BattleFrame';
import './TrialBossBox';

/** The screen of fights against a boss of the field or the world. */
@RefClass
export class TrialBossBattleShellView extends BattleFrame {
  override skinName = 'trial_boss/prefabs/view/trial_boss_battle_shell_view';
}
