import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { CommonEffectView, CommonEffectViewArgTyep } from './CommonEffectView';
import type { FightChange } from './FightUpEffect';

/** Effects that belong to no screen. */
export class CommonEffectUtils {
  /** `change` is negative when the capacity fell. */
  static playFightUpEffect(change: number, total: number): void {
    const data: FightChange = { change, total };
    const source = 'resources/prefabs/view/common/fightUpEffect';
    UIMgr.Ins.open(CommonEffectView, UILayerType.PopTip, { type: CommonEffectViewArgTyep.prefab, source, data });
  }

  /** Plays an effect of the interface once, in the middle of the darkened screen. */
  static playSpineEffect(source: string): void {
    UIMgr.Ins.open(CommonEffectView, UILayerType.PopTip, { type: CommonEffectViewArgTyep.spine, source, isDark: true });
  }
}
