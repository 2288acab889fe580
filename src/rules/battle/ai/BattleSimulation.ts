import type { BattleResVo } from '#proxy/BattleDefProto';
import type { EAttrType_Battle_Enum } from '#proxy/BattleProto';
import type { BattleAgency } from '../BattleAgency';
import type { BattleEntityData } from '../BattleEntityData';
import { BattleAIMainLoop } from './BattleAIMainLoop';
import { BattleAIUtils } from './BattleAIUtils';
import { BattleAIWorldData, type FightRules, type Position } from './BattleAIWorldData';
import { onExecuteRes } from './pendingHits';

/** Number of taps that are possible in the time between two shots of a turret. */
const TAPS_PER_SHOT = 10;

/** Simulates a fight while a scene plays it, so that the player can take part. */
export class BattleSimulation {
  readonly world: BattleAIWorldData;
  private readonly loop: BattleAIMainLoop;
  private isRunning = false;
  private secondsSinceTap = 0;
  private torchInterval = 0.1;
  private hasTurret = false;
  private secondsSinceShot = 0;

  constructor(agency: BattleAgency, units: readonly BattleEntityData[], rules: FightRules) {
    this.world = new BattleAIWorldData(agency, units, rules);
    this.loop = new BattleAIMainLoop(this.world);
  }

  play(): void {
    this.isRunning = true;
  }

  stop(): void {
    this.isRunning = false;
  }

  /** Simulates the rest of the fight at once. */
  finish(): void {
    this.loop.simulateToEnd();
  }

  /** Handles a tap of the player. Taps that follow one another too quickly are ignored. */
  attack(pos: Position): void {
    if (this.secondsSinceTap <= this.torchInterval) return;
    this.secondsSinceTap = 0;
    if (this.isRunning && !this.world.isEnd) this.world.cmd.push({ x: pos.x, y: pos.y, z: pos.z });
    else BattleAIUtils.torchFakeAttack(this.world, pos);
  }

  /** Turns the turret's automatic shots on or off. */
  autoAttack(isOn: boolean): void {
    this.hasTurret = isOn;
  }

  /** Sets the minimum time between two taps. */
  setTorchInterval(seconds: number): void {
    this.torchInterval = seconds;
  }

  resetEntityInitAttr(entityId: number, type: EAttrType_Battle_Enum, value: number): void {
    this.world.entites.get(entityId)?.attrs.setInit(type, value);
  }

  /** Changes the skills of a torch. */
  setTorchSkills(entityId: number, skills: readonly number[]): void {
    this.world.entites.get(entityId)?.setSkills(skills);
  }

  /**
   * Advances the simulation by `dt` seconds of real time. The fight runs `timeScale` times as fast, but the minimum
   * time between two taps stays the same.
   */
  update(dt: number, timeScale: number): void {
    this.secondsSinceTap += dt;
    if (!this.isRunning || this.world.isEnd) return;
    this.secondsSinceShot += dt * timeScale;
    if (this.hasTurret && this.secondsSinceShot >= TAPS_PER_SHOT * this.torchInterval) {
      this.secondsSinceShot = 0;
      this.world.cmd.push(undefined);
    }
    this.loop.update(dt * timeScale);
  }

  /**
   * Sets how the damage of an effect is split over the hits that the scene shows. `weights` contains the relative
   * weight of each hit.
   */
  onSetMulDamageInfo(effectId: number, weights: unknown): void {
    const isValid = Array.isArray(weights) && weights.length > 0 && weights.every((weight) => weight > 0);
    if (isValid) this.world.mulDamageConfig.set(effectId, weights);
  }

  /** Called when a pending hit has landed on the screen. Its damage is calculated now. */
  onExecuteRes(result: BattleResVo): void {
    onExecuteRes(result, this.world);
  }
}
