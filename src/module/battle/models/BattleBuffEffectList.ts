import { BuffEffectPosition } from '#define/Buff';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { EffectLayerBtType } from '#rules/battle/nodes/effectData';
import type { BaseEffect } from '../effects/BaseEffect';
import { BattleEffectPool } from '../effects/BattleEffectPool';
import { BattleExpressionBuffMgr } from './BattleExpressionBuffMgr';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleBuffEffectList: BattleBuffEffectList;
  }
}

/** Effects that mark the buffs of a unit. They are attached to its nodes, so they move with it. */
@RefClass
export class BattleBuffEffectList extends BaseComponent {
  topNode: Node | null = null;
  hitNode: Node | null = null;
  backNode: Node | null = null;
  rootNode: Node | null = null;
  bottomNode: Node | null = null;
  /** Effects by name. If several buffs have the same effect, it is shown only once. */
  private readonly effectsByName = new Map<string, BaseEffect>();

  updateList(buffs: BattleEntityData['buffs'], scale: number): void {
    for (const [name, effect] of this.effectsByName) {
      if (!buffs.some(({ config }) => config?.modelId === name)) this.remove(name, effect);
    }
    for (const { config } of buffs) {
      if (!config?.modelId || this.effectsByName.has(config.modelId)) continue;
      const effect = BattleExpressionBuffMgr.create(config, scale);
      this.effectsByName.set(config.modelId, effect);
      this.parentNodeFor(config.effectPosition, config.effectlayer === EffectLayerBtType.Ground)?.addChild(effect.root);
    }
  }

  clear(): void {
    for (const [name, effect] of this.effectsByName) this.remove(name, effect);
  }

  protected override dispose(): void {
    this.clear();
  }

  private remove(name: string, effect: BaseEffect): void {
    this.effectsByName.delete(name);
    BattleEffectPool.Ins.release(effect);
  }

  private parentNodeFor(position: BuffEffectPosition, isBehind: boolean): Node | null {
    if (position === BuffEffectPosition.Head) return this.topNode;
    if (position === BuffEffectPosition.Feet) return isBehind ? this.bottomNode : this.rootNode;
    return isBehind ? this.backNode : this.hitNode;
  }
}
