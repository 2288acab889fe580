/*
 * Chooses the animation class for a battle status and returns a new instance on each call, so two
 * callers never share running animations. A caller must keep the instance it gets, because the
 * manager holds no reference through which it could be cleared later.
 */
import { singleton } from '#extension/base/singleton';
import { GuildWarBattleStatus } from '../../GuildWarType';
import type { IGuildWarBattleExpression } from './GuildWarBattleExpression';
import { GuildWarBattleExpressionFightEnd } from './GuildWarBattleExpressionFightEnd';
import { GuildWarBattleExpressionFighting } from './GuildWarBattleExpressionFighting';
import { GuildWarBattleExpressionStart } from './GuildWarBattleExpressionStart';

/**
 * Waiting has no entry, and the parameter type of `getExpress` keeps callers from asking for it.
 */
const EXPRESSIONS = {
  [GuildWarBattleStatus.Start]: GuildWarBattleExpressionStart,
  [GuildWarBattleStatus.Fighting]: GuildWarBattleExpressionFighting,
  [GuildWarBattleStatus.FightEnd]: GuildWarBattleExpressionFightEnd,
} as const;

/** Creates the soldiers' animation for a state of the battle. The caller has to stop each animation with `clear`. */
export class GuildWarBattleExpressionMgr {
  static get Ins(): GuildWarBattleExpressionMgr {
    return singleton(GuildWarBattleExpressionMgr);
  }

  getExpress(status: keyof typeof EXPRESSIONS): IGuildWarBattleExpression {
    return new EXPRESSIONS[status]();
  }
}
