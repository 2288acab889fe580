import { AI_TORCH_ENTITY_ID, BattleUserCmdType } from '#rules/battle/BattleClientDef';
import { BattleUserCmdMgr } from '#rules/battle/BattleUserCmdMgr';
import { SummonerModule } from '../summoner/SummonerModule';
import { type HangUpModule, HangUpModuleEventType } from './HangUpModule';
import { notePoint } from './notePoint';

/** Seconds without a tap after which the player counts as idle. */
const CLICK_IDLE_TIME = 2;
/** Seconds between two taps that the game makes by itself. */
const AUTO_TAP = 0.1;

/** The player's own part in the fights: taps on the field throw fire. */
export class Taps {
  /** In the present fight. */
  #count = 0;
  #idleTime = CLICK_IDLE_TIME;
  #autoTapper = 0;

  constructor(private readonly campaign: HangUpModule) {}

  strike(pos: { x: number; y: number; z: number }): void {
    if (this.#count === 0) notePoint('ClickAttackFirst');
    this.#count++;
    this.#idleTime = 0;
    BattleUserCmdMgr.Ins.push({ type: BattleUserCmdType.TORCH_ATTACK, args: { pos } });
  }

  /** How many there were in the fight that has ended. */
  takeCount(): number {
    const count = this.#count;
    this.#count = 0;
    return count;
  }

  isClickTimeout(): boolean {
    return this.#idleTime >= CLICK_IDLE_TIME;
  }

  /** Fire flies by itself, or no longer. */
  autoTorch(): void {
    const { campaign } = this;
    const args = { pos: { x: 0, y: 0, z: 0 } };
    const strike = () => BattleUserCmdMgr.Ins.push({ type: BattleUserCmdType.TORCH_ATTACK, args });
    if (this.#autoTapper) campaign.stopTimer(this.#autoTapper);
    this.#autoTapper = this.#autoTapper ? 0 : campaign.every(AUTO_TAP, strike);
  }

  /** A fight that plays hears of a stronger summoner, of another turret, and whether the player has one to light. */
  sendBattleTorchCmd(): void {
    const args = {
      entityID: AI_TORCH_ENTITY_ID,
      attack: SummonerModule.Ins.clickAttack,
      ...this.campaign.torchState,
    };
    BattleUserCmdMgr.Ins.push({ type: BattleUserCmdType.TORCH_ATTACK_CHANGED, args });
  }

  onUpdate(dt: number): void {
    const wasIdle = this.isClickTimeout();
    this.#idleTime += dt;
    if (!wasIdle && this.isClickTimeout()) this.campaign.dispatchEvent(HangUpModuleEventType.TipClickTimeout);
  }

  clear(): void {
    this.#count = 0;
    this.#idleTime = CLICK_IDLE_TIME;
    this.#autoTapper = 0;
  }
}
