import { type EActivityType_Activity_Enum as Code, GetCommonReward_Activity_C2S } from '#proxy/ActivityProto';
import type { DataOf } from '#rules/activities/types';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { findActivity } from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { mailsOf } from '#sandbox/features/mail';
import { placeOrder } from '#sandbox/features/payment/orders';
import { findPaidOffer } from '#sandbox/features/payment/registerPaidOffers';
import { settleOrder } from '#sandbox/features/payment/settleOrder';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { SimulatedPlayer } from './SimulatedPlayer';

/** Simulated player with some progress, who buys what activities sell. */
export class PayingPlayer extends SimulatedPlayer {
  constructor(level = 10, stage = 60) {
    super();
    raiseToLevel(this.player, level);
    advanceToStage(this.player, stage);
    handleSignIn(this.player);
  }

  /** Lets time pass, then signs the player in again. */
  waitAndSignIn(seconds: number): void {
    this.wait(seconds);
    handleSignIn(this.player);
  }

  buy(activityType: Code, key = 1): void {
    const order = { player: this.player, activityType, key: `${key}` };
    settleOrder(this.player, placeOrder(order, findPaidOffer(order)?.goods ?? 0).id);
  }

  claim(code: Code, args: object = {}): void {
    this.ask(GetCommonReward_Activity_C2S, { code, jsonArgs: JSON.stringify(args) });
  }

  dataOf<C extends Code>(code: C): DataOf<C> | undefined {
    const run = runOf(this.player, code);
    return run && (findActivity(code)!.dataOf(this.player, run) as DataOf<C>);
  }

  /** Returns the parameters of all mails of one kind that the player has. Each mail has its own list of parameters. */
  mailsOf(mailKind: number): readonly (readonly unknown[])[] {
    return mailsOf(this.player).flatMap(({ key, propertys = [] }) => (key === mailKind ? [propertys] : []));
  }
}
