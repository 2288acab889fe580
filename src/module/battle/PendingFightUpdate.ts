import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BattleModule, type BattleModuleEventType } from './BattleModule';

/**
 * Holds back an update from the server until the player has closed the results of all fights of one type, because the
 * update would reveal their outcomes.
 * The owner has to register `onResultClosed` as a listener for `BattleViewClose`.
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
