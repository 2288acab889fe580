import { AudioConfig } from '#define/AudioConfig';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { EBattleSide_Battle_Enum as Side, EEffectStatus_Battle_Enum as Status } from '#proxy/BattleProto';
import { hasStatus } from '#rules/battle/ai/damage';
import { HIT_HEIGHT } from '#rules/battle/BattleClientDef';
import { BattleUtils } from '#rules/battle/BattleUtils';
import { CommonEffect, effectOf } from '#rules/battle/effectOf';
import { BattleEntityModel } from '../models/BattleEntityModel';
import { rollOver, trembleWithRage } from '../models/figureAnimations';
import type { BattleHUD } from './BattleHUD';

/** Seconds for which a boss prepares a bite. */
const WARNING_TIME = 0.5;
/** Maximum number of seconds for which the open jaws are shown. */
const MAX_JAWS_TIME = 2.5;
const ROLL_OVER_TIME = 0.6;
/** Seconds for which the fight is slowed down after a bite. */
const SLOW_MOTION_TIME = 0.3;
const SLOW_MOTION_SPEED = 0.08;
const CAMERA_SHAKE = [0.3, 14, 4, 1] as const;

/** Shows critical hits of a boss on the player's heroes as bites, with a warning before and slow motion after each. */
export class BossBite {
  isEnabled = false;
  /** Effects of open jaws, by the id of the target. */
  private readonly jawEffects = new Map<number, number>();
  private slowMotionLeft = 0;

  constructor(private readonly hud: BattleHUD) {}

  /** Speed factor of the fight: 1, or less just after a bite. */
  get speedFactor(): number {
    return this.slowMotionLeft > 0 ? SLOW_MOTION_SPEED : 1;
  }

  advance(seconds: number): void {
    this.slowMotionLeft -= seconds;
  }

  isBite(entityId: number, value: number, status: number): boolean {
    return this.isEnabled && value < 0 && isOwnUnit(entityId) && hasStatus(status, Status.Crit);
  }

  /**
   * Shows that the boss is about to bite the targets. Returns the length of the warning in seconds, or 0 if there is
   * none.
   */
  announceAttack(boss: number, targets: readonly number[]): number {
    if (!this.isEnabled || isOwnUnit(boss)) return 0;
    const { hud } = this;
    const model = hud.modelOf(boss);
    if (model instanceof BattleEntityModel) model.animateFigure(trembleWithRage, WARNING_TIME, hud.clock);
    for (const target of targets)
      this.jawEffects.set(target, this.showEffect(CommonEffect.Jaws, target, MAX_JAWS_TIME));
    hud.playSound(AudioConfig.Growl);
    return WARNING_TIME;
  }

  /** Shows the bite on its target. */
  showBite(target: number): void {
    const { hud } = this;
    this.endWarning(target);
    this.showEffect(CommonEffect.Bite, target);
    const model = hud.modelOf(target);
    if (model instanceof BattleEntityModel) model.animateFigure(rollOver, ROLL_OVER_TIME, hud.clock);
    hud.playSound(AudioConfig.Bite);
    hud.shakeCamera(...CAMERA_SHAKE);
    AudioMgr.Ins.vibrate();
    this.slowMotionLeft = SLOW_MOTION_TIME;
  }

  clear(): void {
    this.jawEffects.clear();
    this.slowMotionLeft = 0;
  }

  private endWarning(target: number): void {
    const jawEffect = this.jawEffects.get(target);
    if (jawEffect) this.hud.effectMgr?.endEffect(jawEffect);
    this.jawEffects.delete(target);
  }

  private showEffect(path: string, target: number, duration = 0): number {
    const { x = 0, y = 0 } = this.hud.modelOf(target)?.node ?? {};
    return this.hud.addEffect(effectOf(path, { x, y: y + HIT_HEIGHT, duration }));
  }
}

const isOwnUnit = (entityId: number): boolean => BattleUtils.GetCampByID(entityId) === Side.EBattleSideAttack;
