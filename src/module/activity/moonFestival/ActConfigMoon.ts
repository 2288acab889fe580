/*
 * Registers the tree and the moon cake activity of the festival, each with its view and the
 * condition for its red dot. The conditions read the current data from ActivityModule whenever
 * they are called and keep nothing themselves. Both dots hang below that of the festival's
 * entrance, which also uses the number of ripe cakes for its text.
 */
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { getNextPresent, isPresentReached } from '#rules/activities/moonCakes';
import { countRipeCakes, getBestTool } from '#rules/activities/moonTree';
import { ownedAmount } from '../../entity/ownedAmount';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';

/** Makes the activity's red dot a child of the festival's red dot. */
const setNoticeTree = (code: Code): void =>
  NoticeMgr.Ins.setChildType(NoticeType.ACT_MIDAUTUMN_ENTRANCE, NoticeType.makeActivityType(code));

/** Number of moon cakes that can be harvested now. */
export function countHarvestableCakes(): number {
  // Gives 0 as long as the configuration or the player's data is absent. Otherwise the number
  // follows from the best tool and the server time since data.since, so it can grow without new
  // data.
  const { Ins } = ActivityModule;
  const [info, data] = [Ins.getInfo(Code.CutDownTrees), Ins.getData(Code.CutDownTrees)];
  if (!info?.config || !data) return 0;
  return countRipeCakes(getBestTool(info.config, data), data.since, TimerManager.Ins.getServerTime());
}

/** Whether a reward can be claimed, or the player has a moon cake to eat. */
function hasCakeOrReward(): boolean {
  const { Ins } = ActivityModule;
  const [content, data] = [Ins.getContent(Code.MoonCakeEating), Ins.getData(Code.MoonCakeEating)];
  if (!content || !data) return false;
  // There is no next present once all are claimed, yet a cake left in the bag still gives true.
  const next = getNextPresent(content, data);
  return (
    (next !== undefined && isPresentReached(next, data)) ||
    content[0].some(([code]) => ownedAmount([Entity.EEntityTypeItem, code]) > 0)
  );
}

@RegisterActConfig(Code.CutDownTrees)
export class ActConfig19 implements ActConfig<Code.CutDownTrees> {
  readonly view = 'ActView19';
  readonly moduleInfo = { noticeFunc: () => countHarvestableCakes() > 0 };
  readonly setNoticeTree = setNoticeTree;
}

@RegisterActConfig(Code.MoonCakeEating)
export class ActConfig18 implements ActConfig<Code.MoonCakeEating> {
  readonly view = 'ActView18';
  readonly moduleInfo = { noticeFunc: hasCakeOrReward };
  readonly setNoticeTree = setNoticeTree;
}
