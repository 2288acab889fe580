import { GameMgr } from '#core/game/GameMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { BattleModule } from './BattleModule';

/**
 * Waits until the fight that belongs to an answer has arrived. The server may send the fight after that answer, but
 * always before the answer to the next request.
 */
export const awaitFight =
  (type: EBattleType_Battle_Enum) =>
  (_proxy: object, done: OnEnd): void => {
    if (BattleModule.Ins.getUnfinishedBattles(type).length > 0) done();
    else GameMgr.Ins.syncTime(done);
  };
