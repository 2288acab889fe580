import { ClassUtils } from '#engine/base/ClassUtils';
import { Layout } from '#engine/layout/Layout';
import { AssetSlot } from '#extension/component/AssetSlot';
import { ResourceManager } from '#extension/resource/ResourceManager';
import type { View } from '#extension/view/View';
import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';

/** Keeps the common screen of fights loaded while the player is where such fights begin. */
export class FrameAhead {
  private readonly offered = new Set<EBattleType_Battle_Enum>();
  private readonly layout = new AssetSlot<Layout>(
    {
      find: (path) => ResourceManager.sInstance.getLoaded(path, Layout),
      load: (path, done) => ResourceManager.sInstance.load(path, Layout, done),
    },
    () => {},
  );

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
