import { isMarkedToday, markToday } from '#core/cache/dayMarks';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

const SEEN_KEY = 'Act89';

/** Whether the player has opened the exchange page today. */
export const hasSeenExchangeToday = (): boolean => isMarkedToday(SEEN_KEY);

export function markSeenToday(): void {
  markToday(SEEN_KEY);
  NoticeMgr.Ins.updateNotice(NoticeType.makeActivityType(Code.ItemExchange));
}
