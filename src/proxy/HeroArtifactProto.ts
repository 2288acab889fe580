import { extra, int32, record, repeated, string, uint32 } from '#extension/socket/Field';
import {
  HeroArtifact_GameDef_S2C,
  SClientCost_GameDef_S2C,
  SClientReward_GameDef_S2C,
  SClientRewardPreview_GameDef_S2C,
} from './GameDefProto';
import { serverModule } from './serverModules';

const toys = serverModule('HeroArtifact');

/** Field of an answer: toy stacks that the request has changed. A stack with `num` 0 no longer exists. */
const updatedToyFields = { heroArtifactList: extra(repeated(record(15, () => HeroArtifact_GameDef_S2C))) };

export class GetHeroArtifactInfo_HeroArtifact_C2S extends toys.message({}) {}
export class GetHeroArtifactInfoR_HeroArtifact_S2C extends toys.message({
  err: int32(1),
  heroArtifactList: repeated(record(2, () => HeroArtifact_GameDef_S2C)),
  historyList: repeated(record(3, () => ArtifactHistoryInfo_HeroArtifact_S2C)),
  commonInfo: record(4, () => HeroArtifactCommonInfo_HeroArtifact_S2C),
}) {}

/**
 * Equips a hero with a toy. If another hero wears this toy, that hero loses it. The hero's previous toy is taken off.
 */
export class HeroArtifactPutOn_HeroArtifact_C2S extends toys.message({ uuid: string(1), heroUuid: string(2) }) {}
export class HeroArtifactPutOnR_HeroArtifact_S2C extends toys.message({ err: int32(1), ...updatedToyFields }) {}

export class HeroArtifactPutDown_HeroArtifact_C2S extends toys.message({ uuid: string(1) }) {}
export class HeroArtifactPutDownR_HeroArtifact_S2C extends toys.message({ err: int32(1), ...updatedToyFields }) {}

/** Push: toy stacks that were changed by requests of other modules. */
export class HeroArtifactListP_HeroArtifact_S2C extends toys.message({
  heroArtifactList: repeated(record(1, () => HeroArtifact_GameDef_S2C)),
}) {}

/** Code of a toy that the player owns or has owned. */
export class ArtifactHistoryInfo_HeroArtifact_S2C extends toys.message({ code: uint32(1) }) {}
export class ArtifactHistoryListP_HeroArtifact_S2C extends toys.message({
  historyList: repeated(record(1, () => ArtifactHistoryInfo_HeroArtifact_S2C)),
}) {}

export class SlotUuidInfo_HeroArtifact_S2C extends toys.message({ heroUuid: string(1), uuid: string(2) }) {}

/**
 * Gives a toy one more star. `code` is the toy's code after the upgrade, because the code depends on the number of
 * stars. If the toy was part of a stack, it gets its own id.
 */
export class HeroArtifactNewUpStar_HeroArtifact_C2S extends toys.message({ uuid: string(1), code: uint32(2) }) {}
export class HeroArtifactNewUpStarR_HeroArtifact_S2C extends toys.message({
  err: int32(1),
  ...updatedToyFields,
  clientCost: record(2, () => SClientCost_GameDef_S2C),
}) {}

/** Resets a toy's stars and refunds their costs. */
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

/** Data that isn't tied to a single toy. */
export class HeroArtifactCommonInfo_HeroArtifact_S2C extends toys.message({
  /** Codes of the toys whose handbook points have been claimed. */
  starPoints: repeated(uint32(1)),
}) {}

export class GetHeroArtifactStarPoint_HeroArtifact_C2S extends toys.message({ code: uint32(1) }) {}
export class GetHeroArtifactStarPointR_HeroArtifact_S2C extends toys.message({
  err: int32(1),
  clientReward: record(2, () => SClientReward_GameDef_S2C),
  commonInfo: record(3, () => HeroArtifactCommonInfo_HeroArtifact_S2C),
}) {}
