import { AI_TORCH_ENTITY_ID, BattleUserCmdType } from '#rules/battle/BattleClientDef';
import { BattleUserCmdMgr } from '#rules/battle/BattleUserCmdMgr';
import { SummonerModule } from '../summoner/SummonerModule';
import { type HangUpModule, HangUpModuleEventType } from './HangUpModule';
import { reportMilestone } from './reportMilestone';

/** Seconds without a tap after which the player counts as idle. */
const CLICK_IDLE_TIME = 2;
/** Seconds between two automatic taps. */
const AUTO_TAP_INTERVAL = 0.1;

/** The player's taps on the field. Each of them throws fire at the enemies. */
export class TapAttacks {
  /** Number of taps in the current fight. */
  #count = 0;
  #idleTime = CLICK_IDLE_TIME;
  #autoTapper = 0;

  constructor(private readonly campaign: HangUpModule) {}

  attackAt(pos: { x: number; y: number; z: number }): void {
    if (this.#count === 0) reportMilestone('ClickAttackFirst');
    this.#count++;
    this.#idleTime = 0;
    BattleUserCmdMgr.Ins.push({ type: BattleUserCmdType.TORCH_ATTACK, args: { pos } });
  }

  /** Returns the number of taps in the fight that has ended, and resets this number to 0. */
  takeTapCount(): number {
    const count = this.#count;
    this.#count = 0;
    return count;
  }

  isClickTimeout(): boolean {
    return this.#idleTime >= CLICK_IDLE_TIME;
  }

  /** Switches automatic taps on or off. */
  autoTorch(): void {
    const { campaign } = this;
    const args = { pos: { x: 0, y: 0, z: 0 } };
    const tapAutomatically = () => BattleUserCmdMgr.Ins.push({ type: BattleUserCmdType.TORCH_ATTACK, args });
    if (this.#autoTapper) campaign.stopTimer(this.#autoTapper);
    this.#autoTapper = this.#autoTapper ? 0 : campaign.runEvery(AUTO_TAP_INTERVAL, tapAutomatically);
  }

  /** Sends the attack of the player's taps and the state of the torches to the running fight. */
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
