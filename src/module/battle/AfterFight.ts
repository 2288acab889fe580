import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BattleModule, type BattleModuleEventType } from './BattleModule';

/**
 * The server decides a fight before anybody has seen it. What it tells meanwhile waits here until the player has closed the
 * result; while no fight plays it is taken at once. The module that owns it listens to `BattleViewClose` with `onSeen`.
 */
export class AfterFight<News> {
  private news: News | undefined;

  constructor(
    private readonly type: EBattleType_Battle_Enum,
    private readonly take: (news: News) => void,
  ) {}

  /** A fight plays, or is about to. */
  get isWaiting(): boolean {
    const { isInBattle, waiting } = BattleModule.Ins.getRuntime(this.type);
    return isInBattle || waiting.length > 0;
  }

  tell(news: News): void {
    if (this.isWaiting) this.news = news;
    else this.take(news);
  }

  readonly onSeen = (_event: BattleModuleEventType, [{ battleType }]: [record: BattleVo]): void => {
    const { news } = this;
    if (battleType !== this.type || news === undefined) return;
    this.news = undefined;
    this.take(news);
  };

  forget(): void {
    this.news = undefined;
  }
}
