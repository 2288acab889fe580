import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { CommonEffectView, CommonEffectViewArgTyep } from './CommonEffectView';
import type { FightCapChange } from './FightUpEffect';

/** Effects that are shown above all screens. */
export class CommonEffectUtils {
  /** Shows how much the strength has changed. `change` is negative if the strength has fallen. */
  static playFightUpEffect(change: number, total: number): void {
    const data: FightCapChange = { change, total };
    const source = 'resources/prefabs/view/common/fightUpEffect';
    UIMgr.Ins.open(CommonEffectView, UILayerType.PopTip, { type: CommonEffectViewArgTyep.prefab, source, data });
  }

  /** Plays an effect once, in the middle of the darkened screen. */
  static playSpineEffect(source: string): void {
    UIMgr.Ins.open(CommonEffectView, UILayerType.PopTip, { type: CommonEffectViewArgTyep.spine, source, isDark: true });
  }
}
