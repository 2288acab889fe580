import { LogMgr } from '#extension/event/LogMgr';

export enum OrderCommendType {
  /** The player has received a reward. */
  OnRewardGet = 1,
}

/** Order of the commands that follow a reward. Lower numbers run first. */
export enum OnRewardGetOrderType {
  LevelUp = 1,
  TriggerGifts = 2,
}

export interface OrderCommend {
  readonly order: number;
  /** The command only runs if this returns true. */
  readonly judgeFunc: () => boolean;
  readonly judgeFuncThisObj: unknown;
  readonly commendFunc: () => void;
  readonly commendFuncThisObj: unknown;
}

/** Commands of features that run after an event, sorted by their order. */
export class OrderCommands {
  private readonly commands = new Map<OrderCommendType, OrderCommend[]>();

  add(type: OrderCommendType, command: OrderCommend): void {
    const others = this.commands.get(type) ?? [];
    this.commands.set(
      type,
      [...others, command].sort((a, b) => a.order - b.order),
    );
  }

  /** Removes all commands with the same content as `command`. */
  remove(type: OrderCommendType, command: OrderCommend): void {
    const others = this.commands.get(type)?.filter((other) => !isSame(other, command));
    this.commands.set(type, others ?? []);
  }

  /**
   * Runs all commands whose condition is met, even if one of them fails. Returns whether the condition of any command
   * was met.
   */
  run(type: OrderCommendType): boolean {
    let hasRun = false;
    for (const { judgeFunc, judgeFuncThisObj, commendFunc, commendFuncThisObj } of this.commands.get(type) ?? []) {
      try {
        if (!judgeFunc.call(judgeFuncThisObj)) continue;
        hasRun = true;
        commendFunc.call(commendFuncThisObj);
      } catch (error) {
        LogMgr.logError('A command after a reward failed:', error);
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
