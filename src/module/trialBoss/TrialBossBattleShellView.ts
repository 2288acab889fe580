import { RefClass } from '#engine/base/ClassUtils';
import { BattleFrame } from '../battle/frame/BattleFrame';
import './TrialBossBox';

/** Screen for fights against the trial boss and the server boss. */
@RefClass
export class TrialBossBattleShellView extends BattleFrame {
  override readonly skinName = 'trial_boss/prefabs/view/trial_boss_battle_shell_view';
}
