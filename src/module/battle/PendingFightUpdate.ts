import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BattleModule, type BattleModuleEventType } from './BattleModule';

/**
 * Holds an update until the player has closed the results of all fights of one type, because the server decides a fight
 * before it is shown. Without such a fight, the update is applied at once. The owner registers `onResultClosed` for
 * `BattleViewClose`.
 */
export class PendingFightUpdate<News> {
  private news: News | undefined;

  constructor(
    private readonly type: EBattleType_Battle_Enum,
    private readonly take: (update: News) => void,
  ) {}

  /** Whether there is a fight whose result the player hasn't closed. */
  get isWaiting(): boolean {
    return BattleModule.Ins.getUnseen(this.type).length > 0;
  }

  tell(update: News): void {
    if (this.isWaiting) this.news = update;
    else this.take(update);
  }

  readonly onSeen = (_event: BattleModuleEventType, [record]: [record: BattleVo]): void => {
    const { news: update } = this;
    const isLast = BattleModule.Ins.getUnseen(this.type).every((other) => other === record);
    if (record.battleType !== this.type || update === undefined || !isLast) return;
    this.news = undefined;
    this.take(update);
  };

  forget(): void {
    this.news = undefined;
  }
}
