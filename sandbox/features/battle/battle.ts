import * as BattleProto from '#proxy/BattleProto';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { ErrorCode, Refusal } from '#sandbox/core/ErrorCode';
import { feature } from '#sandbox/core/Feature';
import { duel, replay } from './fights';

/** Maximum number of replays per request. Our client requests one at a time. */
const MOST_REPLAYS = 10;

feature(BattleProto, {
  BattleEnd: () => ({}),

  ChallengePlayer({ player, world }, { playerId }) {
    const rival = world.findPlayer(playerId);
    player.tell(BattleProto.SBattleInfoP_Battle_S2C, duel(player, rival, Type.EBattleTypePvP));
    return {};
  },

  BattlePlayBack({ player, world }, { uuids = [] }) {
    if (uuids.length > MOST_REPLAYS) throw new Refusal(ErrorCode.DamagedRequest);
    for (const uuid of uuids) {
      const record = replay(world, uuid);
      if (!record) throw new Refusal(ErrorCode.NoSuchFight);
      player.tell(BattleProto.SBattleInfoP_Battle_S2C, { ...record, battleType: Type.EBattleTypeBattleBack });
    }
    return {};
  },
});
