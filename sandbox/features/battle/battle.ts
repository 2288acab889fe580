import * as BattleProto from '#proxy/BattleProto';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { createReplay, simulatePlayerFight } from './fights';

/** Maximum number of replays per request. The client requests one at a time. */
const MAX_REPLAYS = 10;

handleRequests(BattleProto, {
  BattleEnd: () => ({}),

  ChallengePlayer({ player, world }, { playerId }) {
    const opponent = world.findPlayer(playerId);
    player.push(BattleProto.SBattleInfoP_Battle_S2C, simulatePlayerFight(player, opponent, Type.EBattleTypePvP));
    return {};
  },

  BattlePlayBack({ player, world }, { uuids = [] }) {
    if (uuids.length > MAX_REPLAYS) throw new RequestError(ErrorCode.DamagedRequest);
    for (const uuid of uuids) {
      const record = createReplay(world, uuid);
      if (!record) throw new RequestError(ErrorCode.NoSuchFight);
      player.push(BattleProto.SBattleInfoP_Battle_S2C, { ...record, battleType: Type.EBattleTypeBattleBack });
    }
    return {};
  },
});
