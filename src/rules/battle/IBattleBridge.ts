import type { Vec3 } from '#extension/pool/PosUtils';
import type { EBattleType_Battle_Enum, EBuffType_Battle_Enum } from '#proxy/BattleProto';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import type { DirectionType } from '../behaviorTree/DirectionType';
import type { BattleEntityData } from './BattleEntityData';
import type { BattleCustomParamsVo } from './BattleVo';

/** An effect on the field. */
export interface BattleEffect {
  /** Name of the effect. */
  path: string;
  /** Animation of the effect; empty for its default one. */
  animation: string;
  x: number;
  y: number;
  angle: number;
  scale: number;
  flipX: boolean;
  flipY: boolean;
  layer: number;
  speed: number;
  /** Duration in seconds; 0 to remove the effect when its animation ends. */
  duration: number;
  direction: DirectionType;
}

/** Type and progress of a fight. */
export interface BattleData {
  battleType: EBattleType_Battle_Enum;
  round: number;
  /** Number of the last possible round; 0 if unknown. */
  maxRound: number;
  /** The feature's settings for presenting the fight. */
  params: BattleCustomParamsVo | undefined;
}

export interface BattleTeamInfo {
  baseInfo: BaseInfo_GameDef_S2C | undefined;
  /** Hero code of the first unit. Its portrait is shown for teams without a player. */
  firstCode: number;
  sumHp: number;
  sumMaxHp: number;
}

/** An interruption of the fight, such as a story. The fight continues when the interruption is over. */
export type BattleInterlude =
  { kind: 'bossDesc'; code: number } | { kind: 'bossTip'; animation: string } | { kind: 'story'; id: number };

/**
 * Receives everything that happens in a fight and shows it on the screen. Position objects change after the call, so
 * copy their values to keep them.
 */
export interface IBattleBridge {
  /** Whether the player sees the fight. If not, the fight doesn't wait for anything that is only for show. */
  readonly isSeen: boolean;
  /** Replaces all units on the screen. Called at the start of a fight, and when the screen is attached later. */
  updateEntities(entities: readonly BattleEntityData[]): void;
  /** Called when all units have entered and the first round begins. */
  playBattleStart(): void;
  /** Called when the last hit has been played. `isWon` is true if the attackers have won. */
  playBattleEnd(isWon: boolean): void;
  /** Updates a unit on the screen. The unit's `updateFlag` says what has changed. */
  updateEntity(entity: BattleEntityData): void;
  updateData(data: BattleData): void;
  /** Updates the information about both teams. The attacking team comes first. */
  updateTeam(teams: readonly [BattleTeamInfo, BattleTeamInfo]): void;
  /** Shows a number for damage or healing. `buffType` is 0 if the number doesn't come from a buff. */
  addDamage(entityId: number, position: Vec3, value: number, status: number, buffType: EBuffType_Battle_Enum | 0): void;
  addJumpMsg(text: string, position: Vec3, style: number): void;
  playAction(entityId: number, action: string, loop: number, force: boolean, mix: number): void;
  /** Starts or stops the walk of a unit: `speed` is 1 to walk and 0 to stand. */
  setMoveSpeed(entityId: number, speed: number): void;
  /** Announces a heavy attack on the targets. Returns the seconds that the unit takes to prepare it. */
  announceAttack(entityId: number, targets: readonly number[]): number;
  /**
   * Called when a unit was hit. `source` is the id of the attacker, or 0 if there is none. `status` contains bits of
   * `EEffectStatus_Battle_Enum`.
   */
  playHit(entity: BattleEntityData, source: number, status: number): void;
  playDying(entity: BattleEntityData): void;
  /** Shows an effect on the field. Returns the effect's id, which `setEffectPos` needs. */
  addEffect(effect: BattleEffect): number;
  setEffectPos(effect: number, position: Vec3): void;
  /** Shows the name of a skill for some seconds. */
  yellSkill(entity: BattleEntityData, skillId: number, seconds: number): void;
  playSound(name: string): void;
  shakeCamera(seconds: number, amplitude: number, count: number, fading: number): void;
  /** Returns the position of the scene's background; undefined if the scene has no background of its own. */
  getSceneBgPos(out?: Vec3): Vec3 | undefined;
  setScenePos(position: Vec3): void;
  /** Plays an interruption of the fight, such as a story, and then calls `done`. */
  playInterlude(interlude: BattleInterlude, done: () => void): void;
}

/** Used for fights that aren't shown. All calls are ignored. */
export class NoBattleBridge implements IBattleBridge {
  readonly isSeen: boolean = false;
  updateEntities(): void {}
  playBattleStart(): void {}
  playBattleEnd(): void {}
  updateEntity(): void {}
  updateData(): void {}
  updateTeam(): void {}
  addDamage(): void {}
  addJumpMsg(): void {}
  playAction(): void {}
  setMoveSpeed(): void {}
  announceAttack(): number {
    return 0;
  }
  playHit(): void {}
  playDying(): void {}
  addEffect(): number {
    return 0;
  }
  setEffectPos(): void {}
  yellSkill(): void {}
  playSound(): void {}
  shakeCamera(): void {}
  getSceneBgPos(): undefined {}
  setScenePos(): void {}
  playInterlude(_interlude: BattleInterlude, done: () => void): void {
    done();
  }
}
