import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { TimerManager } from '#core/time/TimerManager';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { GashaponConfig } from '#define/GashaConfig';
import { ToyMachineType } from '#define/ToyMaker';
import { clock } from '#engine/frame/Clock';
import { findSingleton } from '#extension/base/singleton';
import { UILayerType } from '#extension/view/layers';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { TaskType_Task_Enum } from '#proxy/TaskProto';
import { BagModule } from '../bag/BagModule';
import { findBoxWith } from '../bag/findBoxWith';
import { BattleModule } from '../battle/BattleModule';
import { ChampionModule } from '../champion/ChampionModule';
import { HomeNotificationEvent, HomeNotifications } from '../common/HomeNotifications';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { entityStores } from '../entity/entityStores';
import { PveEntranceConfig } from '../entrance/PveEntranceConfig';
import { GashaponModule } from '../gashapon/GashaponModule';
import { HeroEquipModule } from '../gear/HeroEquipModule';
import { HangUpModule, HangUpModuleEventType } from '../hangUp/HangUpModule';
import { calculateFoodInPot, getSecondsUntilPotOpens } from '../hangUp/home/potStage';
import { EHeroEventType } from '../hero/EHeroEventType';
import { HeroModule } from '../hero/HeroModule';
import { SeasonArenaModule } from '../seasonArena/SeasonArenaModule';
import { getNextSummonerStep } from '../summoner/growSummoner';
import { SummonerModule } from '../summoner/SummonerModule';
import { SummonerSkinModule } from '../summoner/SummonerSkinModule';
import { touchGoldModule } from '../touchGold/touchModule';
import { ToyMakerModule } from '../toyMaker/ToyMakerModule';
import { WalletModule } from '../wallet/WalletModule';
import { canLevelUpHero } from './canLevelUpHero';
import type { GuidePredicates, GuideValues } from './GuideEvaluator';
import type { GuideModule } from './GuideModule';
import { type CrystalView, findView, guideFinders } from './guideFinders';
import { findReplaceableHero, hasIdleHero } from './hasIdleHero';

/** Part of `TaskModule` that the guide uses. The module isn't imported, because it depends on the guide itself. */
interface TaskModuleLike {
  hasClaimableTask(type: TaskType_Task_Enum): boolean;
}

/** Part of `FriendModule` that the guide uses. */
interface FriendModuleLike {
  hasRequestNotAgree(): boolean;
}

/** Part of `FriendPetModule` that the guide uses. */
interface FriendPetModuleLike {
  readonly petInfos: ArrayLike<object>;
  isCanArrest(): boolean;
}

/** Part of `GuildModule` that the guide uses. */
interface GuildModuleLike {
  /** The player's guild; undefined until the server has sent it. */
  readonly playerGuild?: object;
  isJoinGuild(): boolean;
  canSignIn(): boolean;
}
const findGuildModule = () => (isFeatureOpen(Module.Guild) ? findSingleton<GuildModuleLike>('GuildModule') : undefined);

/** Part of `CrystalTowerModule` that the guide uses. */
interface CrystalTowerModuleLike {
  readonly hasCrystals: boolean;
  readonly hasOpened: boolean;
}
const findCrystalTowerModule = () => findSingleton<CrystalTowerModuleLike>('CrystalTowerModule');

const gearOfType = (type: string) => entityStores.get(Number(type))?.all?.() ?? [];

/** Whether a feature is unlocked for the player and part of this build. */
const isFeatureOpen = (moduleId: Module): boolean =>
  UnlockMgr.Ins.checkPass(moduleId).allow && JumpMgr.Ins.hasTarget(moduleId);

const predicates: Omit<GuidePredicates, 'lost' | 'cameHome' | 'heroWaits' | 'heirWaits'> = {
  /**
   * Whether the player has reached a stage of the campaign. With `wave`, whether the player has reached that wave of
   * the stage.
   */
  reached: (stage, wave = '1') => {
    const { sectionId = 0, round = 0 } = HangUpModule.Ins.challengeInfo ?? {};
    return sectionId > Number(stage) || (sectionId === Number(stage) && round >= Number(wave));
  },
  shown: (view) => UIMgr.Ins.isOpenAndShowed(view),
  windowOpen: () => UIMgr.Ins.getLayer(UILayerType.View).children.length > 0,
  summonerCanRise: () => {
    const { kind, cost } = getNextSummonerStep();
    return kind === 'level' && EntityDataLoader.Ins.checkEnough(cost);
  },
  heroCanRise: () => HeroModule.Ins.getOnPosHerosInfo().some(canLevelUpHero),
  teamStands: () => !hasIdleHero() && !UIMgr.Ins.isOpen('HeroFormationView'),
  ownsHero: (subType) => subType !== undefined && HeroModule.Ins.hasHeroBySubType(Number(subType)),
  tapsStopped: () => HangUpModule.Ins.isClickTimeout(),
  /** Whether the pot can be emptied. */
  potWaits: () => {
    const { hangupInfo } = HangUpModule.Ins;
    return (
      Boolean(hangupInfo?.hangUpLGDt) && getSecondsUntilPotOpens(hangupInfo, TimerManager.Ins.getServerTime()) === 0
    );
  },
  potOutweighsPurse: () => {
    const { hangupInfo, challengeInfo } = HangUpModule.Ins;
    const foodAmount = calculateFoodInPot(hangupInfo, TimerManager.Ins.getServerTime(), challengeInfo?.sectionId ?? 0);
    return foodAmount > WalletModule.Ins.getCurrency(Money.EPropertyTypeGold);
  },
  giftWaits: (code) => BagModule.Ins.getItemNumByID(Number(code)) > 0,
  torchWaits: () => isFeatureOpen(Module.HangUpSystemTurret) && HangUpModule.Ins.checkHasTorchItem(),
  torchBurns: () => HangUpModule.Ins.torochEnableCode > 0,
  freeFoodWaits: () => isFeatureOpen(Module.TouchGoldHand) && touchGoldModule.Ins.hasFreeExchange(),
  equipWaits: () =>
    isFeatureOpen(Module.Equip) &&
    HeroModule.Ins.uuidListOnPos.some((uuid) => HeroEquipModule.Ins.isCanOneKeyUpLevel(uuid)),
  equipRaised: () =>
    HeroModule.Ins.uuidListOnPos.some((uuid) => HeroEquipModule.Ins.getEquips(uuid).some(({ level = 1 }) => level > 1)),
  /** Whether the player owns gear of a type, possibly in an unopened box. */
  gearWaits: (type) => gearOfType(type).length > 0 || findBoxWith(Number(type)) !== undefined,
  gearWorn: (type) => gearOfType(type).some(({ heroUuid }) => heroUuid),
  freeDrawWaits: () => isFeatureOpen(Module.HeroGaCha) && GashaponModule.Ins.hasFree(GashaponConfig.High.Once),
  freeGrabWaits: () => isFeatureOpen(Module.ToyMaker) && ToyMakerModule.Ins.hasFreeGrab(ToyMachineType.Common),
  /**
   * Whether a finished daily task can be claimed. Reward boxes don't count, because they have no button that the guide
   * could light.
   */
  taskWaits: () =>
    isFeatureOpen(Module.Task) &&
    findSingleton<TaskModuleLike>('TaskModule')?.hasClaimableTask(TaskType_Task_Enum.Daily) === true,
  friendWaits: () =>
    isFeatureOpen(Module.Friend) && findSingleton<FriendModuleLike>('FriendModule')?.hasRequestNotAgree() === true,
  /** Whether the player has no pet and can catch one. */
  petWaits: () => {
    const pets = isFeatureOpen(Module.FriendPet) ? findSingleton<FriendPetModuleLike>('FriendPetModule') : undefined;
    return pets?.petInfos.length === 0 && pets.isCanArrest();
  },
  guildless: () => findGuildModule()?.playerGuild !== undefined && !findGuildModule()!.isJoinGuild(),
  signInWaits: () => findGuildModule()?.canSignIn() === true,
  arenaWaits: () =>
    isFeatureOpen(Module.SeasonArena) &&
    SeasonArenaModule.Ins.info !== undefined &&
    SeasonArenaModule.Ins.isNextFightFree,
  crystalWaits: () => isFeatureOpen(Module.CrystalTower) && findCrystalTowerModule()?.hasCrystals === true,
  crystalOpened: () => findCrystalTowerModule()?.hasOpened === true,
  /** Whether a challenge mode is unlocked and has a red dot. */
  modeWaits: (moduleId) => {
    const { noticeType = 0 } = PveEntranceConfig.ENTRANCE_CONFIG[Number(moduleId)] ?? {};
    return isFeatureOpen(Number(moduleId)) && NoticeMgr.Ins.hasRedDot(noticeType);
  },
  fights: (battleType) => BattleModule.Ins.getRuntime(Number(battleType)).isInBattle,
  costumeNear: () => SummonerSkinModule.Ins.isSkinNearlyAffordable(),
  crystalPlays: () => findView<CrystalView>('CrystalTowerMainView')?.isPlayingAnimation() === true,
};

const values: GuideValues = {
  summonerLevel: () => SummonerModule.Ins.level,
  championFloor: () => ChampionModule.Ins.championInfo?.id ?? 0,
};

/** Minimum strength ratio between two heroes at which the guide suggests replacing the weaker one in the team. */
const MIN_STRENGTH_RATIO = 1.2;

/** Registers the conditions, values and nodes that the guide's tables refer to by name. */
export function guideConditionsRegiste(guide: GuideModule): void {
  let wasDefeated = false;
  let defeatSeenAt = Number.NEGATIVE_INFINITY;
  guide.listen(HangUpModule.Ins, HangUpModuleEventType.BattleEnd, (_, [{ result }]) => {
    wasDefeated = result !== Result.EBattleResultWin;
  });
  guide.listen(HomeNotifications.Ins, HomeNotificationEvent.FightSeen, () => {
    if (wasDefeated) defeatSeenAt = clock.now();
    // Checks the steps at once. Otherwise, notifications that waited for the end of the fight would be shown before the
    // guide.
    guide.tiggerCheck();
  });
  guide.listen(HeroModule.Ins, EHeroEventType.RosterLaidOut, guide.tiggerCheck);
  const isGuidingFormation = () => guide.isStepRunning && UIMgr.Ins.isOpen('HeroFormationView');
  guide.evaluator.predicates = {
    ...predicates,
    /**
     * Whether the guide may show a step that helps after a defeat. There is only one such step after each defeat, so
     * that the player can upgrade and try again.
     */
    lost: () =>
      wasDefeated &&
      defeatSeenAt > guide.lastStepEndedAt &&
      (guide.isStepRunning || HomeNotifications.Ins.canInterrupt),
    /**
     * Whether the guide may show a step that isn't urgent. Always true while a step is running. After a defeat, no such
     * step begins until the player has won a fight, unless the player is already on the step's page.
     */
    cameHome: () =>
      guide.isStepRunning ||
      (guide.isPauseOver && (guide.isOnTargetPage || (!wasDefeated && HomeNotifications.Ins.isIdle))),
    /**
     * Whether a hero can fill a free position of the team. Stays true while a step leads through the team editor, so
     * that the step can also lead the player out of it.
     */
    heroWaits: () => hasIdleHero() || isGuidingFormation(),
    /**
     * Whether a hero outside the full team is much stronger than one in it. Stays true during the step if the player
     * has removed a hero and the position is still free.
     */
    heirWaits: () => (hasIdleHero() ? isGuidingFormation() : findReplaceableHero(MIN_STRENGTH_RATIO) !== undefined),
  };
  guide.evaluator.values = values;
  guide.evaluator.finders = guideFinders;
}
