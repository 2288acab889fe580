/*
 * Fills the shared player and friend modules with made-up data, so that the friend views have
 * something to show in the gallery. The samples at the bottom run setUpFriends first, since the
 * state lives in the modules, and then adjust that state or return the data for their view. Times
 * are computed from the server time at the moment of the call, which keeps ages and countdowns the
 * same whenever a sample is opened.
 */
import { TimerManager } from '#core/time/TimerManager';
import { HOUR, MINUTE } from '#define/Time';
import { List, toList } from '#extension/collection/List';
import { PlayerModule } from '#module/player/PlayerModule';
import { FriendModule } from '#module/social/friend/FriendModule';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { createSampleHero, createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

const OWN_PLAYER = {
  playerId: 100001,
  name: '阿黄元帅',
  level: 68,
  fightCap: 864_000,
  avatar: 'avatar/summoner_marshal',
};

/** Name, portrait, strength, and hours since the player was last online. */
const PLAYERS = [
  ['雷霆大金毛', 'retriever_marshal', 982_000, 0],
  ['爱拆家的二哈', 'husky_wrecker', 910_000, 0],
  ['可可不吃糖', 'poodle_cocoa', 861_000, 0],
  ['老斗船长', 'bulldog_pirate', 887_000, 3],
  ['星海小牧', 'collie_scholar', 835_000, 50],
  ['奔跑的柯基', 'corgi_wind', 86_400, 900],
  ['月下斑点', 'dalmatian_fire', 12_000, 0],
] as const;

/**
 * The ids follow the order of the rows, from 1 to 7, and other samples here refer to players by
 * these numbers. An hours value of 0 stays 0 as the offline time, while 3 becomes the moment three
 * hours ago.
 */
const createPlayers = () => {
  const now = TimerManager.Ins.getServerTime();
  return PLAYERS.map(([name, avatar, fightCap, hours], i) => ({
    playerId: i + 1,
    name,
    fightCap,
    avatar: `avatar/${avatar}`,
    level: 60 + i,
    riskLayer: 20 + 3 * i,
    offlineTime: hours && now - hours * HOUR,
  }));
};

const createCan = (playerId: number, level: number, holderId = 0, secondsLeft = 0, refreshDt = 0) => {
  const now = TimerManager.Ins.getServerTime();
  // A can without a holder keeps an opening time of 0, because 0 short-circuits the sum. With a
  // holder, the time is relative to now, so -5 seconds lies just in the past. The refresh time
  // below works the same way.
  const canInfo = { level, playerId: holderId, openDt: holderId && now + secondsLeft, totalDt: 3 * HOUR };
  return { playerId, canInfo: { ...canInfo, refreshDt: refreshDt && now + refreshDt } };
};

const createTeam = () =>
  toList(
    [30, 29, 27, 19, 12].map((heroNumber, i) => createSampleHero(heroNumber, { star: 4, level: 60 + i, pos: i + 1 })),
  );

function setUpFriends(): void {
  createSampleHeroes();
  PlayerModule.Ins.onRequestPlayerInfo(OWN_PLAYER);
  const infos = createPlayers().map((baseInfo) => ({ baseInfo }));
  const module = FriendModule.Ins;
  module.replaceList('friendList', toList(infos));
  // The three lists overlap: all seven players are friends, players 3 to 6 also send requests, and
  // players 2 to 7 are also recommended.
  module.replaceList('requestList', toList(infos.slice(2, 6)));
  module.replaceList('recommendList', toList(infos.slice(1, 7)));
  // Players 1 and 2 have a gift to collect. Player 3 is the one who cannot be given one.
  const canGet = (i: number) => i < 2;
  module.updateGifts(
    infos.map(({ baseInfo: { playerId } }, i) => ({
      playerId,
      details: toList([{ giveType: 1, canGet: canGet(i), canGive: i !== 2 }]),
    })),
  );
  // The own can ran out five seconds ago, and the can of player 1 is held by the own player for
  // two more hours. The same objects go into the list of friends' cans below, so both lists agree.
  const capCans = toList([
    createCan(OWN_PLAYER.playerId, 1, OWN_PLAYER.playerId, -5),
    createCan(1, 3, OWN_PLAYER.playerId, 2 * HOUR),
  ]);
  // Covers the different states of a can: 2 has no holder, 3 and 4 are held by other players, and
  // 5 has no holder but a refresh time 400 seconds ahead.
  module.updateCanInfo({
    capCans,
    friendInfos: toList([
      ...capCans,
      createCan(2, 5),
      createCan(3, 2, 4, 12 * MINUTE),
      createCan(4, 4, 1, 2 * HOUR),
      createCan(5, 1, 0, 0, 400),
    ]),
    powerInfo: { power: 3, dt: TimerManager.Ins.getServerTime() - 20 * MINUTE },
  });
  for (const { baseInfo } of infos) {
    // Stores the info once for each pair of player and module id, under keys such as "1_10870",
    // which makes 42 keys for the seven players.
    for (const moduleId of [0, 10870, 10871, 10872, 10873, 10874]) {
      const key = `${baseInfo.playerId}_${moduleId}`;
      PlayerModule.Ins.onPublicPlayerInfoR({ baseInfo }, [key]);
      PlayerModule.Ins.onPublicPlayerDetailInfoR({ heroList: createTeam() }, [key]);
    }
  }
}

/**
 * The index i picks the other player and also sets the age and the uuid: 2 means player 3, two
 * hours ago, "can-2". It must stay below 7, or there is no such player.
 */
const createCanRecord = (isAttacker: boolean, result: Result, level: number, i: number) => {
  const [one, other] = [OWN_PLAYER, createPlayers()[i]];
  return {
    tPlayerId: 1,
    level,
    result,
    dt: TimerManager.Ins.getServerTime() - i * HOUR,
    battleUuid: `can-${i}`,
    cBaseInfo: isAttacker ? one : other,
    bBaseInfo: isAttacker ? other : one,
    lTeam: { team: createTeam() },
    rTeam: { team: new List(...createTeam().slice(0, 3)) },
  };
};

/**
 * Returns a function, so the modules are filled when the sample is opened and not when the samples
 * are loaded.
 */
const withFriends = (data?: unknown) => () => {
  setUpFriends();
  return data;
};
const canDataOf = (playerIdOfCan: number) => () => {
  setUpFriends();
  // The id must be one that setUpFriends has given a can; for an unknown id the destructuring
  // throws.
  const { playerId: ownerId, canInfo } = FriendModule.Ins.canList.find(({ playerId }) => playerId === playerIdOfCan)!;
  return { ownerId, canInfo };
};

export default {
  FriendView: (urlParams = new URLSearchParams()) => {
    setUpFriends();
    // Comes after the setup, which would otherwise fill the list again.
    if (urlParams.has('alone')) FriendModule.Ins.replaceList('friendList', new List());
  },
  FriendMainSubView: withFriends({ viewType: 1 }),
  FriendCanInfoPanel: canDataOf(4),
  FriendCanFormationView: canDataOf(4),
  FriendCanRecordPanel: () => {
    setUpFriends();
    FriendModule.Ins.setRecords([
      createCanRecord(false, Result.EBattleResultWin, 2, 1),
      createCanRecord(true, Result.EBattleResultWin, 5, 2),
      createCanRecord(true, Result.EBattleResultLose, 3, 3),
      createCanRecord(false, Result.EBattleResultLose, 1, 4),
    ]);
  },
} satisfies Samples;
