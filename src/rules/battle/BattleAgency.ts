import type { BattleActionVo } from '#proxy/BattleDefProto';

/**
 * Whoever hears of a fight while it is decided: the scene that plays it, the recorder of a server, or nobody. A fight without
 * a scene runs through at once; one with a scene goes on when the last action was played, so that taps can still change it.
 */
export interface BattleAgency {
  startOneRound(round: number): void;
  /** A unit acts, or buffs do. The blows of its event results are reported back to the fight as they land. */
  pushBattleRes(action: BattleActionVo): void;
  /** The torch strikes, whoever's turn it is. */
  pushBattleCmdRes(action: BattleActionVo): void;
  endEndRound(round: number): void;
  /** Whether the next action has to wait for the scene. */
  waitClient(): boolean;
  /** The fight is decided; the scene ends once it has played all that was pushed. */
  onWillFinish(): void;
}
