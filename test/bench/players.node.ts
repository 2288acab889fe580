/*
 * Runs a game server in memory with a clock that the benchmark moves by hand, and times the work
 * behind player lists. The order of the steps matters: the ticks after the start come first, then
 * the first ranking is timed on its own, and only then do repeated runs give medians. All reads go
 * through `world.transact` and share one `world`.
 */
import { BufferUtils } from '#extension/socket/BufferUtils';
import { GetMultiBasePlayerInfosR_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { maxFriends } from '#rules/friend/friends';
import { robotIds } from '#sandbox/core/robots';
import { MemoryStore } from '#sandbox/core/Store';
import { toCanRecord } from '#sandbox/features/friends/cans';
import { befriend, friendInfoOf, friendsOf } from '#sandbox/features/friends/friendships';
import { openAccount } from '#sandbox/features/login/login';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';
import { GameServer } from '#sandbox/GameServer';
import { limitRow, median, medianTimes } from './measure';

/** Measures how long the server takes to prepare the player data for rankings, guilds and friend lists. */
export default function measurePlayerLists() {
  // The server reads this variable through its `clock` callback, so adding 1000 makes a second
  // pass without any waiting.
  let currentTime = Date.now();
  const server = new GameServer({ store: new MemoryStore(), clock: () => currentTime, log: () => {} });
  const { world } = server;
  const readBaseInfos = () => world.transact(() => robotIds.map((id) => baseInfoOf(world.findPlayer(id))));
  const encodeRanking = () => {
    // Sorts from strongest to weakest and counts a missing `fightCap` as 0. Sorting in place is
    // harmless, because `readBaseInfos` builds a new array for each call.
    const baseInfos = readBaseInfos().sort((a, b) => (b.fightCap ?? 0) - (a.fightCap ?? 0));
    return BufferUtils.encode(GetMultiBasePlayerInfosR_PlayerInfo_S2C, { baseInfos });
  };
  const tickTimes = Array.from({ length: 30 }, () => {
    currentTime += 1000;
    return measureTime(() => server.tick());
  });
  const player = world.transact(() => openAccount(world, 1, 'popular'));
  const readFriends = () =>
    world.transact(() => friendsOf(player).map((friend) => [friendInfoOf(friend), toCanRecord(friend)]));
  // Must run before `medianTimes`, which calls the same function again and would leave no first
  // run to time.
  const firstRankingTime = measureTime(encodeRanking);
  world.transact(() => {
    // `slice` ends at the friend limit, or at the last robot if there are fewer.
    for (const id of robotIds.slice(0, maxFriends())) befriend(player, world.findPlayer(id));
  });
  const time = medianTimes({ cards: readBaseInfos, ranking: encodeRanking, friends: readFriends });
  return [
    limitRow('a server tick while the server prepares the players after its start', median(tickTimes), 50),
    limitRow('the first ranking after the start of the server', firstRankingTime, 100),
    limitRow('public information of 300 players', time.cards, 10),
    limitRow('A ranking of 300 players by strength, ready to send', time.ranking, 15),
    limitRow('a full friend list with all cans', time.friends, 20),
  ];
}

function measureTime(run: () => void): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}
