import type { Vec3 } from '#extension/pool/PosUtils';
import type { EBattleType_Battle_Enum, EBuffType_Battle_Enum } from '#proxy/BattleProto';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import type { DirectionType } from '../tree/DirectionType';
import type { BattleEntityData } from './BattleEntityData';
import type { BattleCustomParamsVo } from './BattleVo';

/** An effect on the field, as the tree asks for it. */
export interface BattleEffect {
  /** Name of the effect; its animation is the default one without `animation`. */
  path: string;
  animation: string;
  x: number;
  y: number;
  angle: number;
  scale: number;
  flipX: boolean;
  flipY: boolean;
  layer: number;
  speed: number;
  /** Seconds that it stays; 0 as long as its animation lasts. */
  life: number;
  direction: DirectionType;
}

/** How far the fight is. */
export interface BattleData {
  battleType: EBattleType_Battle_Enum;
  round: number;
  /** The fight ends with it at the latest; 0 when nobody knows. */
  maxRound: number;
  /** How its feature wants it presented. */
  params: BattleCustomParamsVo | undefined;
}

export interface BattleTeamInfo {
  baseInfo: BaseInfo_GameDef_S2C | undefined;
  /** The code of the first of them, who stands for those without a player. */
  firstCode: number;
  sumHp: number;
  sumMaxHp: number;
}

/** Something that the fight waits for. */
export type BattleInterlude =
  { kind: 'bossDesc'; code: number } | { kind: 'bossTip'; animation: string } | { kind: 'story'; id: number };

/**
 * All that a fight tells the screen. The fight decides everything; the screen only shows it.
 * Positions go on changing after the call: copy what is kept.
 */
export interface IBattleBridge {
  /** Whether somebody looks: only then does the fight wait for what is merely to be seen. */
  readonly isSeen: boolean;
  /** The units of a new fight, or all as they now are. */
  updateEntities(entities: readonly BattleEntityData[]): void;
  /** All have come on, and the first round begins. */
  playBattleStart(): void;
  /** The last blow has been played. `isWon` tells how it went for the attackers. */
  playBattleEnd(isWon: boolean): void;
  /** Its `updateFlag` names what has changed. */
  updateEntity(entity: BattleEntityData): void;
  updateData(data: BattleData): void;
  /** The attacking side comes first. */
  updateTeam(teams: readonly [BattleTeamInfo, BattleTeamInfo]): void;
  /** `buffType` is 0 for a number that no buff made. */
  addDamage(entityId: number, position: Vec3, value: number, status: number, buffType: EBuffType_Battle_Enum | 0): void;
  addJumpMsg(text: string, position: Vec3, style: number): void;
  playAction(entityId: number, action: string, loop: number, force: boolean, mix: number): void;
  /** 1 lets it walk, 0 stand. */
  setMoveSpeed(entityId: number, speed: number): void;
  /** The unit is about to strike these hard. Gives the seconds that it takes to gather itself. */
  threaten(entityId: number, targets: readonly number[]): number;
  /** The unit was struck by `source`; 0 when nobody stands behind it. `status` holds the bits of `EEffectStatus`. */
  playHit(entity: BattleEntityData, source: number, status: number): void;
  playDying(entity: BattleEntityData): void;
  /** Gives the number under which the effect can be moved. */
  addEffect(effect: BattleEffect): number;
  setEffectPos(effect: number, position: Vec3): void;
  /** Shows the skill's name for so many seconds. */
  yellSkill(entity: BattleEntityData, skillId: number, seconds: number): void;
  playSound(name: string): void;
  shakeCamera(seconds: number, amplitude: number, count: number, fading: number): void;
  /** Nothing when the scene has no background of its own. */
  getSceneBgPos(out?: Vec3): Vec3 | undefined;
  setScenePos(position: Vec3): void;
  /** Calls `done` when it is over. */
  playInterlude(interlude: BattleInterlude, done: () => void): void;
}

/** No screen at all. */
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
  threaten(): number {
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
