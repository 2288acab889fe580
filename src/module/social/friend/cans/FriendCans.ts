import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { formatRemainingTime } from '#core/time/timeTexts';
import { PopMgr } from '#core/tip/PopMgr';
import { List } from '#extension/collection/List';
import { BaseModule } from '#extension/module/BaseModule';
import { EBattleType_Battle_Enum as Fight } from '#proxy/BattleProto';
import type {
  GetFriendPetCanInfoR_Friend_S2C as CanInfos,
  CanRecord_Friend_S2C as CanRecord,
  PetCanInfo_Friend_S2C as OwnedCan,
  PetPlayerInfo_Friend_S2C as PetPlayer,
  PowerInfo_Friend_S2C as PowerInfo,
} from '#proxy/FriendProto';
import { findCanObstacle, getCanDuration, isCanReady } from '#rules/friend/cans';
import { getPowerAt } from '#rules/friend/friends';
import { PendingFightUpdate } from '../../../battle/PendingFightUpdate';
import { PlayerModule } from '../../../player/PlayerModule';
import { type FriendEntry, type FriendEvents, FriendEventType } from '../FriendEventType';

/** Minimum seconds between two automatic requests for the cans. */
const MIN_REQUEST_INTERVAL = 5;

/**
 * State of the cans, which players capture and guard until they can be opened for a reward. Also contains the player's
 * power for captures, and the records of fights.
 */
export abstract class FriendCans extends BaseModule<FriendEvents> {
  /** All known cans, one entry per owner. The owners are the player, friends, and strangers whose cans are occupied. */
  readonly canList = new List<OwnedCan>();
  /** Cans that the player occupies. */
  selfCans = new List<OwnedCan>();
  /** Fights for cans, newest first; undefined until they are loaded. */
  records: List<CanRecord> | undefined;
  powerInfo: PowerInfo | undefined;
  master: PetPlayer | undefined;
  petPlayers = new List<PetPlayer>();
  /** Players who can be captured as pets. */
  petFetchPlayers = new List<FriendEntry>();
  /** Time at which `petFetchPlayers` was received, in epoch seconds. */
  petFetchTime = 0;
  protected readonly pendingUpdate = new PendingFightUpdate<string>(Fight.EBattleTypeFriendCan, (message) =>
    PopMgr.Ins.show(message),
  );
  private _addRecordFlag = false;
  private canTimer = 0;

  abstract getFriend(playerId: number | undefined): FriendEntry | undefined;
  protected abstract readonly fetchCans: () => void;

  /** The player's current power, including the points that have recovered since the server's last answer. */
  get power(): number {
    const { power = 0, dt = 0 } = this.powerInfo ?? {};
    return this.powerInfo ? getPowerAt({ power, dt }, now()).power : 0;
  }

  /** Whether there are records of fights that the player hasn't read. If so, a red dot is lit. */
  get addRecordFlag(): boolean {
    return this._addRecordFlag;
  }

  set addRecordFlag(flag: boolean) {
    this._addRecordFlag = flag;
    NoticeMgr.Ins.updateNotice([NoticeType.Friend_Record, NoticeType.Friend_Can]);
  }

  canRecordRed(): boolean {
    return this._addRecordFlag;
  }

  /** Whether a can is ripe, or the player has no can and could capture a free one. */
  hasCanToTake(): boolean {
    if (this.selfCans.some(({ canInfo }) => isCanReady(canInfo ?? {}, now()))) return true;
    const canCapture = this.selfCans.length === 0 && this.power > 0;
    return canCapture && this.canList.some(({ canInfo }) => !canInfo?.playerId && !this.getCaptureObstacle(canInfo));
  }

  /** Why the player can't capture a can; undefined if they can. */
  getCaptureObstacle(can: OwnedCan['canInfo']) {
    const occupiedCans = this.selfCans.map(({ canInfo }) => canInfo ?? {});
    return findCanObstacle(can ?? {}, ownId(), occupiedCans, now());
  }

  updateCanInfo(info: CanInfos | undefined): void {
    if (!info) return;
    if (info.friendInfos) {
      // If an owner has several entries, the last one is used.
      const entries = new Map(Array.from(info.friendInfos, (entry) => [entry.playerId, entry]));
      this.canList.clear();
      this.canList.push(...entries.values());
    }
    if (info.capCans) this.updateSelfCanList(info.capCans);
    if (info.powerInfo) this.updatePowerInfo(info.powerInfo);
    this.updateMasterId(info.master);
    this.updatePetPlayers(info.petPlayers);
    this.onCansChange();
  }

  updateFriendCanList(list: ArrayLike<OwnedCan> | undefined): void {
    if (!list) return;
    for (const entry of Array.from(list)) this.addCanList(entry);
    this.onCansChange();
  }

  /** Replaces the entry of an owner's can. Cans of strangers are kept only while they are occupied. */
  private addCanList(entry: OwnedCan): void {
    const { playerId, canInfo } = entry;
    const isOther = (other: OwnedCan) => other.playerId !== playerId;
    const isKnown = playerId === ownId() || this.getFriend(playerId) !== undefined || !!canInfo?.playerId;
    replaceEntry(this.canList, isOther, isKnown && entry);
    replaceEntry(this.selfCans, isOther, isOccupiedByPlayer(entry) && entry);
  }

  updateSelfCanList(capCans: ArrayLike<OwnedCan>): void {
    this.selfCans = new List(...Array.from(capCans));
    for (const can of this.selfCans) replaceEntry(this.canList, ({ playerId }) => playerId !== can.playerId, can);
  }

  updatePowerInfo(powerInfo: PowerInfo): void {
    this.powerInfo = powerInfo;
    this.dispatchEvent(FriendEventType.POWER_INFO_UPDATE);
  }

  updateMasterId(master: PetPlayer | undefined): void {
    this.master = master;
  }

  updatePetPlayers(list: List<PetPlayer> | undefined): void {
    if (list) this.petPlayers = list;
  }

  updatePetFetchPlayers(players = new List<FriendEntry>()): void {
    this.petFetchPlayers = players;
    this.petFetchTime = now();
    this.dispatchEvent(FriendEventType.S_PET_INFO_UPDATE);
  }

  /**
   * Handles the answer to a capture. If there was a fight, the success message appears after the player has seen the
   * fight's result.
   */
  handleCapture(capCans: ArrayLike<OwnedCan>): void {
    const oldLevels = this.selfCans.map(({ canInfo }) => canInfo?.level);
    this.updateSelfCanList(capCans);
    this.onCansChange();
    const newCan = this.selfCans.filter(({ canInfo }) => !oldLevels.includes(canInfo?.level)).at(-1);
    if (!newCan?.canInfo?.level) return;
    const { level, totalDt } = newCan.canInfo;
    const time = formatRemainingTime(totalDt || getCanDuration(level));
    this.pendingUpdate.applyWhenSeen(`占领成功，${time}后既可领取`);
  }

  setRecords(records: ArrayLike<CanRecord>): void {
    this.records = new List(...Array.from(records));
    this.dispatchEvent(FriendEventType.CAN_RECORD_UPDATE);
  }

  addRecordList(list: ArrayLike<CanRecord> | undefined): void {
    for (const record of Array.from(list ?? [])) {
      const isKnown = this.records?.some(({ battleUuid }) => battleUuid === record.battleUuid);
      if (!isKnown) this.records?.insert(0, record);
    }
    if (list?.length) this.dispatchEvent(FriendEventType.CAN_RECORD_UPDATE);
  }

  protected clearCans(): void {
    this.pendingUpdate.discard();
    this.canList.clear();
    this.selfCans.clear();
    this.powerInfo = undefined;
    this.master = undefined;
    this.petPlayers.clear();
    this.petFetchPlayers.clear();
    this.petFetchTime = 0;
    this.records = undefined;
    this.addRecordFlag = false;
  }

  protected onCansChange(): void {
    this.scheduleNextRequest();
    NoticeMgr.Ins.updateNotice(NoticeType.Friend_Can);
    this.dispatchEvent(FriendEventType.CAN_UPDATE);
  }

  /**
   * Requests the cans again when the next can ripens or appears, because only the server knows who occupies the cans at
   * that time.
   */
  private scheduleNextRequest(): void {
    this.stopTimer(this.canTimer);
    const times = this.canList.flatMap(({ canInfo }) => [canInfo?.openDt ?? 0, canInfo?.refreshDt ?? 0]);
    const nextChange = Math.min(...times.filter((time) => time > now()));
    if (Number.isFinite(nextChange))
      this.canTimer = this.runAtServerTime(Math.max(nextChange, now() + MIN_REQUEST_INTERVAL), this.fetchCans);
  }
}

const now = (): number => TimerManager.Ins.getServerTime();
const ownId = (): number => PlayerModule.Ins.playerInfo?.playerId ?? 0;

/** Whether the player occupies the can. */
export const isOccupiedByPlayer = ({ canInfo }: OwnedCan): boolean => canInfo?.playerId === ownId();

/** Removes the old entry from the list. Adds `entry` at the end, unless it is false. */
function replaceEntry<T>(list: List<T>, isOther: (entry: T) => boolean, entry: T | false): void {
  const others = list.filter(isOther);
  list.clear();
  list.push(...others, ...(entry ? [entry] : []));
}
