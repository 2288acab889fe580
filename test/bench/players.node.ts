import { BufferUtils } from '#extension/socket/BufferUtils';
import { GetMultiBasePlayerInfosR_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { cardOf } from '#sandbox/features/player/card';
import { GameServer } from '#sandbox/GameServer';
import { madeIds } from '#sandbox/origins';
import { MemoryStore } from '#sandbox/Store';
import { limitRow, median, medians } from './measure';

/** What rankings, guilds and friends ask the server for. */
export default function players() {
  let now = Date.now();
  const server = new GameServer({ store: new MemoryStore(), clock: () => now, log: () => {} });
  const { world } = server;
  const cards = () => world.transact(() => madeIds.map((id) => cardOf(world.findPlayer(id))));
  const ranking = () => {
    const baseInfos = cards().sort((a, b) => (b.fightCap ?? 0) - (a.fightCap ?? 0));
    return BufferUtils.encode(GetMultiBasePlayerInfosR_PlayerInfo_S2C, { baseInfos });
  };
  const seconds = Array.from({ length: 30 }, () => {
    now += 1000;
    return timeOf(() => server.tick());
  });
  const first = timeOf(ranking);
  const time = medians({ cards, ranking });
  return [
    limitRow('A second in which the server gets players ready after its start', median(seconds), 50),
    limitRow('The first ranking after that', first, 100),
    limitRow('Cards of 300 players', time.cards, 10),
    limitRow('A ranking of 300 players by strength, ready to send', time.ranking, 15),
  ];
}

function timeOf(run: () => void): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}
