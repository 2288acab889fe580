import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BattleModule, type BattleModuleEventType } from './BattleModule';

/**
 * Holds an update until the player has closed the results of all fights of one type, because the server decides a fight
 * before it is shown. Without such a fight, the update is applied at once. The owner registers `onResultClosed` for
 * `BattleViewClose`.
 */
export class PendingFightUpdate<Update> {
  private pendingUpdate: Update | undefined;

  constructor(
    private readonly type: EBattleType_Battle_Enum,
    private readonly apply: (update: Update) => void,
  ) {}

  /** Whether there is a fight whose result the player hasn't closed. */
  get isWaiting(): boolean {
    return BattleModule.Ins.getUnfinishedBattles(this.type).length > 0;
  }

  applyWhenSeen(update: Update): void {
    if (this.isWaiting) this.pendingUpdate = update;
    else this.apply(update);
  }

  readonly onResultClosed = (_event: BattleModuleEventType, [record]: [record: BattleVo]): void => {
    const { pendingUpdate: update } = this;
    const isLast = BattleModule.Ins.getUnfinishedBattles(this.type).every((other) => other === record);
    if (record.battleType !== this.type || update === undefined || !isLast) return;
    this.pendingUpdate = undefined;
    this.apply(update);
  };

  discard(): void {
    this.pendingUpdate = undefined;
  }
}
