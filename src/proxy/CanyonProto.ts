import { bool, extra, int32, record, repeated, uint32, uint64 } from '#extension/socket/Field';
import { CanyonHeroInfo_CanyonHero_S2C } from './CanyonHeroProto';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C, SClientRewardPreview_GameDef_S2C } from './GameDefProto';
import { SlotUuidInfo_Hero_S2C } from './HeroProto';
import { serverModule } from './serverModules';

const canyon = serverModule('Canyon');

/** The step at which a run stands. */
export enum CanyonStatusType_Canyon_Enum {
  /** No run is under way. */
  Over = 0,
  /** The sweep owes talents. */
  SweepTalents = 1,
  /** The heroes go to their places. */
  LineUp = 2,
  /** The next wave comes as soon as somebody looks. */
  NextFight = 3,
  Fight = 4,
  /** A won wave has brought a talent. */
  Talent = 5,
}

export enum CanyonHeroPutDownType_Canyon_Enum {
  Zero = 0,
  Lossless = 1,
}

export enum CanyonRewardType_Canyon_Enum {
  Zero = 0,
  /** 神器 alone. */
  Special = 1,
  /** All else that waits. */
  Total = 2,
}

/** A talent: the id of its skill. */
export class CanyonBuff_Canyon_S2C extends canyon.message({ id: uint32(1) }) {}

/** Talents of which the player takes one. */
export class BuffPool_Canyon_S2C extends canyon.message({
  buffs: repeated(record(1, () => CanyonBuff_Canyon_S2C)),
  /** Then the server takes the middle one, in epoch seconds. */
  endDt: uint64(2),
}) {}

/** What the last won wave has brought. */
export class CanyonLastestRewardInfo_Canyon_S2C extends canyon.message({
  rewards: record(1, () => SClientRewardPreview_GameDef_S2C),
  specialRewards: record(2, () => SClientRewardPreview_GameDef_S2C),
  stageId: uint32(3),
}) {}

export class StageInfo_Canyon_S2C extends canyon.message({
  /** The wave to be fought next, from 1 on; beyond the last one when all are won. */
  stageId: uint32(1),
  /** Waves passed in this week; while `isNewRound`, in the one before. */
  hStageId: uint32(2),
  /** Entries left, that of a run under way included. */
  cTimes: uint32(3),
  /** Entries bought today. */
  purchaseNum: uint32(4),
  /** The player hasn't been in the canyon this week. */
  isNewRound: bool(5),
  /** The next entry has no sweep before it any more. */
  hasMoppedUp: bool(6),
  /** All that the run has gathered. */
  totalRewards: record(7, () => SClientRewardPreview_GameDef_S2C),
  status: extra(uint32<CanyonStatusType_Canyon_Enum>(8)),
  /** What of it still waits to be collected. */
  rewards: extra(record(9, () => SClientRewardPreview_GameDef_S2C)),
  specialRewards: extra(record(10, () => SClientRewardPreview_GameDef_S2C)),
}) {}

export class ChallengeInfo_Canyon_S2C extends canyon.message({
  buffPool: record(1, () => BuffPool_Canyon_S2C),
  /** Taken in this run. */
  buffs: repeated(record(2, () => CanyonBuff_Canyon_S2C)),
}) {}

export class CanyonInfo_Canyon_S2C extends canyon.message({
  stageInfo: record(1, () => StageInfo_Canyon_S2C),
  challengeInfo: record(2, () => ChallengeInfo_Canyon_S2C),
}) {}

/** The state of the run after a request. */
const changed = { canyonInfo: extra(record(2, () => CanyonInfo_Canyon_S2C)) };

export class GetCanyonInfo_Canyon_C2S extends canyon.message({}) {}
export class GetCanyonInfoR_Canyon_S2C extends canyon.message({
  err: int32(1),
  canyonInfo: record(2, () => CanyonInfo_Canyon_S2C),
}) {}

/** Asks for the fight against the present wave. One that is open already is sent again. */
export class Challenge_Canyon_C2S extends canyon.message({}) {}
export class ChallengeR_Canyon_S2C extends canyon.message({
  err: int32(1),
  canyonInfo: record(2, () => CanyonInfo_Canyon_S2C),
}) {}

/** The player has seen the open fight. */
export class DealBattleResult_Canyon_C2S extends canyon.message({}) {}
export class DealBattleResultR_Canyon_S2C extends canyon.message({
  err: int32(1),
  canyonInfo: record(2, () => CanyonInfo_Canyon_S2C),
  lastestReward: extra(record(3, () => CanyonLastestRewardInfo_Canyon_S2C)),
  /** What waited when the run ended. */
  clientReward: extra(record(4, () => SClientReward_GameDef_S2C)),
  /** Heroes that have been hurt in this run. */
  heros: extra(repeated(record(5, () => CanyonHeroInfo_CanyonHero_S2C))),
}) {}

export class Sweep_Canyon_C2S extends canyon.message({}) {}
export class SweepR_Canyon_S2C extends canyon.message({
  err: int32(1),
  canyonInfo: record(2, () => CanyonInfo_Canyon_S2C),
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

export class ChooseBuff_Canyon_C2S extends canyon.message({ id: uint32(1) }) {}
export class ChooseBuffR_Canyon_S2C extends canyon.message({
  err: int32(1),
  ...changed,
}) {}

export class ReceiveRewards_Canyon_C2S extends canyon.message({ type: uint32<CanyonRewardType_Canyon_Enum>(1) }) {}
export class ReceiveRewardsR_Canyon_S2C extends canyon.message({
  err: int32(1),
  ...changed,
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

export class BuyCount_Canyon_C2S extends canyon.message({ num: uint32(1) }) {}
export class BuyCountR_Canyon_S2C extends canyon.message({
  err: int32(1),
  ...changed,
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

export class PushStageInfoP_Canyon_S2C extends canyon.message({ stageInfo: record(1, () => StageInfo_Canyon_S2C) }) {}
export class PushBuffPoolP_Canyon_S2C extends canyon.message({ buffPool: record(1, () => BuffPool_Canyon_S2C) }) {}

/** Puts the heroes on their places: that starts the run's fights, or goes on between two of them. */
export class EnterInto_Canyon_C2S extends canyon.message({
  slots: repeated(record(1, () => SlotUuidInfo_Hero_S2C)),
}) {}
export class EnterIntoR_Canyon_S2C extends canyon.message({
  err: int32(1),
  ...changed,
}) {}

/** What the server has done by itself. */
export class CanyonInfoP_Canyon_S2C extends canyon.message({ canyonInfo: record(1, () => CanyonInfo_Canyon_S2C) }) {}

export class FixHero_Canyon_C2S extends canyon.message({}) {}
export class FixHeroR_Canyon_S2C extends canyon.message({ err: int32(1) }) {}

export class BuffModificationP_Canyon_S2C extends canyon.message({
  challengeInfo: record(1, () => ChallengeInfo_Canyon_S2C),
}) {}

/** Offers the next talent that a sweep owes. */
export class DealSweepBuff_Canyon_C2S extends canyon.message({}) {}
export class DealSweepBuffR_Canyon_S2C extends canyon.message({
  err: int32(1),
  ...changed,
}) {}

/** Takes all talents that a sweep owes. */
export class ChooseBuffByOneKey_Canyon_C2S extends canyon.message({}) {}
export class ChooseBuffByOneKeyR_Canyon_S2C extends canyon.message({
  err: int32(1),
  ...changed,
  /** The new ones. */
  buffs: extra(repeated(record(3, () => CanyonBuff_Canyon_S2C))),
}) {}
