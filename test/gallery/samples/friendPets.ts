import { TimerManager } from '#core/time/TimerManager';
import { HOUR, MINUTE } from '#define/Time';
import { toList } from '#extension/collection/List';
import { HangUpModule } from '#module/hangUp/HangUpModule';
import { PlayerInfoProxy } from '#module/player/PlayerInfoProxy';
import { PlayerModule } from '#module/player/PlayerModule';
import { FriendModule } from '#module/social/friend/FriendModule';
import { FriendPetModule } from '#module/social/friendPet/FriendPetModule';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import {
  FriendPetRecordType_Friend_Enum as Kind,
  FriendPetWorkEndReason_Friend_Enum as Reason,
  FriendPetIdentity_Friend_Enum as Role,
} from '#proxy/FriendProto';
import { createSampleHero, createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

const OWN_PLAYER = {
  playerId: 100001,
  name: '阿黄元帅',
  level: 68,
  fightCap: 864_000,
  riskLayer: 172,
  avatar: 'avatar/summoner_marshal',
};

/** Name, portrait, strength, campaign stage, and minutes since the player was last online. */
const PLAYERS = [
  ['雷霆大金毛', 'retriever_marshal', 982_000, 190, 0],
  ['恐龙大王', 'summoner_dinosaur', 880_000, 181, 0],
  ['海岛阿福', 'summoner_holiday', 812_000, 166, 90],
  ['可可不吃糖', 'poodle_cocoa', 861_000, 175, 0],
  ['爱拆家的二哈', 'husky_wrecker', 910_000, 188, 0],
  ['奔跑的柯基', 'corgi_rookie', 835_000, 170, 40],
  ['星海小牧', 'collie_scholar', 822_000, 168, 0],
  ['消防斑斑', 'dalmatian_fire', 804_000, 160, 600],
] as const;

const readServerTime = () => TimerManager.Ins.getServerTime();
const playerInfo = (i: number) => {
  const [name, avatar, fightCap, riskLayer, minutesAway] = PLAYERS[i];
  const offlineTime = minutesAway && readServerTime() - minutesAway * MINUTE;
  return { playerId: i + 1, name, fightCap, riskLayer, avatar: `avatar/${avatar}`, level: 60 + i, offlineTime };
};

const createInteractionRecord = (id: number, pet: object, master: object, secondsAgo: number) => ({
  type: Kind.Interact,
  id,
  pet,
  master,
  dt: readServerTime() - secondsAgo,
});

const createPet = (i: number, hours: number) => ({
  baseInfo: playerInfo(i),
  stage: PLAYERS[i][3],
  lGotRewardDt: readServerTime() - hours * HOUR,
  petRecords: toList([
    createInteractionRecord(2, playerInfo(i), OWN_PLAYER, 20 * MINUTE),
    createInteractionRecord(6, playerInfo(i), OWN_PLAYER, 2 * HOUR),
  ]),
});

const TIMES_LEFT = { interactTimes: 6, askHelpTimes: 2, catchTimes: 3, rebelTimes: 3, buyTimes: 0 };

interface SampleOptions {
  /** Hours that each pet has worked. */
  hours?: readonly number[];
  hasMaster?: boolean;
}

/** Gives the player one working pet per entry of `hours`, and a master if `hasMaster` is set. */
function setUpPets({ hours = [5.2, 8], hasMaster = true }: SampleOptions = {}): void {
  createSampleHeroes();
  PlayerModule.Ins.onRequestPlayerInfo(OWN_PLAYER);
  HangUpModule.Ins.updateChallengeInfo({ sectionId: 172 });
  FriendModule.Ins.updatePowerInfo({ power: 12, dt: readServerTime() });
  const module = FriendPetModule.Ins;
  module.setMaster(hasMaster ? { baseInfo: playerInfo(0), lGotRewardDt: readServerTime() - 3 * HOUR } : undefined);
  module.setPets(hours.map((each, i) => createPet(i + 1, each)));
  module.setTimes(TIMES_LEFT);
  module.setEndWork(toList([]));
}

const createCandidate = (i: number, identity: Role, extraFields = {}) => ({
  playerInfo: playerInfo(i),
  identity,
  ...extraFields,
});

/** Passes a player's data to the client, as the server would answer. */
function sendPlayerData(i: number, identity: Role): void {
  const baseInfo = playerInfo(i);
  const { playerId } = baseInfo;
  const team = [30, 29, 27, 19, 12].map((heroNumber, index) =>
    createSampleHero(heroNumber, { star: 4, level: 60, pos: index + 1 }),
  );
  PlayerModule.Ins.onPublicPlayerInfoR({ baseInfo }, [`${playerId}_0`]);
  PlayerModule.Ins.onPublicPlayerDetailInfoR({ heroList: toList(team) }, [`${playerId}_${Module.FriendPet}`]);
  sendIdentity(playerId, identity);
}

/**
 * Tells the client whether a player is a pet, a master or neither. Waits first, because the view requests this
 * information only after it has opened.
 */
function sendIdentity(playerId: number, identity: Role): void {
  const response = { identity, gives: createWorkRewards(128_000) };
  void PlayerModule.Ins.runLater(0.9, () => PlayerInfoProxy.Ins.GetPublicPlayerMasterRResponse(response, [playerId]));
}

/** Creates the reward that working pets earn, with the amount `num`. */
const createWorkRewards = (num: number) => {
  const [type, code] = FriendPetModule.Ins.workReward ?? [];
  return toList([{ type, code, num }]);
};

const withPets =
  <D>(createData?: () => D, sampleOptions?: SampleOptions) =>
  () => {
    setUpPets(sampleOptions);
    return createData?.();
  };

export default {
  /** `?hours=5,8` sets the hours that each pet has worked. `free` removes the player's master. */
  FriendPetMainPanel: (urlParams: URLSearchParams) => {
    const hours = urlParams.get('hours')?.split(',').filter(Boolean).map(Number);
    setUpPets({ hours, hasMaster: !urlParams.has('free') });
    sendIdentity(OWN_PLAYER.playerId, Role.Pet);
  },
  FriendPetArrestPanel: withPets(() => {
    FriendPetModule.Ins.setSelectPetList(
      toList([
        createCandidate(3, Role.Tourist),
        createCandidate(4, Role.Master, { petNum: 3 }),
        createCandidate(5, Role.Pet, { masterInfo: { name: '老斗船长' } }),
        createCandidate(6, Role.Tourist),
        createCandidate(7, Role.Master, { petNum: 1 }),
      ]),
    );
  }),
  FriendPetListPanel: withPets(() => {
    sendIdentity(OWN_PLAYER.playerId, Role.Pet);
    for (const i of [1, 2]) sendIdentity(playerInfo(i).playerId, Role.Pet);
  }),
  FriendPetFetchPanel: withPets(() => {
    FriendModule.Ins.updatePetFetchPlayers(toList([3, 4, 5].map((i) => ({ baseInfo: playerInfo(i) }))));
  }),
  FriendPetChallengePanel: withPets(() => {
    sendPlayerData(3, Role.Tourist);
    return { playerId: 4 };
  }),
  FriendPetRebalPanel: withPets(() => sendPlayerData(0, Role.Master)),
  FriendPetArrestSuccPanel: () => ({ playerName: '可可不吃糖' }),
  FriendPetRevengePanel: withPets(() => ({
    infos: [4, 5, 7].map((i) => ({ baseInfo: playerInfo(i), dt: readServerTime() - i * HOUR, pet: playerInfo(2) })),
  })),
  FriendPetAskHelpPanel: withPets(() => {
    FriendModule.Ins.replaceList('friendList', toList([3, 4, 5, 6].map((i) => ({ baseInfo: playerInfo(i) }))));
  }),
  FriendPetInteractPanel: withPets(() => ({ playerInfo: FriendPetModule.Ins.petInfos.get(0), identity: Role.Master })),
  FriendPetInteractDetailPanel: withPets(() => ({
    id: 1,
    pet: playerInfo(1),
    master: playerInfo(0),
    identity: Role.Master,
  })),
  FriendPetGetWorkRewardPanel: withPets(() => ({
    workInfo: {
      uuid: 'work',
      identity: Role.Master,
      reason: Reason.WorkEnd,
      baseInfo: playerInfo(1),
      startDt: readServerTime() - 8 * HOUR,
      endDt: readServerTime(),
      rewards: createWorkRewards(36_000),
    },
  })),
  FriendPetRecordPanel: withPets(),
  FriendPetBroadcastRecordPanel: withPets(() => {
    FriendPetModule.Ins.setLikeCountInfo({ likedCount: 12, likeRewardCount: 2, canLike: true });
    FriendPetModule.Ins.setBroadcastRecords(
      toList(
        [1, 5, 3, 6, 8].map((id, i) => ({
          uuid: String(i),
          id,
          pet: playerInfo(i + 1),
          master: playerInfo((i + 4) % 8),
          dt: readServerTime() - i * 40 * MINUTE,
          likeNum: 2 * i,
          isLiked: i === 1,
          likers: toList(PLAYERS.slice(0, Math.min(3, 2 * i)).map(([name]) => name)),
        })),
      ),
    );
  }),
} satisfies Samples;
