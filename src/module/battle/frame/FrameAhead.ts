/*
 * Holds one loaded layout per type of fight, from `add` until `remove` clears it.
 */
import { ClassUtils } from '#engine/base/ClassUtils';
import { AssetSlot } from '#extension/component/AssetSlot';
import type { View } from '#extension/view/View';
import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { layouts } from '../FightFiles';

/** Keeps the screens of fights loaded while the player is where such fights begin. */
export class FrameAhead {
  private readonly offered = new Map<EBattleType_Battle_Enum, AssetSlot>();

  add(type: EBattleType_Battle_Enum, viewName: string): void {
    const view = ClassUtils.getClass<View>(viewName);
    // Repeated calls keep the first slot, and calls aren't counted: a single `remove` ends the
    // hold.
    if (!view || this.offered.has(type)) return;
    const layout = new AssetSlot(layouts, () => {});
    layout.turn(true);
    // Creates a view only to read `skinName`, which is an instance field.
    layout.load(new view().skinName);
    this.offered.set(type, layout);
  }

  remove(type: EBattleType_Battle_Enum): void {
    this.offered.get(type)?.clear();
    this.offered.delete(type);
  }
}
