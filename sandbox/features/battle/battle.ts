import * as BattleProto from '#proxy/BattleProto';
import { EBattleSide_Battle_Enum as Side, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { ErrorCode, Refusal } from '../../ErrorCode';
import { feature } from '../../Feature';
import { fight, replay } from './fights';
import { teamWithLeader } from './teams';

feature(BattleProto, {
  BattleEnd: () => ({}),

  ChallengePlayer({ player, world }, { playerId }) {
    const other = world.findPlayer(playerId);
    const teams = [teamWithLeader(player), teamWithLeader(other, undefined, Side.EBattleSideDefence)] as const;
    player.tell(BattleProto.SBattleInfoP_Battle_S2C, fight(world, Type.EBattleTypePvP, teams));
    return {};
  },

  BattlePlayBack({ player, world }, { uuids = [] }) {
    for (const uuid of uuids) {
      const record = replay(world, uuid);
      if (!record) throw new Refusal(ErrorCode.NoSuchFight);
      player.tell(BattleProto.SBattleInfoP_Battle_S2C, { ...record, battleType: Type.EBattleTypeBattleBack });
    }
    return {};
  },
});
