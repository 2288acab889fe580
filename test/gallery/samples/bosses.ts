import type { BattleBossDescViewVo } from '#module/battle/boss/BattleBossDescView';
import { unitCodeOf } from '../../harness/fights';
import type { Samples } from '../views';

export default {
  BattleBossTipView: { animation: 'ui_BOSSlaixi_1_01' },
  BattleBossDescView: (): BattleBossDescViewVo => ({ code: unitCodeOf('boss_vacuum') }),
} satisfies Samples;
