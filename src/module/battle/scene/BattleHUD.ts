import { RandomUtils } from '#core/utils/RandomUtils';
import { AudioConfig, HIT_SOUNDS } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Prefab } from '#engine/layout/Prefab';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { TweenGroup } from '#engine/tween/TweenGroup';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { CameraController } from '#extension/effect/CameraController';
import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import {
  EBattleType_Battle_Enum,
  type EBuffType_Battle_Enum,
  EBattleSide_Battle_Enum as Side,
  EEffectStatus_Battle_Enum as Status,
} from '#proxy/BattleProto';
import { AI_TORCH_ENTITY_ID, BattleUpdateFlowFlag as Flag, HEAVY_SHAKE } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { CommonEffect, effectOf } from '#rules/battle/effectOf';
import type {
  BattleData,
  BattleEffect,
  BattleInterlude,
  BattleTeamInfo,
  IBattleBridge,
} from '#rules/battle/IBattleBridge';
import { EffectLayerBtType } from '#rules/battle/nodes/effectData';
import type { BattleBackground } from '../../common/field/BattleBackground';
import { StoryMgr } from '../../story/StoryMgr';
import { BattleModule } from '../BattleModule';
import type { YellSkillEffect } from '../banner/YellSkillEffect';
import { playBossInterlude } from '../boss/playBossInterlude';
import type { EffectManager } from '../effects/EffectManager';
import type { BattleLoading } from '../loading/BattleLoading';
import type { BattleBaseModel } from '../models/BattleBaseModel';
import { BattleEntityModel } from '../models/BattleEntityModel';
import { BattleModels } from '../models/BattleModels';
import { BattleTorchModel } from '../models/BattleTorchModel';
import type { BattleBaseWidget } from '../widgets/BattleBaseWidget';
import { BattleWidgetEvents as Event } from '../widgets/BattleWidgetEvents';
import { BossBite } from './BossBite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleHUD: BattleHUD;
  }
}

/** Seconds for which attacker and target stand still after a hit. */
const HIT_PAUSE = 0.05;
const CRITICAL_HIT_PAUSE = 0.09;
/** Maximum random change of the pitch of hit sounds, as a ratio. */
const MAX_PITCH_CHANGE = 0.06;

/** Screen of a fight. Shows what the rules of the fight report, and passes it on to the widgets. */
@RefClass
export class BattleHUD extends BaseComponent implements IBattleBridge {
  readonly isSeen = true;
  background: BattleBackground | null = null;
  effectMgr: EffectManager | null = null;
  camera: CameraController | null = null;
  objsLayer: Node | null = null;
  objUILayer: Node | null = null;
  heroPerfab: Prefab | null = null;
  torchPerfab: Prefab | null = null;
  summonerPerfab: Prefab | null = null;
  banner: YellSkillEffect | null = null;
  unitScale = 1;
  /** Shown while a fight loads. Null if the screen has none. */
  loadingView: BattleLoading | null = null;

  /** Clock of the fight. Skeletons, particles, effects and the widgets' tweens run at its speed. */
  readonly clock = new TweenGroup();
  private readonly models = new BattleModels(this);
  private readonly widgets = new Set<BattleBaseWidget>();
  readonly bossBite = new BossBite(this);
  private battleType = EBattleType_Battle_Enum.EBattleTypeTest;
  /** Seconds until the camera may shake again. */
  private secondsUntilShake = 0;
  /** Ends the running boss interlude, for which the fight waits. */
  private endInterlude: (() => void) | null = null;

  override onLoad(): void {
    this.node.speedSource = this.clock;
  }

  override update(dt: number): void {
    this.clock.step(dt);
    this.secondsUntilShake -= dt;
    this.bossBite.advance(dt);
    this.models.advance(dt * this.clock.rate);
  }

  addBattleWidget(widget: BattleBaseWidget): void {
    this.widgets.add(widget);
  }

  removeBattleWidget(widget: BattleBaseWidget): void {
    this.widgets.delete(widget);
  }

  /** Called when a fight comes onto this screen. Aligns the background, which may have stopped between two fields. */
  enterFight(): void {
    this.background?.alignToField();
    for (const widget of this.widgets) widget.onEnter();
  }

  modelOf(entityId: number): BattleBaseModel | undefined {
    return this.models.get(entityId);
  }

  /**
   * Called when the fight leaves this screen and continues without it. Also ends an interlude for which the fight
   * waits.
   */
  leaveFight(): void {
    this.endInterlude?.();
    this.effectMgr?.clear();
    this.banner?.clear();
    this.banner?.preloadPortraits([]);
    this.models.clear();
    this.bossBite.clear();
    for (const widget of this.widgets) widget.onExit();
  }

  updateEntities(entities: readonly BattleEntityData[]): void {
    this.models.hangupEntity();
    this.models.updateEntities(entities);
    this.banner?.preloadPortraits(entities);
    for (const widget of this.widgets) widget.onEntitiesDataChanged(entities);
  }

  /** Hides the life bar of a unit whose life is shown elsewhere. */
  hideLifeBar(entityId: number): void {
    const model = this.models.get(entityId);
    if (model instanceof BattleEntityModel) model.getUIInfo()?.hide();
  }

  updateEntity(entity: BattleEntityData): void {
    const hasLifeChanged = (entity.updateFlag & Flag.UI_INFO) !== 0;
    this.models.get(entity.entityId)?.setData(entity);
    if (hasLifeChanged) for (const widget of this.widgets) widget.onEntityEvent(Event.LifeChanged, entity);
  }

  playBattleStart(): void {
    this.playSound(BattleModule.Ins.getConfig(this.battleType)?.startSound ?? AudioConfig.Battle_Start);
  }

  playBattleEnd(isWon: boolean): void {
    for (const widget of this.widgets) widget.onBattleEnd(isWon);
  }

  updateData(data: BattleData): void {
    this.battleType = data.battleType;
    const boss = data.params?.bossHpInfo;
    this.bossBite.isEnabled = boss !== undefined && !boss.isBuilding;
    this.background?.show(data.params?.background ?? 'meadow');
    for (const widget of this.widgets) widget.onBattleDataChanged(data);
  }

  updateTeam(teams: readonly [BattleTeamInfo, BattleTeamInfo]): void {
    for (const widget of this.widgets) widget.onTeamInfoChanged(teams);
  }

  addDamage(entityId: number, at: Vec3, value: number, status: number, buffType: EBuffType_Battle_Enum | 0): void {
    if (this.bossBite.isBite(entityId, value, status)) this.bossBite.showBite(entityId);
    for (const widget of this.widgets) widget.onDamaged(entityId, at, value, status, buffType);
  }

  addJumpMsg(text: string, at: Vec3, style: number): void {
    for (const widget of this.widgets) widget.onMessage(text, at, style);
  }

  playAction(entityId: number, action: string): void {
    this.models.get(entityId)?.playAction(action);
  }

  setMoveSpeed(entityId: number, speed: number): void {
    this.models.get(entityId)?.setMoveSpeed(speed);
  }

  announceAttack(entityId: number, targets: readonly number[]): number {
    return this.bossBite.announceAttack(entityId, targets);
  }

  playHit({ entityId, camp }: BattleEntityData, source: number, status: number): void {
    const isCritical = (status & (1 << Status.Crit)) > 0;
    const pauseSeconds = isCritical ? CRITICAL_HIT_PAUSE : HIT_PAUSE;
    const target = this.models.get(entityId);
    target?.playHit();
    target?.freeze(pauseSeconds);
    this.models.get(source)?.freeze(pauseSeconds);
    const hasShaken = isCritical && this.shakeCamera(...HEAVY_SHAKE);
    if (hasShaken && this.bossBite.isEnabled && camp === Side.EBattleSideDefence) AudioMgr.Ins.vibrate();
  }

  playDying(entity: BattleEntityData): void {
    this.playSound(AudioConfig.Fall);
    this.models.get(entity.entityId)?.playDying(this.effectMgr);
    for (const widget of this.widgets) widget.onEntityEvent(Event.Die, entity);
  }

  /** Converts a position on the field to one on the screen, for things drawn in front of the scene. */
  toScreen({ x, y }: Point): Point {
    return this.objsLayer?.toWorld(x, y) ?? { x, y };
  }

  /** Shows the effect of the player's tap at once, and lets the torch react. Returns the position on the field. */
  showTap(tap: Point): Point {
    const { x, y } = this.objsLayer?.toLocal(tap.x, tap.y) ?? tap;
    this.addEffect(effectOf(CommonEffect.Tap, { x, y, layer: EffectLayerBtType.MSG }));
    const torch = this.models.get(AI_TORCH_ENTITY_ID);
    if (torch instanceof BattleTorchModel) torch.playThrow();
    return { x, y };
  }

  addEffect(effect: BattleEffect): number {
    return this.effectMgr?.addEffect(effect) ?? 0;
  }

  setEffectPos(effect: number, position: Vec3): void {
    this.effectMgr?.setEffectPos(effect, position);
  }

  yellSkill(entity: BattleEntityData, skillId: number, pauseSeconds: number): void {
    this.banner?.show(entity, skillId, pauseSeconds, this.clock);
  }

  playSound(name: string): void {
    const pitch = HIT_SOUNDS.has(name) ? RandomUtils.getRandomNumber(1 - MAX_PITCH_CHANGE, 1 + MAX_PITCH_CHANGE) : 1;
    AudioMgr.Ins.playSound(name, { pitch });
  }

  /** Shakes the camera, unless the previous shake isn't over yet. Returns whether a new shake has begun. */
  shakeCamera(pauseSeconds: number, amplitude: number, count: number, fading: number): boolean {
    if (this.secondsUntilShake > 0) return false;
    this.secondsUntilShake = pauseSeconds;
    this.camera?.shakeCamera(pauseSeconds, amplitude, count, fading);
    return true;
  }

  getSceneBgPos(out?: Vec3): Vec3 | undefined {
    return this.background ? PosUtils.Ins.implXYZ(this.background.x, 0, 0, out) : undefined;
  }

  setScenePos({ x }: Vec3): void {
    if (this.background) this.background.x = x;
  }

  /** Calls `done` when the interlude is over. A boss interlude also ends when the fight leaves this screen. */
  playInterlude(interlude: BattleInterlude, done: () => void): void {
    // A story continues when the fight leaves this screen, because the story itself covers the screen. `StoryMgr`
    // always calls `done`.
    if (interlude.kind === 'story') StoryMgr.Ins.play(interlude.id, done);
    else this.endInterlude = playBossInterlude(interlude, done);
  }
}
