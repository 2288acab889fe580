import { BufferUtils } from '#extension/socket/BufferUtils';
import { GetMultiBasePlayerInfosR_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { cardOf } from '#sandbox/features/player/card';
import { GameServer } from '#sandbox/GameServer';
import { madeIds } from '#sandbox/origins';
import { MemoryStore } from '#sandbox/Store';
import { limitRow, medians } from './measure';

/** What rankings, guilds and friends ask the server for. */
export default function players() {
  const { world } = new GameServer({ store: new MemoryStore(), log: () => {} });
  const cards = () => world.transact(() => madeIds.map((id) => cardOf(world.findPlayer(id))));
  const ranking = () => {
    const baseInfos = cards().sort((a, b) => (b.fightCap ?? 0) - (a.fightCap ?? 0));
    return BufferUtils.encode(GetMultiBasePlayerInfosR_PlayerInfo_S2C, { baseInfos });
  };
  const time = medians({ cards, ranking });
  return [
    limitRow('Cards of 300 players', time.cards, 10),
    limitRow('A ranking of 300 players by strength, ready to send', time.ranking, 15),
  ];
}
