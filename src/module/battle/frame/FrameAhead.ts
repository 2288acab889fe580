import { ClassUtils } from '#engine/base/ClassUtils';
import { AssetSlot } from '#extension/component/AssetSlot';
import type { View } from '#extension/view/View';
import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { layouts } from '../FightFiles';

/** Keeps the common screen of fights loaded while the player is where such fights begin. */
export class FrameAhead {
  private readonly offered = new Set<EBattleType_Battle_Enum>();
  private readonly layout = new AssetSlot(layouts, () => {});

  constructor(private readonly viewName: string) {}

  add(type: EBattleType_Battle_Enum): void {
    const view = ClassUtils.getClass<View>(this.viewName);
    if (view && this.offered.size === 0) {
      this.layout.turn(true);
      this.layout.load(new view().skinName);
    }
    this.offered.add(type);
  }

  remove(type: EBattleType_Battle_Enum): void {
    this.offered.delete(type);
    if (this.offered.size === 0) this.layout.clear();
  }
}
