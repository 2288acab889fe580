/*
 * Runs the effects of one scene from `addEffect` until their `lifeTime` is used up. The timer, a
 * finished animation and `endEffect` all just lower `lifeTime`; `update` then finds the effect and
 * releases it to the shared pool. Callers hold ids instead of effects, because a released effect
 * may soon be playing for someone else.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { speedSourceOf } from '#engine/frame/SpeedSource';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import type { BattleEffect } from '#rules/battle/IBattleBridge';
import { EffectLayerBtType } from '#rules/battle/nodes/effectData';
import type { BaseEffect } from './BaseEffect';
import { BattleEffectPool } from './BattleEffectPool';
import { BattlePathUtils } from './BattlePathUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    EffectManager: EffectManager;
  }
}

/** Shows the effects of a scene on their layers, and removes them when their time is over. */
@RefClass
export class EffectManager extends BaseComponent {
  bgLayer: Node | null = null;
  effectLayer: Node | null = null;
  msgLayer: Node | null = null;
  private readonly activeEffects: BaseEffect[] = [];

  /** Shows an effect. Returns its id, which is needed to move or end it. */
  addEffect(options: Readonly<BattleEffect>): number {
    const effect = BattleEffectPool.Ins.get(BattlePathUtils.getSkillEffectPath(options.path));
    this.activeEffects.push(effect);
    // Without a layer the effect stays unseen, but its time still runs and it is released as
    // usual.
    this.layerOf(options.layer)?.addChild(effect.root);
    effect.play(options);
    // `play` assigns a new id each time, so read it only afterwards. An id from an earlier use no
    // longer matches a reused effect.
    return effect.id;
  }

  setEffectPos(id: number, { x, y }: Vec3): void {
    this.find(id)?.root.setPosition(x, y);
  }

  endEffect(id: number): void {
    const effect = this.find(id);
    // The effect stays in the list until the next `update` releases it.
    if (effect) effect.lifeTime = 0;
  }

  setEffectAngle(id: number, angle: number): void {
    const effect = this.find(id);
    if (effect) effect.root.angle = angle;
  }

  /** Returns the position of an effect. The caller has to return the vector to the pool `PosUtils`. */
  getEffectPos(id: number): Vec3 | undefined {
    const effect = this.find(id);
    return effect && PosUtils.Ins.implXYZ(effect.root.x, effect.root.y, 0);
  }

  clear(): void {
    for (const effect of this.activeEffects) BattleEffectPool.Ins.release(effect);
    this.activeEffects.length = 0;
  }

  override update(dt: number): void {
    const seconds = dt * speedSourceOf(this.node).rate;
    const { activeEffects } = this;
    let remaining = 0;
    // Moves the surviving effects to the front of the same array, in order. If B of [A, B, C]
    // ends, C moves to index 1 and the length becomes 2. Writing never overtakes reading.
    for (const effect of activeEffects) {
      effect.lifeTime -= seconds;
      if (effect.lifeTime > 0) activeEffects[remaining++] = effect;
      else BattleEffectPool.Ins.release(effect);
    }
    activeEffects.length = remaining;
  }

  protected override dispose(): void {
    // Also covers effects whose nodes are already destroyed, which the pool discards.
    this.clear();
  }

  private find(id: number): BaseEffect | undefined {
    return this.activeEffects.find((effect) => effect.id === id);
  }

  private layerOf(layer: EffectLayerBtType): Node | null {
    if (layer === EffectLayerBtType.Ground) return this.bgLayer;
    return layer === EffectLayerBtType.MSG ? this.msgLayer : this.effectLayer;
  }
}
