import { TimerManager } from '#core/time/TimerManager';
import type { FriendCanType } from '#define/Friend';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { PetCanInfo_Friend_S2C as OwnedCan } from '#proxy/FriendProto';
import { getCanType } from '#rules/friend/cans';
import { PlayerModule } from '../../player/PlayerModule';
import type { FriendEntry } from './FriendEventType';
import { FriendModule } from './FriendModule';
import { FriendViewType } from './FriendViewType';

/** Sort keys for the rows of cans. Cans that haven't appeared yet are `SPECIAL` and come last. */
export enum SortCanType {
  NORMAL,
  SPECIAL,
}

export interface FriendRow {
  readonly viewType: FriendViewType;
  readonly vo: FriendEntry;
  readonly canInfo?: OwnedCan;
  readonly canType?: FriendCanType;
  readonly sortType?: SortCanType;
  /** Whether the row shows the player's master instead of a pet. */
  readonly isSelfMaster?: boolean;
  /** What the pet has earned for its master. */
  readonly tribute?: ArrayLike<{ readonly num?: number }>;
  /** Called by the row's button. */
  readonly onConquer?: (lockButton: () => OnEnd) => void;
  /** State of a free pet slot: whether it is unlocked, and the number of the campaign stage after which it unlocks. */
  readonly ext?: { readonly unlock: boolean; readonly unlockId: number };
}

const ownEntry = (): FriendEntry => ({ baseInfo: PlayerModule.Ins.playerInfo });
const ownId = (): number => PlayerModule.Ins.playerInfo?.playerId ?? 0;

const canOf = (entry: FriendEntry): OwnedCan | undefined =>
  FriendModule.Ins.canList.find(({ playerId }) => playerId === entry.baseInfo?.playerId);

const createFriendRows = (viewType: FriendViewType): FriendRow[] =>
  Array.from(FriendModule.Ins.friendList, (vo) => ({ viewType, vo, canInfo: canOf(vo) }));

/** Returns the rows of the friends page, online players first. */
export function rowsOfFriends(): FriendRow[] {
  const viewType = FriendViewType.Friend;
  const ownCans = Array.from(FriendModule.Ins.canList).filter(({ playerId }) => playerId === ownId());
  const rows = [...createFriendRows(viewType), ...ownCans.map((canInfo) => ({ viewType, vo: ownEntry(), canInfo }))];
  const isOffline = ({ vo }: FriendRow) => Number(!!vo.baseInfo?.offlineTime);
  return rows.sort((a, b) => isOffline(a) - isOffline(b));
}

/**
 * Returns the rows of all known cans, the best cans first. If the owner is a stranger, the row contains only the
 * owner's id.
 */
export function rowsOfCans(): FriendRow[] {
  const viewType = FriendViewType.Can;
  const now = TimerManager.Ins.getServerTime();
  const others = Array.from(FriendModule.Ins.canList).flatMap((canInfo): FriendRow | [] => {
    const { playerId } = canInfo;
    if (playerId === ownId()) return { viewType, vo: ownEntry(), canInfo };
    return FriendModule.Ins.getFriend(playerId) ? [] : { viewType, vo: { baseInfo: { playerId } }, canInfo };
  });
  const rows = [...createFriendRows(viewType), ...others].map((row): FriendRow => {
    const can = row.canInfo?.canInfo;
    if (!can?.level) return row;
    const appearsLater = (can.refreshDt ?? 0) > now;
    const sortType = appearsLater ? SortCanType.SPECIAL : SortCanType.NORMAL;
    return { ...row, canType: getCanType(can, ownId(), now), sortType };
  });
  const sortKeysOf = ({ sortType = Number.POSITIVE_INFINITY, canInfo, canType = 0 }: FriendRow) => [
    sortType,
    -(canInfo?.canInfo?.level ?? 0),
    canType,
  ];
  return rows.sort((a, b) => {
    const [x, y] = [sortKeysOf(a), sortKeysOf(b)];
    const index = x.findIndex((value, i) => value !== y[i]);
    return index < 0 ? 0 : x[index] < y[index] ? -1 : 1;
  });
}

export const rowsOfPlayers = (viewType: FriendViewType.Request | FriendViewType.Recommend): FriendRow[] => {
  const { requestList, recommendList } = FriendModule.Ins;
  return Array.from(viewType === FriendViewType.Request ? requestList : recommendList, (vo) => ({ viewType, vo }));
};
