/*
 * Defines the messages for developer commands that add items, set levels or open events. Most of
 * them take their layout from a few shared field objects, so many classes differ only in name and
 * a change to one object changes every message built from it. Requests end in `_C2S`, and the
 * response has the same name with `R`. Most responses hold only `err`, while a few also return a
 * reward record. The battle commands nest a small record for each fighter.
 */
import { bool, int32, int64, record, repeated, string } from '#extension/socket/Field';
import { SClientReward_GameDef_S2C } from './GameDefProto';
import { serverModule } from './serverModules';

/** Developer commands. The server refuses them unless it was started in developer mode. */
const test = serverModule('Test');

/**
 * For commands that need only a target. Codes are signed `int32` throughout these messages, while
 * the task and skin messages use `uint32`, so a code above 2147483647 fits there but not here.
 */
const codeFields = { code: int32(1) };
/**
 * For commands that need only an amount. `num` has number 1 and 32 bits here, but number 2 and 64
 * bits in `entityFields`, so moving a command from one object to the other changes its wire layout
 * even though the property name stays.
 */
const countFields = { num: int32(1) };
/**
 * For commands that need a target and an amount. The 64-bit `num` allows amounts above 2147483647,
 * the limit of `countFields`.
 */
const entityFields = { code: int32(1), num: int64(2) };
/**
 * Used directly by most responses and, through the spread below, by those with rewards. A field
 * added here appears in all of them, and it can't use number 2 or 3, because `clientReward` and
 * the `text` of `MakeTestOperR` hold those.
 */
const responseFields = { err: int32(1) };
/**
 * The spread copies the entries when this line runs, so `responseFields` has to be defined above
 * it. The result has `err` at 1 and `clientReward` at 2, which leaves 3 as the next free number.
 */
const rewardResponseFields = { ...responseFields, clientReward: record(2, () => SClientReward_GameDef_S2C) };

// Messages for single developer commands. The developer console doesn't send them. It sends every command as
// `MakeTestOper` instead: `cmd` is the command's name, and `extra` contains the arguments as JSON.
export class addItem_Test_C2S extends test.message(entityFields) {}
/**
 * One of the few responses with a reward record; `addExpR`, `AddRewardsR` and `MakeTestOperR` are
 * the others.
 */
export class addItemR_Test_S2C extends test.message(rewardResponseFields) {}
export class addHero_Test_C2S extends test.message(entityFields) {}
/**
 * Has no reward record although the request has the same layout as `addItem`, so the caller can't
 * read the added hero from the answer.
 */
export class addHeroR_Test_S2C extends test.message(responseFields) {}
export class addMoney_Test_C2S extends test.message(entityFields) {}
export class addMoneyR_Test_S2C extends test.message(responseFields) {}
/**
 * `rewards` is plain text to this message, so nothing here checks its format; a malformed value is
 * noticed only where the text is parsed.
 */
export class SendSystemMail_Test_C2S extends test.message({ content: string(1), rewards: string(2) }) {}
export class SendSystemMailR_Test_S2C extends test.message(responseFields) {}
/**
 * `level` is signed, so the message itself can carry zero or a negative level. Any lower limit has
 * to be applied by the code that handles it.
 */
export class ModifyPlayerLevel_Test_C2S extends test.message({ level: int32(1) }) {}
export class ModifyPlayerLevelR_Test_S2C extends test.message(responseFields) {}
/**
 * Writes its field inline instead of sharing an object with `ModifyPlayerLevel`, so each of the
 * two layouts can change without the other.
 */
export class SetVipLevel_Test_C2S extends test.message({ level: int32(1) }) {}
export class SetVipLevelR_Test_S2C extends test.message(responseFields) {}
/**
 * A push with no request. Millisecond values need the 64-bit type: an `int32` would overflow after
 * 2147483647 ms, which is less than 25 days.
 */
export class UpdateTimeByBackStageP_Test_S2C extends test.message({ serverDtMs: int64(1) }) {}
/**
 * Sent by the server without a matching request, although the name has neither `R` nor `P`.
 */
export class cdlTest_Test_S2C extends test.message({ code: int32(1), seconds: int32(2) }) {}
export class SetTowerLayer_Test_C2S extends test.message(countFields) {}
export class SetTowerLayerR_Test_S2C extends test.message(responseFields) {}
/**
 * Takes a `code` as well as an amount, unlike `addVit`, which sends only `num`.
 */
export class addExp_Test_C2S extends test.message(entityFields) {}
export class addExpR_Test_S2C extends test.message(rewardResponseFields) {}
export class sendSystemMessage_Test_C2S extends test.message({ content: string(1) }) {}
export class sendSystemMessageR_Test_S2C extends test.message(responseFields) {}
export class addVit_Test_C2S extends test.message(countFields) {}
export class addVitR_Test_S2C extends test.message(responseFields) {}
/**
 * `code` is needed beside `num` here, whereas `setChampionNum` has no way to name a target.
 */
export class setActivityCurrentNum_Test_C2S extends test.message(entityFields) {}
export class setActivityCurrentNumR_Test_S2C extends test.message(responseFields) {}
export class setChampionNum_Test_C2S extends test.message(countFields) {}
export class setChampionNumR_Test_S2C extends test.message(responseFields) {}
/**
 * An empty field object is still a complete command: the class alone says what to do, and the
 * sender has nothing to choose.
 */
export class openWorldTower_Test_C2S extends test.message({}) {}
export class openWorldTowerR_Test_S2C extends test.message(responseFields) {}
export class openMultiServerManor_Test_C2S extends test.message({}) {}
export class openMultiServerManorR_Test_S2C extends test.message(responseFields) {}
/**
 * Identical in layout to `addHero`, so only the class tells the two commands apart.
 */
export class addHeroNew_Test_C2S extends test.message(entityFields) {}
export class addHeroNewR_Test_S2C extends test.message(responseFields) {}
export class addHeroEquip_Test_C2S extends test.message(entityFields) {}
export class addHeroEquipR_Test_S2C extends test.message(responseFields) {}
export class addHeroArtifact_Test_C2S extends test.message(entityFields) {}
export class addHeroArtifactR_Test_S2C extends test.message(responseFields) {}
export class addPet_Test_C2S extends test.message(entityFields) {}
export class addPetR_Test_S2C extends test.message(responseFields) {}
export class addTreasure_Test_C2S extends test.message(entityFields) {}
export class addTreasureR_Test_S2C extends test.message(responseFields) {}
/**
 * One fighter in a battle test. In spite of its `_S2C` suffix it is used here as a nested record
 * inside two requests, so a change to it alters what the client sends.
 */
export class SBattleEntity_Test_S2C extends test.message({ code: int32(1), level: int32(2), pos: int32(3) }) {}
/**
 * `teams` is one flat list without a team number. An entry has only `code`, `level` and `pos`, so
 * a fighter's side can't be stated separately. The declaration sets no minimum, so an empty list
 * can be sent.
 */
export class BattleTest_Test_C2S extends test.message({ teams: repeated(record(1, () => SBattleEntity_Test_S2C)) }) {}
export class BattleTestR_Test_S2C extends test.message(responseFields) {}
/**
 * Same layout as `BattleTest`, but with its own field object, so a new field in one doesn't reach
 * the other.
 */
export class WchessBattleTest_Test_C2S extends test.message({
  teams: repeated(record(1, () => SBattleEntity_Test_S2C)),
}) {}
export class WchessBattleTestR_Test_S2C extends test.message(responseFields) {}
export class riskUnlock_Test_C2S extends test.message({}) {}
export class riskUnlockR_Test_S2C extends test.message(responseFields) {}
/**
 * `seconds` is an integer, so fractions of a second can't be expressed.
 */
export class BattleTime_Test_C2S extends test.message({ seconds: int32(1) }) {}
export class BattleTimeR_Test_S2C extends test.message(responseFields) {}
export class UpHeroMax_Test_C2S extends test.message({}) {}
export class UpHeroMaxR_Test_S2C extends test.message(responseFields) {}
/**
 * Carries no layer number, so the starting point must come from state outside the message.
 * `HangUpSkipLayer` names its destination instead.
 */
export class EnterNextLayer_Test_C2S extends test.message({}) {}
export class EnterNextLayerR_Test_S2C extends test.message(responseFields) {}
export class EnterPreLayer_Test_C2S extends test.message({}) {}
export class EnterPreLayerR_Test_S2C extends test.message(responseFields) {}
/**
 * Unlike `addHero`, it offers no choice of hero or amount.
 */
export class AddStarHero_Test_C2S extends test.message({}) {}
export class AddStarHeroR_Test_S2C extends test.message(responseFields) {}
export class DebugOpenServerBoss_Test_C2S extends test.message({}) {}
export class DebugOpenServerBossR_Test_S2C extends test.message(responseFields) {}
export class AddRiskMap_Test_C2S extends test.message(codeFields) {}
export class AddRiskMapR_Test_S2C extends test.message(responseFields) {}
export class RiskTaskUnlock_Test_C2S extends test.message({}) {}
export class RiskTaskUnlockR_Test_S2C extends test.message(responseFields) {}
export class TestGashapon_Test_C2S extends test.message(entityFields) {}
/**
 * Returns only `err`, so what was drawn has to be observed in some other way.
 */
export class TestGashaponR_Test_S2C extends test.message(responseFields) {}
export class HeroChallengeNextModel_Test_C2S extends test.message({}) {}
export class HeroChallengeNextModelR_Test_S2C extends test.message(responseFields) {}
/**
 * Names its destination by `code`, in contrast to `HeroChallengeNextModel`, which sends nothing.
 */
export class HeroChallengeJump_Test_C2S extends test.message(codeFields) {}
export class HeroChallengeJumpR_Test_S2C extends test.message(responseFields) {}
export class FinishWchess_Test_C2S extends test.message({}) {}
export class FinishWchessR_Test_S2C extends test.message(responseFields) {}
export class AddWchessGrade_Test_C2S extends test.message(countFields) {}
export class AddWchessGradeR_Test_S2C extends test.message(responseFields) {}
export class TriggerDemon_Test_C2S extends test.message({}) {}
export class TriggerDemonR_Test_S2C extends test.message(responseFields) {}
export class SetTeamExpeditionNum_Test_C2S extends test.message(countFields) {}
export class SetTeamExpeditionNumR_Test_S2C extends test.message(responseFields) {}
export class EnrollTeamArena_Test_C2S extends test.message(countFields) {}
export class EnrollTeamArenaR_Test_S2C extends test.message(responseFields) {}
export class TeamArenaRandomMember_Test_C2S extends test.message({}) {}
export class TeamArenaRandomMemberR_Test_S2C extends test.message(responseFields) {}
export class AddHeroDerma_Test_C2S extends test.message(entityFields) {}
export class AddHeroDermaR_Test_S2C extends test.message(responseFields) {}
export class TeamArenaChangeDt_Test_C2S extends test.message({}) {}
export class TeamArenaChangeDtR_Test_S2C extends test.message(responseFields) {}
export class AutoAccountTaskPro_Test_C2S extends test.message({}) {}
export class AutoAccountTaskProR_Test_S2C extends test.message(responseFields) {}
export class ZoneBossAutoNextRound_Test_C2S extends test.message({}) {}
export class ZoneBossAutoNextRoundR_Test_S2C extends test.message(responseFields) {}
/**
 * `num` is signed like in every message built from `countFields`, so a negative amount passes this
 * layer and must be handled by the receiver.
 */
export class UpdateZoneBossPro_Test_C2S extends test.message(countFields) {}
export class UpdateZoneBossProR_Test_S2C extends test.message(responseFields) {}
export class AutoCompleteAchieve_Test_C2S extends test.message({}) {}
export class AutoCompleteAchieveR_Test_S2C extends test.message(responseFields) {}
/**
 * Targets one entry by `code`, while `AutoCompleteAchieve` has no field to select anything.
 */
export class DoneWchessAchieve_Test_C2S extends test.message(codeFields) {}
export class DoneWchessAchieveR_Test_S2C extends test.message(responseFields) {}
/**
 * On the wire this equals `codeFields`, an `int32` at number 1, but the property is `moduleId`, so
 * callers can't pass `code`.
 */
export class UnlockModule_Test_C2S extends test.message({ moduleId: int32(1) }) {}
export class UnlockModuleR_Test_S2C extends test.message(responseFields) {}
export class AddWchessMoney_Test_C2S extends test.message(countFields) {}
export class AddWchessMoneyR_Test_S2C extends test.message(responseFields) {}
export class AddWchessHero_Test_C2S extends test.message(entityFields) {}
export class AddWchessHeroR_Test_S2C extends test.message(responseFields) {}
export class AddManorWalkNum_Test_C2S extends test.message(countFields) {}
export class AddManorWalkNumR_Test_S2C extends test.message(responseFields) {}
export class RefreshManor_Test_C2S extends test.message({}) {}
export class RefreshManorR_Test_S2C extends test.message(responseFields) {}
/**
 * Takes the number of robots, while the storm war and peak war counterparts have no field for it.
 */
export class AddManorRobot_Test_C2S extends test.message(countFields) {}
export class AddManorRobotR_Test_S2C extends test.message(responseFields) {}
export class AddStormWarRobot_Test_C2S extends test.message({}) {}
export class AddStormWarRobotR_Test_S2C extends test.message(responseFields) {}
export class AddDiamondLotteryCount_Test_C2S extends test.message(countFields) {}
export class AddDiamondLotteryCountR_Test_S2C extends test.message(responseFields) {}
/**
 * Opening and closing are two separate messages here; the manor and horse racing commands use one
 * message with `isOpen`.
 */
export class OpenTribeBattle_Test_C2S extends test.message({}) {}
export class OpenTribeBattleR_Test_S2C extends test.message(responseFields) {}
export class CloseTribeBattle_Test_C2S extends test.message({}) {}
export class CloseTribeBattleR_Test_S2C extends test.message(responseFields) {}
/**
 * Has no filter, so a caller can't limit which heroes the command covers.
 */
export class ClearHeroBag_Test_C2S extends test.message({}) {}
export class ClearHeroBagR_Test_S2C extends test.message(responseFields) {}
/**
 * One message covers both directions: `isOpen` is true to open and false to close.
 */
export class OpenOrCloseManor_Test_C2S extends test.message({ isOpen: bool(1) }) {}
export class OpenOrCloseManorR_Test_S2C extends test.message(responseFields) {}
export class PeakWarAddRobot_Test_C2S extends test.message({}) {}
export class PeakWarAddRobotR_Test_S2C extends test.message(responseFields) {}
export class EnterHighLadder_Test_C2S extends test.message({}) {}
export class EnterHighLadderR_Test_S2C extends test.message(responseFields) {}
export class WalkByRandom_Test_C2S extends test.message({}) {}
export class WalkByRandomR_Test_S2C extends test.message(responseFields) {}
/**
 * The first `Test` is the message's own name and the second is the module, which is why the
 * response is `TestR_Test_S2C`. That response has no text field, so `text` isn't echoed.
 */
export class Test_Test_C2S extends test.message({ text: string(1) }) {}
export class TestR_Test_S2C extends test.message(responseFields) {}
export class addPetEquip_Test_C2S extends test.message(entityFields) {}
export class addPetEquipR_Test_S2C extends test.message(responseFields) {}
export class addRole_Test_C2S extends test.message(entityFields) {}
export class addRoleR_Test_S2C extends test.message(responseFields) {}
export class addRoleEquip_Test_C2S extends test.message(entityFields) {}
export class addRoleEquipR_Test_S2C extends test.message(responseFields) {}
export class addHorseEquip_Test_C2S extends test.message(entityFields) {}
export class addHorseEquipR_Test_S2C extends test.message(responseFields) {}
export class addHorse_Test_C2S extends test.message(entityFields) {}
export class addHorseR_Test_S2C extends test.message(responseFields) {}
export class OperateHorseRacing_Test_C2S extends test.message({ isOpen: bool(1) }) {}
export class OperateHorseRacingR_Test_S2C extends test.message(responseFields) {}
/**
 * `playerId` has 64 bits because an id above 2147483647 wouldn't fit the `int32` used for codes.
 */
export class PretendChallenge_Test_C2S extends test.message({ playerId: int64(1) }) {}
export class PretendChallengeR_Test_S2C extends test.message(responseFields) {}
export class AddSpecialPet_Test_C2S extends test.message(entityFields) {}
export class AddSpecialPetR_Test_S2C extends test.message(responseFields) {}
export class EquipCostsTest_Test_C2S extends test.message(codeFields) {}
export class EquipCostsTestR_Test_S2C extends test.message(responseFields) {}
/**
 * Needs two values to name a position, so neither `codeFields` nor `countFields` would do.
 */
export class HangUpSkipLayer_Test_C2S extends test.message({ sectionId: int32(1), round: int32(2) }) {}
export class HangUpSkipLayerR_Test_S2C extends test.message(responseFields) {}
export class GuildBattleChangeDt_Test_C2S extends test.message({}) {}
export class GuildBattleChangeDtR_Test_S2C extends test.message(responseFields) {}
export class AddGuildBattleEnrolledGuild_Test_C2S extends test.message({}) {}
export class AddGuildBattleEnrolledGuildR_Test_S2C extends test.message(responseFields) {}
export class AddRewards_Test_C2S extends test.message({ rewards: string(1) }) {}
/**
 * Rewards go in as text and come back as a structured record, so the caller can see what the text
 * was turned into.
 */
export class AddRewardsR_Test_S2C extends test.message(rewardResponseFields) {}
/**
 * `attrs` is text like the `rewards` strings, so the message doesn't check its format. `pos` comes
 * first, at number 1.
 */
export class AddAttr_Test_C2S extends test.message({ pos: int32(1), attrs: string(2) }) {}
export class AddAttrR_Test_S2C extends test.message(responseFields) {}
export class FinishRoleSectionTask_Test_C2S extends test.message(codeFields) {}
export class FinishRoleSectionTaskR_Test_S2C extends test.message(responseFields) {}
export class AddHangUpQuicklyTimes_Test_C2S extends test.message(countFields) {}
export class AddHangUpQuicklyTimesR_Test_S2C extends test.message(responseFields) {}
export class OneKeyAddPetEquip_Test_C2S extends test.message({}) {}
export class OneKeyAddPetEquipR_Test_S2C extends test.message(responseFields) {}
export class HangupAddRewards_Test_C2S extends test.message({}) {}
/**
 * Has no reward record, unlike `AddRewardsR`, so the caller learns only whether the command
 * succeeded.
 */
export class HangupAddRewardsR_Test_S2C extends test.message(responseFields) {}
export class AddGuildDevote_Test_C2S extends test.message(countFields) {}
export class AddGuildDevoteR_Test_S2C extends test.message(responseFields) {}
export class GetGuildDevoteInfo_Test_C2S extends test.message({}) {}
/**
 * Even for this query the answer is only `err`; the information itself is not a field of the
 * response.
 */
export class GetGuildDevoteInfoR_Test_S2C extends test.message(responseFields) {}
export class SetRaceTowerNum_Test_C2S extends test.message(countFields) {}
export class SetRaceTowerNumR_Test_S2C extends test.message(responseFields) {}
export class LoadAllConfig_Test_C2S extends test.message({}) {}
export class LoadAllConfigR_Test_S2C extends test.message(responseFields) {}
/**
 * `rewards` has number 2 here but number 1 in `AddRewards`, because `moduleId` comes first.
 */
export class AddModuleRewards_Test_C2S extends test.message({ moduleId: int32(1), rewards: string(2) }) {}
export class AddModuleRewardsR_Test_S2C extends test.message(responseFields) {}
/**
 * `extra` is an ordinary text field here and has nothing to do with the `extra` field helper that
 * the task messages import. Because both fields are strings, a new command needs no new message
 * class.
 */
export class MakeTestOper_Test_C2S extends test.message({ cmd: string(1), extra: string(2) }) {}
/**
 * Adds `text` at number 3, the first number that the spread leaves free. Since one response serves
 * every command, it has room for an error, a reward and free text together.
 */
export class MakeTestOperR_Test_S2C extends test.message({ ...rewardResponseFields, text: string(3) }) {}
/**
 * `stage` is sent as an absolute number, not as a count of stages to skip, as far as the single
 * field can tell the receiver.
 */
export class PetChallengeSkip_Test_C2S extends test.message({ stage: int32(1) }) {}
export class PetChallengeSkipR_Test_S2C extends test.message(responseFields) {}
export class NewZoneLuckDrawUpdateInfo_Test_C2S extends test.message(codeFields) {}
export class NewZoneLuckDrawUpdateInfoR_Test_S2C extends test.message(responseFields) {}
export class GetMineSubscriberInfo_Test_C2S extends test.message(codeFields) {}
export class GetMineSubscriberInfoR_Test_S2C extends test.message(responseFields) {}
/**
 * Has the same layout as `GetMineSubscriberInfo`, so sending the wrong class with a valid `code`
 * wouldn't show up in the fields.
 */
export class SubscriberTrigger_Test_C2S extends test.message(codeFields) {}
export class SubscriberTriggerR_Test_S2C extends test.message(responseFields) {}
export class AddSpecialPetRunestone_Test_C2S extends test.message(entityFields) {}
export class AddSpecialPetRunestoneR_Test_S2C extends test.message(responseFields) {}
export class TriggerPushGift_Test_C2S extends test.message(codeFields) {}
export class TriggerPushGiftR_Test_S2C extends test.message(responseFields) {}
/**
 * Uses the property name `guide` for what would otherwise be `codeFields`; the wire layout is the
 * same.
 */
export class UnsetGuideInfo_Test_C2S extends test.message({ guide: int32(1) }) {}
export class UnsetGuideInfoR_Test_S2C extends test.message(responseFields) {}
