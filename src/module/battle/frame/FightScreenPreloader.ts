import { ClassUtils } from '#engine/base/ClassUtils';
import { Prefab } from '#engine/layout/Prefab';
import { type AssetSlot, assetSourceOf, preloadAsset } from '#extension/component/AssetSlot';
import type { View } from '#extension/view/View';
import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';

/** Keeps the screens of fights loaded while the player is in a view that leads to such fights. */
export class FightScreenPreloader {
  private readonly slotsByType = new Map<EBattleType_Battle_Enum, AssetSlot>();

  add(type: EBattleType_Battle_Enum, viewName: string): void {
    const view = ClassUtils.getClass<View>(viewName);
    if (!view || this.slotsByType.has(type)) return;
    this.slotsByType.set(type, preloadAsset(assetSourceOf(Prefab), new view().skinName));
  }

  remove(type: EBattleType_Battle_Enum): void {
    this.slotsByType.get(type)?.clear();
    this.slotsByType.delete(type);
  }
}
