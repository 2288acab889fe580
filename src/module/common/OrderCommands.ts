import { LogMgr } from '#extension/event/LogMgr';

export enum OrderCommendType {
  /** Follows the receipt of a reward. */
  OnRewardGet = 1,
}

/** Ranks of what follows a reward: the lower, the earlier. */
export enum OnRewardGetOrderType {
  LevelUp = 1,
  TriggerGifts = 2,
}

export interface OrderCommend {
  readonly order: number;
  /** Only when this is true does the command run. */
  readonly judgeFunc: () => boolean;
  readonly judgeFuncThisObj: unknown;
  readonly commendFunc: () => void;
  readonly commendFuncThisObj: unknown;
}

/** What features want to do after something has happened, each in its turn. */
export class OrderCommands {
  private readonly commands = new Map<OrderCommendType, OrderCommend[]>();

  add(type: OrderCommendType, command: OrderCommend): void {
    const others = this.commands.get(type) ?? [];
    this.commands.set(
      type,
      [...others, command].sort((a, b) => a.order - b.order),
    );
  }

  /** A record that says the same is enough. */
  remove(type: OrderCommendType, command: OrderCommend): void {
    const others = this.commands.get(type)?.filter((other) => !isSame(other, command));
    this.commands.set(type, others ?? []);
  }

  /** A command that fails keeps no other from its turn. Gives whether there was one. */
  run(type: OrderCommendType): boolean {
    let hasRun = false;
    for (const { judgeFunc, judgeFuncThisObj, commendFunc, commendFuncThisObj } of this.commands.get(type) ?? []) {
      try {
        if (!judgeFunc.call(judgeFuncThisObj)) continue;
        hasRun = true;
        commendFunc.call(commendFuncThisObj);
      } catch (error) {
        LogMgr.logError('What should follow a reward failed:', error);
      }
    }
    return hasRun;
  }
}

const isSame = (one: OrderCommend, other: OrderCommend): boolean =>
  one.order === other.order &&
  one.judgeFunc === other.judgeFunc &&
  one.judgeFuncThisObj === other.judgeFuncThisObj &&
  one.commendFunc === other.commendFunc &&
  one.commendFuncThisObj === other.commendFuncThisObj;
