import { SkillBaseLO } from '#config/tables/skill';
import { AudioConfig } from '#define/AudioConfig';
import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import type { BattleResVo } from '#proxy/BattleDefProto';
import { BaseBtNodeParser } from '../../behaviorTree/BaseBtNodeParser';
import type { DirectionType } from '../../behaviorTree/DirectionType';
import { createParser } from '../../behaviorTree/defineNodeType';
import { BattleUtils } from '../BattleUtils';
import { effectOfNode } from '../effectOf';
import { isCriticalHit } from '../isCriticalHit';
import { BATTLE_EFFECT_POS } from '../positions';
import type { BulletData } from './bulletData';
import { hitBack } from './hitBack';

/**
 * Base class of nodes that apply the results of a skill to its targets. After an optional flight, one hit follows
 * another.
 */
export abstract class BaseBulletBtNodeParser<D extends BulletData = BulletData> extends BaseBtNodeParser<D> {
  /** Entity ids of the units that are hit. */
  protected readonly targets: number[] = [];
  protected time = 0;
  private hitCount = 0;

  /** Shows the effect of a hit on one target. */
  protected triggerSingleHitEffect(entityId: number): void {
    const facing = BattleUtils.getDirectionByID(entityId);
    const position = this._blackboard.getEntityPos(entityId) ?? PosUtils.Ins.impl();
    const scale = this._blackboard.getEnitiyScale(entityId);
    const { EffectOffset, Rotate } = this._data;
    position.x += EffectOffset.x * scale * facing;
    position.y += EffectOffset.y * scale;
    this.addHitEffect(position, facing, Rotate);
    PosUtils.Ins.recover(position);
  }

  /**
   * Shows the effect of the flight or of a hit. Returns the id with which the effect can be moved, or 0 if no effect is
   * shown.
   */
  protected addHitEffect({ x, y }: Vec3, direction: DirectionType, angle: number, life = 0): number {
    if (!this._data.EffectPath) return 0;
    return this._blackboard.addEffect(effectOfNode(this._data, { x, y, angle, duration: life, direction }));
  }

  protected override onStart(): void {
    const { Sound, Shake, Split, IsAoe, IsTriggerAffect } = this._data;
    this.time = 0;
    this.hitCount = 0;
    this.targets.length = 0;
    let hasCriticalHit = false;
    for (const result of this._skillVoList) {
      if (!this.isAppliedByThisNode(result)) continue;
      if (!this.targets.includes(result.entityId)) this.targets.push(result.entityId);
      hasCriticalHit ||= IsTriggerAffect && isCriticalHit(result);
      // Tells the simulation how to split the damage over the hits.
      if (Split.length > 1) this._blackboard.writeStringData(String(result.effectId), JSON.stringify(Split));
    }
    if (IsAoe) this.triggerAoeHitEffect();
    else for (const entityId of this.targets) this.triggerSingleHitEffect(entityId);
    if (Sound) this._blackboard.playSound(hasCriticalHit ? AudioConfig.CriticalHit : Sound);
    if (Shake.length === 4) this._blackboard.shakeCamera(Shake[0], Shake[1], Shake[2], Shake[3]);
  }

  protected override onUpdate(dt: number): void {
    const { Duration, IsTriggerAffect, HitDelay, Split, TriggerInterval } = this._data;
    this.time += dt;
    if (this.time < Duration) return;
    if (IsTriggerAffect) {
      while (this.hitCount < Split.length && this.time >= Duration + HitDelay + this.hitCount * TriggerInterval)
        this.applyNextHit();
      if (this.hitCount < Split.length) return;
    }
    this.complete();
  }

  private triggerAoeHitEffect(): void {
    const [firstTarget] = this.targets;
    if (firstTarget === undefined) return;
    const [x, y] = BATTLE_EFFECT_POS[`${BattleUtils.GetCampByID(firstTarget)}2`];
    const { EffectOffset, Rotate } = this._data;
    const position = PosUtils.Ins.implXYZ(x + EffectOffset.x, y + EffectOffset.y, 0);
    this.addHitEffect(position, BattleUtils.getDirectionByID(firstTarget), Rotate);
    PosUtils.Ins.recover(position);
  }

  /** Applies the next result of each target. The last hit applies all that are left. */
  private applyNextHit(): void {
    if (this.hitCount === 0 && this._data.IsHitback) for (const entityId of this.targets) this.playHitBack(entityId);
    this.hitCount++;
    const isLast = this.hitCount === this._data.Split.length;
    for (const entityId of this.targets) {
      for (let i = 0; i < this._skillVoList.length; i++) {
        const result = this._skillVoList[i];
        if (result.isExecuted || result.entityId !== entityId || !this.isAppliedByThisNode(result)) continue;
        this._blackboard.executeRes(result);
        // An event result only announces damage, which follows in the next result. Both belong to the same hit.
        if (!isLast && !result.isEventRes) break;
      }
    }
  }

  private playHitBack(entityId: number): void {
    if (!this.canBeHit(entityId)) return;
    const { HitbackDistance, HitbackTime, HitbackDelayTime, HitbackBackTime } = this._data;
    const push = hitBack({
      EntityId: entityId,
      Distance: HitbackDistance,
      PushTime: HitbackTime,
      PauseTime: HitbackDelayTime,
      ReturnTime: HitbackBackTime,
    });
    this._blackboard.addSyncRun(createParser(push, this._blackboard));
  }

  /**
   * Whether the unit can be pushed back. This is only possible at its initial position, because elsewhere the unit is
   * attacking or is being pushed already.
   */
  private canBeHit(entityId: number): boolean {
    const position = this._blackboard.getEntityPos(entityId);
    const initialPosition = this._blackboard.getEntityInitPos(entityId);
    if (!position || !initialPosition) return false;
    const isAtInitialPosition = position.x === initialPosition.x && position.y === initialPosition.y;
    PosUtils.Ins.recover(position);
    PosUtils.Ins.recover(initialPosition);
    return isAtInitialPosition;
  }

  private isAppliedByThisNode({ entityId, effectId, skillId }: BattleResVo): boolean {
    const { AffectId } = this._data;
    if (entityId === 0 || effectId === 0) return false;
    return AffectId === 0 || SkillBaseLO.get(skillId)?.skillEffect?.indexOf(effectId) === AffectId - 1;
  }
}
