import { List } from '#extension/collection/List';
import { int64, record, repeated, string, uint32, uint64 } from '#extension/socket/Field';
import type { EBuffType_Battle_Enum } from './BattleProto';
import { BaseInfo_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

/**
 * Module with the messages that battle reports consist of. The client creates the same objects for fights that it
 * simulates.
 */
const battleDef = serverModule('BattleDef');

/** A buff on a unit. `xId` identifies it within its fight. */
export class Buff_BattleDef_S2C extends battleDef.message({
  type: uint32<EBuffType_Battle_Enum>(1),
  xId: uint32(2),
}) {}

/** Damage or healing that a buff caused to its unit. */
export class BuffAccount_BattleDef_S2C extends battleDef.message({
  type: uint32<EBuffType_Battle_Enum>(1),
  value: int64(2),
}) {}

/** Source of a result: skill, effect and acting unit. */
export class BattleSkillResVo extends battleDef.message({
  skillId: uint32(1),
  effectId: uint32(2),
  sourceId: uint32(3),
}) {}

/** What a skill effect changed on its target, and the target's state afterwards. */
export class BattleBaseResVo extends battleDef.message({
  entityId: uint32(1),
  /** Change of life: negative for damage, positive for healing. */
  value: int64(2),
  /** Bit field of `EEffectStatus_Battle_Enum`. */
  status: uint32(3),
  life: uint64(4),
  anger: uint32(5),
  shield: uint64(6),
  buffAdd: repeated(record(7, () => Buff_BattleDef_S2C)),
  /** `xId`s of the buffs that ended. */
  buffRemove: repeated(uint32(8)),
  buffAccount: repeated(record(9, () => BuffAccount_BattleDef_S2C)),
}) {
  override entityId = 0;
  override value = 0;
  override status = 0;
  override life = 0;
  override anger = 0;
  override shield = 0;
}

/** Result of one skill effect on one unit. */
export class BattleResVo extends battleDef.message({
  skillResVo: record(1, () => BattleSkillResVo),
  baseResVo: record(2, () => BattleBaseResVo),
  /**
   * Number of the result, which increases during a fight. If an older result is shown after a newer one, the older one
   * no longer changes the unit's life.
   */
  idxID: uint32(3),
}) {
  override baseResVo = new BattleBaseResVo();
  override idxID = 0;
  battleUUID = '';
  /** Whether the client's simulation calculates the result only when the hit is shown. */
  isEventRes = false;
  /**
   * Whether the result was already applied. This happens when the hit is shown, or at the latest when the action ends.
   */
  isExecuted = false;
  /**
   * Whether the hit is only shown, without any effect. This is true if the player tapped after the fight was decided.
   */
  isSham = false;
  /** Where the player tapped, for hits of the torch. */
  cmdVo: { touchPos: { x: number; y: number; z: number } } | undefined;

  get skillId(): number {
    return this.skillResVo?.skillId ?? 0;
  }

  get effectId(): number {
    return this.skillResVo?.effectId ?? 0;
  }

  get sourceId(): number {
    return this.skillResVo?.sourceId ?? 0;
  }

  get entityId(): number {
    return this.baseResVo.entityId;
  }

  /** Returns a shallow copy. The nested objects can be shared, because they don't change any more. */
  clone(): BattleResVo {
    return Object.assign(new BattleResVo(), this);
  }
}

/**
 * One action in a fight: a unit uses a skill, which causes several results. An action without a unit contains results
 * that no skill caused, such as those of buffs. In fights that the client simulates, results can be added later, when a
 * hit is shown.
 */
export class BattleActionVo extends battleDef.message({
  /** The acting unit, or 0 if there is none. */
  entityId: uint32(1),
  skillId: uint32(2),
  results: repeated(record(3, () => BattleResVo)),
}) {
  override entityId = 0;
  override skillId = 0;
  override results = new List<BattleResVo>();
}

export class BattleRoundVo extends battleDef.message({
  roundNum: uint32(1),
  actions: repeated(record(2, () => BattleActionVo)),
}) {
  override roundNum = 0;
  override actions = new List<BattleActionVo>();
}

/** A unit at the start of a fight, with its attributes and skills. */
export class BattleEntity_BattleDef_S2C extends battleDef.message({
  entityId: uint32(1),
  /** Code of the hero. For some enemies, this is the code of a row in `CreepLO`. */
  code: uint32(2),
  level: uint32(3),
  starLevel: uint32(4),
  dermaCode: uint32(5),
  life: uint64(6),
  lifeMax: uint64(7),
  anger: uint32(8),
  /**
   * Attributes as a JSON object {attribute type: value}. The values are whole points or fractions, not hundredths as in
   * the tables.
   */
  attr: string(9),
  skills: repeated(uint32(10)),
}) {
  override entityId = 0;
  override code = 0;
  override level = 1;
  override starLevel = 1;
  override dermaCode = 0;
  override life = 0;
  override lifeMax = 0;
  override anger = 0;
  override attr = '';
  override skills = new List<number>();
}

export class BattleTeam_BattleDef_S2C extends battleDef.message({
  /** `EBattleSide_Battle_Enum` */
  camp: uint32(1),
  baseInfo: record(2, () => BaseInfo_GameDef_S2C),
  entities: repeated(record(3, () => BattleEntity_BattleDef_S2C)),
}) {
  override camp = 0;
  override entities = new List<BattleEntity_BattleDef_S2C>();
}

export class BattleEntityResult_BattleDef_S2C extends battleDef.message({ entityId: uint32(1), life: uint64(2) }) {}
