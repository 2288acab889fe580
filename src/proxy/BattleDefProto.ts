import { List } from '#extension/collection/List';
import { int64, record, repeated, string, uint32, uint64 } from '#extension/socket/Field';
import type { EBuffType_Battle_Enum } from './BattleProto';
import { BaseInfo_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

/** What reports of fights are made of. A fight that the client decides itself makes the same records. */
const battleDef = serverModule('BattleDef');

/** A buff on a unit; `xId` names it within its fight. */
export class Buff_BattleDef_S2C extends battleDef.message({
  type: uint32<EBuffType_Battle_Enum>(1),
  xId: uint32(2),
}) {}

/** What a buff did to the life of its unit. */
export class BuffAccount_BattleDef_S2C extends battleDef.message({
  type: uint32<EBuffType_Battle_Enum>(1),
  value: int64(2),
}) {}

/** Who did it, and by what. */
export class BattleSkillResVo extends battleDef.message({
  skillId: uint32(1),
  effectId: uint32(2),
  sourceId: uint32(3),
}) {}

/** What became of the unit that was hit. */
export class BattleBaseResVo extends battleDef.message({
  entityId: uint32(1),
  /** Below 0 damage, above 0 healing. */
  value: int64(2),
  /** One bit for each `EEffectStatus_Battle_Enum`. */
  status: uint32(3),
  life: uint64(4),
  anger: uint32(5),
  shield: uint64(6),
  buffAdd: repeated(record(7, () => Buff_BattleDef_S2C)),
  /** The `xId`s of buffs that ended. */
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

/** What one effect did to one unit. */
export class BattleResVo extends battleDef.message({
  skillResVo: record(1, () => BattleSkillResVo),
  baseResVo: record(2, () => BattleBaseResVo),
  /** Runs on through the fight: of two records that land in the wrong order, the older one no longer changes the life. */
  idxID: uint32(3),
}) {
  override baseResVo = new BattleBaseResVo();
  override idxID = 0;
  battleUUID = '';
  /** A fight of the client wants to hear when the blow lands; only then does it reckon the number. */
  isEventRes = false;
  /** Each record lands once, by a blow or at the end of its action. */
  isExecuted = false;
  /** A tap after the fight was decided: it only looks like a blow. */
  isSham = false;
  /** Of a blow of the torch: where the player tapped. */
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

  /** The parts are shared: nobody changes them once the record is posted. */
  clone(): BattleResVo {
    return Object.assign(new BattleResVo(), this);
  }
}

/**
 * What one unit does at a time: a skill with all its results. Without a unit the results come by themselves, as those of
 * buffs do. When the blow of an event result lands, the client's fight adds the results that follow from it to the list.
 */
export class BattleActionVo extends battleDef.message({
  /** 0 when nobody acts. */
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

/** A fighter at the beginning, with all that it fights with. */
export class BattleEntity_BattleDef_S2C extends battleDef.message({
  entityId: uint32(1),
  /** The code of a hero. Of an enemy it may be that of its row in `CreepLO`. */
  code: uint32(2),
  level: uint32(3),
  starLevel: uint32(4),
  dermaCode: uint32(5),
  life: uint64(6),
  lifeMax: uint64(7),
  anger: uint32(8),
  /** JSON text of {attribute type: value}, in whole points and fractions. */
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
