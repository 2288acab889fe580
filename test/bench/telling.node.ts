import { GetMultiBasePlayerInfosR_PlayerInfo_S2C as Cards } from '#proxy/PlayerInfoProto';
import { robotIds } from '#sandbox/core/robots';
import { MemoryStore } from '#sandbox/core/Store';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';
import { GameServer } from '#sandbox/GameServer';
import { medianTimes, ratioRow } from './measure';

/**
 * Compares one push that many players share with a separate push to each player. Guilds, chat channels and the whole
 * server use shared pushes.
 */
export default function measurePushes() {
  const server = new GameServer({ store: new MemoryStore(), log: () => {} });
  const { world } = server;
  const players = robotIds.map((id) => world.findPlayer(id));
  for (const player of players) server.connect({ send() {}, close() {} }).signIn(player);
  const message = { baseInfos: players.slice(0, 20).map((player) => baseInfoOf(player)) };
  const pushToEach = () => {
    for (const player of players) player.push(Cards, message);
  };
  const time = medianTimes({
    together: () => world.transact(() => world.push(players, Cards, message)),
    each: () => world.transact(pushToEach),
  });
  return [ratioRow('one push to 300 players, compared with 300 separate pushes', time.together, time.each, 0.05)];
}
