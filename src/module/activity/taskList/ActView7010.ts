import type { EntityTriple } from '#config/schema/entities';
import { UIMgr } from '#core/manager/UIMgr';
import { REWARD_STATUS } from '#define/Reward';
import { DAY } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ConfigOf } from '#rules/activities/types';
import { ActCommonListPanel } from '../common/list/ActCommonListPanel';
import type { ActivityViewData } from '../common/page/withActivity';
import { ActRewardPreview } from './ActRewardPreview';
import { withTaskList } from './withTaskList';

/**
 * Config of the next round: its rewards, the number of days between the starts of both rounds, and a picture of the
 * best reward.
 */
type NextRoundConfig = Partial<ConfigOf<Code.FlashCapsuleHigh7010>>;

/** Horizontal position of the counter, between the two buttons. */
const COUNTER_X = -46;

/** Recruitment tasks of the Halloween festival. The counter shows how many of them are finished. */
@RefClass
export class ActView7010 extends withTaskList(ActCommonListPanel) {
  override readonly skinName = 'activity/prefabs/views/ActView7010';

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_preview', this.openPreview);
    this.onTap('btn_reward', this.openPreview);
  }

  override updateView(viewData: ActivityViewData): void {
    super.updateView(viewData);
    const rows = this.getDataList();
    const finishedRounds = rows.filter(({ status }) => status === REWARD_STATUS.RECEIVED).length;
    const { y } = this.node('btn_preview');
    this.updateRounds(finishedRounds, rows.length, COUNTER_X, y);
    const [, , picture] = this.nextRound;
    const button = this.sprite('btn_reward');
    button.node.active = picture !== undefined;
    button.source = picture ? `ext_ui/activity/title/${picture}` : '';
  }

  private get nextRound(): NextRoundConfig {
    return (this.info?.config ?? []) as NextRoundConfig;
  }

  private openPreview(): void {
    const [rewards = [], days = 0] = this.nextRound;
    const startDt = Number(this.info?.startDt ?? 0) + days * DAY;
    UIMgr.Ins.open(ActRewardPreview, UILayerType.View, { rewards: rewards as readonly EntityTriple[], startDt });
  }
}
