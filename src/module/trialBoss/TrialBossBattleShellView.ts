import { RefClass } from '#engine/base/ClassUtils';
import { BattleFrame } from '../battle/frame/BattleFrame';
import './TrialBossBox';

/** Screen for fights against the field boss and the world boss. */
@RefClass
export class TrialBossBattleShellView extends BattleFrame {
  override skinName = 'trial_boss/prefabs/view/trial_boss_battle_shell_view';
}
