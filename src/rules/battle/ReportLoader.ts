import type { List } from '#extension/collection/List';
import type { BattleResVo } from '#proxy/BattleDefProto';
import type { BtNodeVo } from '../behaviorTree/defineNodeType';
import type { BattleVo } from './BattleVo';
import { buildAction, buildEndParser, buildStartParser } from './builders';

/** Seconds between passing one round to the behaviour tree and passing the next. */
const LOADING_INTERVAL = 0.5;
/** Seconds that the behaviour tree waits before each round. */
const ROUND_DELAY = 0.2;

/** Passes the rounds of a report to the behaviour tree one by one. The tree plays them at its own speed. */
export class ReportLoader {
  private loadedRounds = 0;
  private secondsSinceLoading = 0;

  constructor(
    private readonly report: BattleVo,
    private readonly play: (node: BtNodeVo, results?: List<BattleResVo>) => void,
    private readonly ext: unknown,
  ) {}

  update(dt: number): void {
    const { rounds, uuid } = this.report;
    if (this.loadedRounds === rounds.length) return;
    this.secondsSinceLoading += dt;
    if (this.secondsSinceLoading < LOADING_INTERVAL) return;
    this.secondsSinceLoading -= LOADING_INTERVAL;
    const { roundNum, actions } = rounds[this.loadedRounds++];
    this.play(buildStartParser(roundNum, ROUND_DELAY));
    for (const action of actions) {
      for (const result of action.results) {
        result.battleUUID = uuid;
        result.isExecuted = false;
      }
      this.play(buildAction(action), action.results);
    }
    if (this.loadedRounds === rounds.length) this.play(buildEndParser(0, this.ext));
  }
}
