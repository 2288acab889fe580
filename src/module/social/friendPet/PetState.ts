import type { EntityTriple } from '#config/schema/entities';
import { FriendPetInteractLO } from '#config/tables/friend';
import { TimerManager } from '#core/time/TimerManager';
import { List } from '#extension/collection/List';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type * as Proto from '#proxy/FriendPetProto';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import { POWER_ITEM } from '#rules/friend/friends';
import * as rules from '#rules/friend/petCount';
import { HangUpModule } from '../../hangUp/HangUpModule';
import { PlayerModule } from '../../player/PlayerModule';
import { FriendPetModuleEventType as Event, type FriendPetEvents } from './FriendPetEnum';
import { PetScenes } from './PetScenes';

export type Pet = Proto.PetInfo_FriendPet_S2C;
export type Work = Proto.WorkInfo_FriendPet_S2C;
type PublicRecord = Proto.BroadcastRecord_FriendPet_S2C;

export const now = (): number => TimerManager.Ins.getServerTime();
/** The campaign stage that the player has to pass next. */
export const ownStage = (): number => HangUpModule.Ins.challengeInfo?.sectionId ?? 0;
export const ownId = (): number => PlayerModule.Ins.playerInfo?.playerId ?? 0;
export const idOf = ({ baseInfo }: Pet | Work): number => baseInfo?.playerId ?? 0;

/** State of the pet game: the player's pets and master, and the public records of all players. */
export abstract class PetState extends BaseModule<Events<Event, FriendPetEvents>> {
  readonly workTime = rules.MAX_WORK_TIME;
  readonly interaceCd = rules.INTERACTION_COOLDOWN;
  readonly maxInteractTimes = rules.MAX_DAILY_TIMES.interactTimes;
  readonly arrestPowerCost = rules.CATCH_POWER_COST;
  readonly maxLikeRewardTimes = rules.MAX_DAILY_PAID_LIKES;
  readonly powerItem = { type: Entity.EEntityTypeItem, code: POWER_ITEM };

  master: Pet | undefined;
  /** Pets of the player. The index is the number of the pet's slot. */
  readonly petInfos = new List<Pet>();
  timesInfo: Proto.TimesInfo_FriendPet_S2C | undefined;
  /** Players who can be captured. */
  selectPetList = new List<Proto.SelectPetInfo_FriendPet_S2C>();
  /** Time at which `selectPetList` was received, in epoch seconds. */
  selectPetListPullTime = 0;
  /** Finished, unpaid work, oldest first. Entries are removed as soon as their pay is requested. */
  endWorkList = new List<Work>();
  /** Public records of all players. */
  broadcastRecordList = new List<PublicRecord>();
  likeCountInfo: Proto.LikeCountInfo_FriendPet_S2C | undefined;
  /** The last player who took a pet from the player; undefined after the player has opened the revenge list. */
  protected lastPetThief: Proto.RevengeInfo_FriendPet_S2C | undefined;
  /** Ids of friends who have helped today. */
  protected helperIds: readonly number[] = [];
  protected readonly scenes = new PetScenes();

  /** The item or currency in which work is paid. */
  get workReward(): EntityTriple {
    return rules.petWorkPay(0);
  }

  get curInteractTimes(): number {
    return this.timesInfo?.interactTimes ?? 0;
  }

  get curAskHelpTimes(): number {
    return this.timesInfo?.askHelpTimes ?? 0;
  }

  get curArrestTimes(): number {
    return this.timesInfo?.catchTimes ?? 0;
  }

  get curRebelTimes(): number {
    return this.timesInfo?.rebelTimes ?? 0;
  }

  /** The player's role in the pet game. A player with a master counts as a pet, even if this player also has pets. */
  get identity(): Identity {
    if (this.master) return Identity.Pet;
    return this.petInfos.length > 0 ? Identity.Master : Identity.Tourist;
  }

  /** Numbers of the campaign stages after which the pet slots unlock, one for each slot. */
  get petUnlockList(): readonly number[] {
    return rules.getKennelStages();
  }

  get unlockPetSlotNum(): number {
    return rules.maxPetsAt(ownStage());
  }

  getPet(playerId: number | undefined): Pet | undefined {
    return this.petInfos.find((pet) => idOf(pet) === playerId);
  }

  /** Whether the player can interact with a pet, or with their own master, now. */
  isPetCanInteract(pet: Pet | undefined): boolean {
    return pet !== undefined && this.curInteractTimes > 0 && rules.canInteractAgain(pet.lInteractDt, now());
  }

  isPetWorkTimeMax(pet: Pet): boolean {
    return rules.getSecondsWorked(pet, now()) >= rules.MAX_WORK_TIME;
  }

  checkPetWorkTimeMaxRed(): boolean {
    return this.petInfos.some((pet) => this.isPetWorkTimeMax(pet));
  }

  /**
   * Whether the next like brings a reward. Some servers send this as `canLike`, which is also false if there is no
   * record left to like.
   */
  isNextLikeRewarded(): boolean {
    const { likeCountInfo: likeCounts, maxLikeRewardTimes } = this;
    return likeCounts !== undefined && (likeCounts.canLike ?? (likeCounts.likeRewardCount ?? 0) < maxLikeRewardTimes);
  }

  canAskHelp(playerId: number): boolean {
    return !this.helperIds.includes(playerId);
  }

  getPetEffect(pet: Pet): string {
    return this.scenes.pathOf(idOf(pet));
  }

  setMaster(master: Pet | undefined): void {
    this.master = master;
    this.dispatchUpdate(Event.MasterUpdate);
  }

  setPets(pets: readonly Pet[] | List<Pet> = []): void {
    const list = [...pets];
    this.petInfos.clear();
    this.petInfos.push(...list);
    this.scenes.updatePets(list.map(idOf), now());
    this.dispatchUpdate(Event.PetListUpdate);
  }

  /**
   * Restarts the work time of pets whose pay the player has collected. Uses newer pet data from the server, but doesn't
   * add pets that have left.
   */
  onPayCollected(petIds: ArrayLike<number> = [], pets: readonly Pet[] | List<Pet> = []): void {
    const lGotRewardDt = now();
    const paidPetIds = new Set(Array.from(petIds));
    const newerPets = new Map(Array.from(pets, (pet) => [idOf(pet), pet]));
    const restartWork = (pet: Pet) => (paidPetIds.has(idOf(pet)) ? { ...pet, lGotRewardDt } : pet);
    this.setPets(this.petInfos.map((pet) => newerPets.get(idOf(pet)) ?? restartWork(pet)));
  }

  setTimes(timesInfo: Proto.TimesInfo_FriendPet_S2C): void {
    this.timesInfo = timesInfo;
    this.dispatchUpdate(Event.TimesInfoUpdate);
  }

  /**
   * Stores the time of an interaction with the master or a pet. The same player can be both, so the type of the
   * interaction decides whose time is stored.
   */
  recordInteraction({ playerId, id = 0 }: Proto.Interact_FriendPet_C2S): void {
    const interactionTime = { lInteractDt: now() };
    const isWithMaster = FriendPetInteractLO.get(id)?.type === Identity.Pet;
    if (!isWithMaster) this.updatePet(playerId, () => interactionTime);
    else if (this.master) this.master = { ...this.master, ...interactionTime };
    this.dispatchUpdate(Event.TimesInfoUpdate);
  }

  setSelectPetList(list = new List<Proto.SelectPetInfo_FriendPet_S2C>()): void {
    this.selectPetList = list;
    this.selectPetListPullTime = now();
    this.dispatchUpdate(Event.SelectPetListUpdate);
    this.dispatchUpdate(Event.SelectPetListPullTimeUpdate);
  }

  setEndWork(list = new List<Work>()): void {
    this.endWorkList = list;
    this.dispatchUpdate(Event.EndWorkListUpdate);
  }

  /** Adds a record to those of its pet, the newest first. Several messages may contain the same one. */
  protected addRecord(record: Proto.PetReocrd_FriendPet_S2C): void {
    const { type, id, dt } = record;
    const isOther = (each: typeof record) => each.type !== type || each.id !== id || each.dt !== dt;
    const isKnown = this.updatePet(record.pet?.playerId, ({ petRecords = [] }) => ({
      petRecords: new List(record, ...petRecords.filter(isOther)),
    }));
    if (isKnown) this.dispatchUpdate(Event.PetRecordListUpdate);
  }

  private updatePet(playerId: number | undefined, change: (pet: Pet) => Partial<Pet>): boolean {
    const index = this.petInfos.getIndexByFunc((pet) => idOf(pet) === playerId);
    const pet = this.petInfos.get(index);
    if (pet) this.petInfos.set(index, { ...pet, ...change(pet) });
    return pet !== undefined;
  }

  setBroadcastRecords(records = new List<PublicRecord>()): void {
    this.broadcastRecordList = records;
    this.dispatchUpdate(Event.BroadcastListUpdate);
  }

  /** Replaces a record after a like. Dispatches no event, because the list would lose its scroll position. */
  updateBroadcastRecord(record: PublicRecord | undefined): void {
    const index = this.broadcastRecordList.getIndexByFunc(({ uuid }) => uuid === record?.uuid);
    if (record && index >= 0) this.broadcastRecordList.set(index, record);
  }

  setLikeCountInfo(likeCountInfo: Proto.LikeCountInfo_FriendPet_S2C): void {
    this.likeCountInfo = likeCountInfo;
    this.dispatchUpdate(Event.LikeCountInfoUpdate);
  }

  protected _clear(): void {
    this.master = undefined;
    this.petInfos.clear();
    this.timesInfo = undefined;
    this.selectPetList = new List();
    this.selectPetListPullTime = 0;
    this.endWorkList = new List();
    this.broadcastRecordList = new List();
    this.likeCountInfo = undefined;
    this.lastPetThief = undefined;
    this.helperIds = [];
    this.scenes.clear();
  }

  /** Dispatches an event and updates the red dots. */
  protected abstract dispatchUpdate(event: Exclude<Event, Event.GetRevengeListRResponse>): void;
}
