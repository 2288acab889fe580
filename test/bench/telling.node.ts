import { GetMultiBasePlayerInfosR_PlayerInfo_S2C as Cards } from '#proxy/PlayerInfoProto';
import { madeIds } from '#sandbox/core/origins';
import { MemoryStore } from '#sandbox/core/Store';
import { cardOf } from '#sandbox/features/player/card';
import { GameServer } from '#sandbox/GameServer';
import { medians, ratioRow } from './measure';

/**
 * Compares one push to many players with a separate push to each. Guilds, chat channels and the whole server use the
 * first.
 */
export default function telling() {
  const server = new GameServer({ store: new MemoryStore(), log: () => {} });
  const { world } = server;
  const players = madeIds.map((id) => world.findPlayer(id));
  for (const player of players) server.connect({ send() {}, close() {} }).signIn(player);
  const message = { baseInfos: players.slice(0, 20).map((player) => cardOf(player)) };
  const tellEach = () => {
    for (const player of players) player.tell(Cards, message);
  };
  const time = medians({
    together: () => world.transact(() => world.tell(players, Cards, message)),
    each: () => world.transact(tellEach),
  });
  return [ratioRow('A push of 20 cards to 300 players, against telling each', time.together, time.each, 0.05)];
}
