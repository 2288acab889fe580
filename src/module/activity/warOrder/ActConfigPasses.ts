import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { localDaysSince } from '#core/time/localDays';
import { TimerManager } from '#core/time/TimerManager';
import { midnightBefore } from '#define/days';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { HomeNotificationPriority, HomeNotifications } from '../../common/HomeNotifications';
import { isPaymentAllowed } from '../../common/offer/isPaymentAllowed';
import { registerPoints } from '../../entity/experience';
import { HangUpModule, HangUpModuleEventType } from '../../hangUp/HangUpModule';
import { PlayerModule } from '../../player/PlayerModule';
import { type ActConfig, type ActivityHooks, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityModuleEventType } from '../common/ActivityModuleEventType';
import type { PassViewData } from './PassPage';
import { hasPassReward, honorPoints, orderEnd, orderRow, practicePoints } from './passes';

const { ExperienceWarOrder: ORDER, HangUpSystemWarOrder: STAGES } = Code;

/** Key under which the device stores the day on which the pass was last offered. */
const CACHE = 'Act123';

const now = (): number => TimerManager.Ins.getServerTime();
const today = (): number => midnightBefore(now());

function isOffered(): boolean {
  const module = ActivityModule.Ins;
  const { time = 0 } = UserCacheMgr.Ins.getData<{ time: number }>(CACHE) ?? {};
  const isSold = module.getData(ORDER)?.isPurchase !== false || !isPaymentAllowed();
  return time < today() && !isSold && module.isOpen(ORDER) && !module.isViewHasOpen(ORDER);
}

/** Opens the purchase panel on the home screen, at most once a day. */
function offer(): void {
  if (!isOffered()) return;
  HomeNotifications.Ins.enqueue(HomeNotificationPriority.Pass, () => {
    if (!isOffered()) return false;
    UserCacheMgr.Ins.saveData(CACHE, { time: today() });
    return UIMgr.Ins.openByName('ActView123RewardView', UILayerType.View, { activityCode: ORDER, goText: '前往' });
  });
}

/**
 * Opens the pass after its paid side was bought: at once if the purchase panel is still open, otherwise on the home
 * screen.
 */
function openBoughtPass(): void {
  if (UIMgr.Ins.isOpen('ActView123')) return;
  const wish: PassViewData = { activityCode: ORDER, isJustBought: true };
  const open = () => UIMgr.Ins.openByName('ActView123', UILayerType.View, wish);
  if (UIMgr.Ins.isOpen('ActView123RewardView')) open();
  else HomeNotifications.Ins.enqueue(HomeNotificationPriority.Pass, open);
}

@RegisterActConfig(ORDER)
export class ActConfig123 implements ActConfig<Code.ExperienceWarOrder> {
  readonly view = 'ActView123';
  readonly needsData = true;
  readonly moduleInfo: ActivityHooks<Code.ExperienceWarOrder> = {
    isOpen() {
      const { createDt } = PlayerModule.Ins.playerInfo ?? {};
      const row = orderRow();
      const end = orderEnd();
      const isOver = end > 0 && now() >= end;
      return Boolean(createDt && row && !isOver && localDaysSince(createDt, now()) >= row[3]);
    },
    getEndDt: () => orderEnd(),
    noticeFunc: (code) => now() < orderEnd(orderRow()) && hasPassReward(code),
    onDataUpdate(_code, old, data) {
      if (old && data.level > old.level)
        UIMgr.Ins.openByName('ActView123UpLevelView', UILayerType.PopTip, [data.level, old.level]);
      if (old && data.isPurchase && !old.isPurchase) openBoughtPass();
      return data;
    },
    afterDataUpdate: offer,
  };
}

/** Number of stages that the player has passed. */
const passedStages = (): number => Math.max(0, (HangUpModule.Ins.challengeInfo?.sectionId ?? 0) - 1);

function updateStagePass(): void {
  const data = ActivityModule.Ins.getData(STAGES);
  if (data && data.level < passedStages()) ActivityModule.Ins.setData(STAGES, data);
}

/** The progress of this pass is the campaign's stage, which not every server sends in the pass's data. */
@RegisterActConfig(STAGES)
export class ActConfig5 implements ActConfig<typeof STAGES> {
  readonly view = 'ActView5';
  readonly moduleInfo: ActivityHooks<typeof STAGES> = {
    noticeFunc: hasPassReward,
    onDataUpdate(_code, old, data) {
      if (!old) HangUpModule.Ins.addListener(HangUpModuleEventType.ChallengeInfoUpdate, updateStagePass);
      return { ...data, level: Math.max(data.level, passedStages()) };
    },
    onPassDay: () => HangUpModule.Ins.removeListener(HangUpModuleEventType.ChallengeInfoUpdate, updateStagePass),
  };

  setNoticeTree(code: Code): void {
    NoticeMgr.Ins.setChildType(NoticeType.Act5_Entrance, NoticeType.makeActivityType(code));
  }
}

@RegisterActConfig(Code.HonorOrder)
export class ActConfig303 implements ActConfig<Code.HonorOrder> {
  readonly view = 'ActView303';
  readonly moduleInfo = { noticeFunc: hasPassReward };

  /** The tasks of the honor pass are on the same page, so their red dot belongs to that of the pass. */
  setNoticeTree(code: Code): void {
    const notice = NoticeType.makeActivityType(code);
    NoticeMgr.Ins.setChildType(NoticeType.Act_Honor_Entrance, notice);
    NoticeMgr.Ins.setChildType(notice, NoticeType.makeActivityType(Code.HonorOrderTask));
  }
}

const news = () => [ActivityModule.Ins, ActivityModuleEventType.DATA_UPDATE] as const;

registerPoints(Exp.EExpTypeExperienceWarOrder, practicePoints, news);
registerPoints(Exp.EExpTypeHonorOrder, honorPoints, news);
