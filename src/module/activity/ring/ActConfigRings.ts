/*
 * Registers the two prize draws with the activity system and decides when they show a notice. Both
 * configurations inherit the same hooks and differ only in the view they name, so a change to
 * `noticeFunc` affects both.
 */
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { RingCode } from '#rules/activities/rings';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { type ActConfig, type ActivityHooks, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';

/** Whether the player can pay for a draw, or can claim the reward for luck points. */
function noticeFunc(code: RingCode): boolean {
  // The reward can be claimed from exactly `star[0]` points on: with a goal of 100, 99 points are
  // too few. Missing luck counts as 0, and without content there is no notice.
  const [cost, , star] = ActivityModule.Ins.getContent(code) ?? [];
  const canClaimStar = star !== undefined && (ActivityModule.Ins.getData(code)?.luck ?? 0) >= star[0];
  return canClaimStar || (cost !== undefined && EntityDataLoader.Ins.checkEnough(cost));
}

abstract class PrizeRingConfig implements ActConfig<RingCode> {
  abstract readonly view: string;
  readonly moduleInfo: ActivityHooks<RingCode> = { noticeFunc };
}

@RegisterActConfig(Code.Turntable)
export class ActConfig15 extends PrizeRingConfig {
  readonly view = 'LuckyTableView';
}

@RegisterActConfig(Code.ImmortalTreasure)
export class ActConfig22 extends PrizeRingConfig {
  readonly view = 'ActView22';
}
