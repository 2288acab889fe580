import { AudioConfig } from '#define/AudioConfig';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { EBattleSide_Battle_Enum as Side, EEffectStatus_Battle_Enum as Status } from '#proxy/BattleProto';
import { hasStatus } from '#rules/battle/ai/blows';
import { CHEST } from '#rules/battle/BattleClientDef';
import { BattleUtils } from '#rules/battle/BattleUtils';
import { CommonEffect, effectOf } from '#rules/battle/effectOf';
import { loom, rollOver } from '../models/antics';
import { BattleEntityModel } from '../models/BattleEntityModel';
import type { BattleHUD } from './BattleHUD';

/** Seconds in which a boss gathers himself for a bite. */
const THREAT = 0.5;
/** Seconds after which open jaws shut in any case. */
const PATIENCE = 2.5;
const ROLL = 0.6;
/** For so many seconds the fight nearly stands still when the jaws shut. */
const SHOCK = 0.3;
const SLOW = 0.08;
const SHAKE = [0.3, 14, 4, 1] as const;

/** Now and then a boss strikes a hero so hard that it can decide the fight: one sees that coming, and feels it. */
export class BossBite {
  isOn = false;
  /** Open jaws, by whom they are about to close on. */
  private readonly jaws = new Map<number, number>();
  private shockedFor = 0;

  constructor(private readonly hud: BattleHUD) {}

  /** How fast the fight goes on. */
  get tempo(): number {
    return this.shockedFor > 0 ? SLOW : 1;
  }

  advance(seconds: number): void {
    this.shockedFor -= seconds;
  }

  isBite(entityId: number, value: number, status: number): boolean {
    return this.isOn && value < 0 && isOurs(entityId) && hasStatus(status, Status.Crit);
  }

  /** Gives the seconds that it takes. */
  threaten(boss: number, targets: readonly number[]): number {
    if (!this.isOn || isOurs(boss)) return 0;
    const { hud } = this;
    const model = hud.modelOf(boss);
    if (model instanceof BattleEntityModel) model.perform(loom, THREAT, hud.clock);
    for (const target of targets) this.jaws.set(target, this.show(CommonEffect.Jaws, target, PATIENCE));
    hud.playSound(AudioConfig.Growl);
    return THREAT;
  }

  /** The jaws shut. */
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
