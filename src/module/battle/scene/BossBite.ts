import { AudioConfig } from '#define/AudioConfig';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { EBattleSide_Battle_Enum as Side, EEffectStatus_Battle_Enum as Status } from '#proxy/BattleProto';
import { hasStatus } from '#rules/battle/ai/damage';
import { CHEST } from '#rules/battle/BattleClientDef';
import { BattleUtils } from '#rules/battle/BattleUtils';
import { CommonEffect, effectOf } from '#rules/battle/effectOf';
import { loom, rollOver } from '../models/antics';
import { BattleEntityModel } from '../models/BattleEntityModel';
import type { BattleHUD } from './BattleHUD';

/** Seconds for which a boss prepares a bite. */
const THREAT = 0.5;
/** Maximum number of seconds for which the open jaws are shown. */
const PATIENCE = 2.5;
const ROLL = 0.6;
/** Seconds for which the fight is slowed down after a bite. */
const SHOCK = 0.3;
const SLOW = 0.08;
const SHAKE = [0.3, 14, 4, 1] as const;

/** Shows critical hits of a boss on the player's heroes as bites, with a warning before and slow motion after each. */
export class BossBite {
  isOn = false;
  /** Effects of open jaws, by the id of the target. */
  private readonly jaws = new Map<number, number>();
  private shockedFor = 0;

  constructor(private readonly hud: BattleHUD) {}

  /** Speed factor of the fight: 1, or less just after a bite. */
  get tempo(): number {
    return this.shockedFor > 0 ? SLOW : 1;
  }

  advance(seconds: number): void {
    this.shockedFor -= seconds;
  }

  isBite(entityId: number, value: number, status: number): boolean {
    return this.isOn && value < 0 && isOurs(entityId) && hasStatus(status, Status.Crit);
  }

  /**
   * Shows that the boss is about to bite the targets. Returns the length of the warning in seconds, or 0 if there is
   * none.
   */
  threaten(boss: number, targets: readonly number[]): number {
    if (!this.isOn || isOurs(boss)) return 0;
    const { hud } = this;
    const model = hud.modelOf(boss);
    if (model instanceof BattleEntityModel) model.perform(loom, THREAT, hud.clock);
    for (const target of targets) this.jaws.set(target, this.show(CommonEffect.Jaws, target, PATIENCE));
    hud.playSound(AudioConfig.Growl);
    return THREAT;
  }

  /** Shows the bite on its target. */
  land(target: number): void {
    const { hud } = this;
    this.endThreat(target);
    this.show(CommonEffect.Bite, target);
    const model = hud.modelOf(target);
    if (model instanceof BattleEntityModel) model.perform(rollOver, ROLL, hud.clock);
    hud.playSound(AudioConfig.Bite);
    hud.shakeCamera(...SHAKE);
    AudioMgr.Ins.vibrate();
    this.shockedFor = SHOCK;
  }

  clear(): void {
    this.jaws.clear();
    this.shockedFor = 0;
  }

  private endThreat(target: number): void {
    const jaws = this.jaws.get(target);
    if (jaws) this.hud.effectMgr?.endEffect(jaws);
    this.jaws.delete(target);
  }

  private show(path: string, target: number, life = 0): number {
    const { x = 0, y = 0 } = this.hud.modelOf(target)?.node ?? {};
    return this.hud.addEffect(effectOf(path, { x, y: y + CHEST, life }));
  }
}

const isOurs = (entityId: number): boolean => BattleUtils.GetCampByID(entityId) === Side.EBattleSideAttack;
