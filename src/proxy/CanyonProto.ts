import { bool, extra, int32, record, repeated, uint32, uint64 } from '#extension/socket/Field';
import { CanyonHeroInfo_CanyonHero_S2C } from './CanyonHeroProto';
import { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C, SClientRewardPreview_GameDef_S2C } from './GameDefProto';
import { SlotUuidInfo_Hero_S2C } from './HeroProto';
import { serverModule } from './serverModules';

const canyon = serverModule('Canyon');

/** Phase of a run in the canyon. */
export enum CanyonStatusType_Canyon_Enum {
  /** No run is active. */
  Over = 0,
  /** The player has skipped waves with a sweep, and can still choose the talents for them. */
  SweepTalents = 1,
  /** The player has to place the heroes. */
  LineUp = 2,
  /** The next wave starts when the player opens the canyon. */
  NextFight = 3,
  Fight = 4,
  /** The player has won a wave and can choose a talent. */
  Talent = 5,
}

export enum CanyonHeroPutDownType_Canyon_Enum {
  Zero = 0,
  Lossless = 1,
}

export enum CanyonRewardType_Canyon_Enum {
  Zero = 0,
  /** All relics that haven't been collected yet. */
  Special = 1,
  /** Rewards that haven't been collected yet, without relics. The name `Total` is misleading. */
  Total = 2,
}

/** A talent. `id` is the id of its skill. */
export class CanyonBuff_Canyon_S2C extends canyon.message({ id: uint32(1) }) {}

/** Talents of which the player can choose one. */
export class BuffPool_Canyon_S2C extends canyon.message({
  buffs: repeated(record(1, () => CanyonBuff_Canyon_S2C)),
  /**
   * Time at which the choice ends, in epoch seconds. If the player hasn't chosen a talent until then, the server
   * selects the middle one.
   */
  endDt: uint64(2),
}) {}

/** Rewards of the last won wave. */
export class CanyonLastestRewardInfo_Canyon_S2C extends canyon.message({
  rewards: record(1, () => SClientRewardPreview_GameDef_S2C),
  specialRewards: record(2, () => SClientRewardPreview_GameDef_S2C),
  stageId: uint32(3),
}) {}

export class StageInfo_Canyon_S2C extends canyon.message({
  /** Number of the next wave, from 1. Greater than the number of waves if all are won. */
  stageId: uint32(1),
  /**
   * Number of waves passed this week. While `isNewRound` is true, it is the number from the last week in which the
   * player took part.
   */
  hStageId: uint32(2),
  /**
   * Number of times that the player can still enter the canyon. An entry is only used up when its run ends, so the
   * current run is included.
   */
  cTimes: uint32(3),
  /** Number of additional entries into the canyon that were bought today. */
  purchaseNum: uint32(4),
  /** Whether the player hasn't entered the canyon this week. */
  isNewRound: bool(5),
  /** Whether the player can't skip waves now, because a run is active or there are no waves to skip. */
  hasMoppedUp: bool(6),
  /** All rewards of the run. */
  totalRewards: record(7, () => SClientRewardPreview_GameDef_S2C),
  status: extra(uint32<CanyonStatusType_Canyon_Enum>(8)),
  /** Rewards of the run that haven't been collected yet. */
  rewards: extra(record(9, () => SClientRewardPreview_GameDef_S2C)),
  /** Relics among `rewards`. */
  specialRewards: extra(record(10, () => SClientRewardPreview_GameDef_S2C)),
}) {}

export class ChallengeInfo_Canyon_S2C extends canyon.message({
  buffPool: record(1, () => BuffPool_Canyon_S2C),
  /** Talents chosen in this run. */
  buffs: repeated(record(2, () => CanyonBuff_Canyon_S2C)),
}) {}

export class CanyonInfo_Canyon_S2C extends canyon.message({
  stageInfo: record(1, () => StageInfo_Canyon_S2C),
  challengeInfo: record(2, () => ChallengeInfo_Canyon_S2C),
}) {}

/** Field of an answer: the player's state after the request. */
const updatedStateFields = { canyonInfo: extra(record(2, () => CanyonInfo_Canyon_S2C)) };

export class GetCanyonInfo_Canyon_C2S extends canyon.message({}) {}
export class GetCanyonInfoR_Canyon_S2C extends canyon.message({
  err: int32(1),
  canyonInfo: record(2, () => CanyonInfo_Canyon_S2C),
}) {}

/** Requests the fight against the current wave. If a fight is already open, it is sent again. */
export class Challenge_Canyon_C2S extends canyon.message({}) {}
export class ChallengeR_Canyon_S2C extends canyon.message({
  err: int32(1),
  canyonInfo: record(2, () => CanyonInfo_Canyon_S2C),
}) {}

/** Confirms that the player has watched the current fight to its end. */
export class DealBattleResult_Canyon_C2S extends canyon.message({}) {}
export class DealBattleResultR_Canyon_S2C extends canyon.message({
  err: int32(1),
  canyonInfo: record(2, () => CanyonInfo_Canyon_S2C),
  lastestReward: record(3, () => CanyonLastestRewardInfo_Canyon_S2C),
  /** Rewards that hadn't been collected when the run ended. */
  clientReward: record(4, () => SClientReward_GameDef_S2C),
  /** Heroes that have lost life in this run. */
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
  ...updatedStateFields,
}) {}

export class ReceiveRewards_Canyon_C2S extends canyon.message({ type: uint32<CanyonRewardType_Canyon_Enum>(1) }) {}
export class ReceiveRewardsR_Canyon_S2C extends canyon.message({
  err: int32(1),
  ...updatedStateFields,
  clientReward: record(3, () => SClientReward_GameDef_S2C),
}) {}

export class BuyCount_Canyon_C2S extends canyon.message({ num: uint32(1) }) {}
export class BuyCountR_Canyon_S2C extends canyon.message({
  err: int32(1),
  ...updatedStateFields,
  clientCost: record(3, () => SClientCost_GameDef_S2C),
}) {}

export class PushStageInfoP_Canyon_S2C extends canyon.message({ stageInfo: record(1, () => StageInfo_Canyon_S2C) }) {}
export class PushBuffPoolP_Canyon_S2C extends canyon.message({ buffPool: record(1, () => BuffPool_Canyon_S2C) }) {}

/** Places the heroes: starts the fights of a run, or changes the formation between two fights. */
export class EnterInto_Canyon_C2S extends canyon.message({
  slots: repeated(record(1, () => SlotUuidInfo_Hero_S2C)),
}) {}
export class EnterIntoR_Canyon_S2C extends canyon.message({
  err: int32(1),
  ...updatedStateFields,
}) {}

/** Push: the server has changed the run without a request. */
export class CanyonInfoP_Canyon_S2C extends canyon.message({ canyonInfo: record(1, () => CanyonInfo_Canyon_S2C) }) {}

export class FixHero_Canyon_C2S extends canyon.message({}) {}
export class FixHeroR_Canyon_S2C extends canyon.message({ err: int32(1) }) {}

export class BuffModificationP_Canyon_S2C extends canyon.message({
  challengeInfo: record(1, () => ChallengeInfo_Canyon_S2C),
}) {}

/** Requests the next talents to choose from, for waves that the player has skipped. */
export class DealSweepBuff_Canyon_C2S extends canyon.message({}) {}
export class DealSweepBuffR_Canyon_S2C extends canyon.message({
  err: int32(1),
  ...updatedStateFields,
}) {}

/** Lets the server select all remaining talents for waves that the player has skipped. */
export class ChooseBuffByOneKey_Canyon_C2S extends canyon.message({}) {}
export class ChooseBuffByOneKeyR_Canyon_S2C extends canyon.message({
  err: int32(1),
  ...updatedStateFields,
  /** Talents that were added. */
  buffs: extra(repeated(record(3, () => CanyonBuff_Canyon_S2C))),
}) {}
