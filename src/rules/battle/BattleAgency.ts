import type { BattleActionVo } from '#proxy/BattleDefProto';

/**
 * Receives the events of a fight while it is simulated. Implemented by the scene that plays the fight, and by the
 * server's recorder. Without a scene, the whole fight is simulated at once. With a scene, the simulation waits until
 * the last action was played, so that taps can still influence the fight.
 */
export interface BattleAgency {
  startOneRound(round: number): void;
  /**
   * Called when a unit acts or buffs take effect. For results with `isEventRes`, the scene must report when the hit
   * lands, because the damage is calculated only then.
   */
  pushBattleRes(action: BattleActionVo): void;
  /** Called when the torch attacks. This can happen during any unit's turn. */
  pushBattleCmdRes(action: BattleActionVo): void;
  endEndRound(round: number): void;
  /** Whether the next action has to wait for the scene. */
  waitClient(): boolean;
  /**
   * Called when the fight is decided. The scene first plays all actions that it has received, and then ends the fight.
   */
  onWillFinish(): void;
}
