import { extra, int32, record, repeated, string, uint32 } from '#extension/socket/Field';
import {
  HeroArtifact_GameDef_S2C,
  SClientCost_GameDef_S2C,
  SClientReward_GameDef_S2C,
  SClientRewardPreview_GameDef_S2C,
} from './GameDefProto';
import { serverModule } from './serverModules';

const toys = serverModule('HeroArtifact');

/** The stacks that a request has changed. A `num` of 0 says that one is gone. */
const changed = { heroArtifactList: extra(repeated(record(15, () => HeroArtifact_GameDef_S2C))) };

export class GetHeroArtifactInfo_HeroArtifact_C2S extends toys.message({}) {}
export class GetHeroArtifactInfoR_HeroArtifact_S2C extends toys.message({
  err: int32(1),
  heroArtifactList: repeated(record(2, () => HeroArtifact_GameDef_S2C)),
  historyList: repeated(record(3, () => ArtifactHistoryInfo_HeroArtifact_S2C)),
  commonInfo: record(4, () => HeroArtifactCommonInfo_HeroArtifact_S2C),
}) {}

/** Takes the toy off whoever wears it, and its new wearer's own one off, too. */
export class HeroArtifactPutOn_HeroArtifact_C2S extends toys.message({ uuid: string(1), heroUuid: string(2) }) {}
export class HeroArtifactPutOnR_HeroArtifact_S2C extends toys.message({ err: int32(1), ...changed }) {}

export class HeroArtifactPutDown_HeroArtifact_C2S extends toys.message({ uuid: string(1) }) {}
export class HeroArtifactPutDownR_HeroArtifact_S2C extends toys.message({ err: int32(1), ...changed }) {}

/** Stacks that another request has changed than one of these. */
export class HeroArtifactListP_HeroArtifact_S2C extends toys.message({
  heroArtifactList: repeated(record(1, () => HeroArtifact_GameDef_S2C)),
}) {}

/** A toy code that the player has ever owned. */
export class ArtifactHistoryInfo_HeroArtifact_S2C extends toys.message({ code: uint32(1) }) {}
export class ArtifactHistoryListP_HeroArtifact_S2C extends toys.message({
  historyList: repeated(record(1, () => ArtifactHistoryInfo_HeroArtifact_S2C)),
}) {}

export class SlotUuidInfo_HeroArtifact_S2C extends toys.message({ heroUuid: string(1), uuid: string(2) }) {}

/** `code` is that of the toy with one more star. One that was taken from a stack has an id of its own from then on. */
export class HeroArtifactNewUpStar_HeroArtifact_C2S extends toys.message({ uuid: string(1), code: uint32(2) }) {}
export class HeroArtifactNewUpStarR_HeroArtifact_S2C extends toys.message({
  err: int32(1),
  ...changed,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

/** Gives back all that gave a toy its stars. */
export class HeroArtifactRollback_HeroArtifact_C2S extends toys.message({ uuid: string(1) }) {}
export class HeroArtifactRollbackR_HeroArtifact_S2C extends toys.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  clientCost: record(3, () => SClientCost_GameDef_S2C),
  heroArtifactList: extra(repeated(record(4, () => HeroArtifact_GameDef_S2C))),
}) {}

export class HeroArtifactRollbackPreview_HeroArtifact_C2S extends toys.message({ uuid: string(1) }) {}
export class HeroArtifactRollbackPreviewR_HeroArtifact_S2C extends toys.message({
  err: int32(1),
  rewardPreview: record(2, () => SClientRewardPreview_GameDef_S2C),
}) {}

/** What belongs to all toys together. */
export class HeroArtifactCommonInfo_HeroArtifact_S2C extends toys.message({
  /** The codes whose points of the handbook have been claimed. */
  starPoints: repeated(uint32(1)),
}) {}

export class GetHeroArtifactStarPoint_HeroArtifact_C2S extends toys.message({ code: uint32(1) }) {}
export class GetHeroArtifactStarPointR_HeroArtifact_S2C extends toys.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  commonInfo: record(3, () => HeroArtifactCommonInfo_HeroArtifact_S2C),
}) {}
