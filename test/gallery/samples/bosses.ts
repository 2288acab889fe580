import { HeroLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import type { BattleBossDescViewVo } from '#module/battle/boss/BattleBossDescView';
import type { Samples } from '../views';

export default {
  BattleBossTipView: { animation: 'ui_BOSSlaixi_1_01' },
  BattleBossDescView: (): BattleBossDescViewVo => {
    const isBoss = ({ avatarCode }: HeroLO) => AvatarLO.get(avatarCode)?.model === 'boss_vacuum';
    return { code: HeroLO.store.getValues().find(isBoss)?.code ?? 0 };
  },
} satisfies Samples;
