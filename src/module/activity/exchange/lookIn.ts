import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { dayOf } from '#define/days';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Under that name the device remembers the day on which the player has last seen what he gets for leftovers. */
const CACHE = 'Act89';

const today = (): number => dayOf(TimerManager.Ins.getServerTime());

export const hasLookedIn = (): boolean => UserCacheMgr.Ins.getData<number>(CACHE) === today();

export function lookIn(): void {
  UserCacheMgr.Ins.saveBaseTypeData(CACHE, today());
  NoticeMgr.Ins.updateNotice(NoticeType.makeActivityType(Code.ItemExchange));
}
