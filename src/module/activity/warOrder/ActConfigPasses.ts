import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { countLocalDays } from '#core/time/localDays';
import { TimerManager } from '#core/time/TimerManager';
import { midnightBefore } from '#define/days';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { HomeNotificationPriority, HomeNotifications } from '../../common/HomeNotifications';
import { isPaymentAllowed } from '../../common/offer/isPaymentAllowed';
import { registerPoints } from '../../entity/experienceStores';
import { HangUpModule, HangUpModuleEventType } from '../../hangUp/HangUpModule';
import { PlayerModule } from '../../player/PlayerModule';
import { type ActConfig, type ActivityHooks, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityModuleEventType } from '../common/ActivityModuleEventType';
import type { PassViewData } from './PassPage';
import { countHonorPassPoints, countTaskPassPoints, getTaskPassConfig, getTaskPassEnd, hasPassReward } from './passes';

const { ExperienceWarOrder: TASK_PASS, HangUpSystemWarOrder: STAGE_PASS } = Code;

/** Key under which the device stores the day on which the pass was last offered. */
const CACHE_KEY = 'Act123';

const now = (): number => TimerManager.Ins.getServerTime();
const today = (): number => midnightBefore(now());

function canOfferPass(): boolean {
  const module = ActivityModule.Ins;
  const { time = 0 } = UserCacheMgr.Ins.getData<{ time: number }>(CACHE_KEY) ?? {};
  const isNotForSale = module.getData(TASK_PASS)?.isPurchase !== false || !isPaymentAllowed();
  return time < today() && !isNotForSale && module.isOpen(TASK_PASS) && !module.isViewHasOpen(TASK_PASS);
}

/** Opens the purchase panel on the home screen, at most once a day. */
function offerPass(): void {
  if (!canOfferPass()) return;
  HomeNotifications.Ins.enqueue(HomeNotificationPriority.Pass, () => {
    if (!canOfferPass()) return false;
    UserCacheMgr.Ins.saveData(CACHE_KEY, { time: today() });
    return UIMgr.Ins.openByName('ActView123RewardView', UILayerType.View, { activityCode: TASK_PASS, goText: '前往' });
  });
}

/**
 * Opens the pass after the player has bought its paid rewards: at once if the purchase panel is still open, otherwise
 * on the home screen.
 */
function openBoughtPass(): void {
  if (UIMgr.Ins.isOpen('ActView123')) return;
  const viewData: PassViewData = { activityCode: TASK_PASS, isJustBought: true };
  const open = () => UIMgr.Ins.openByName('ActView123', UILayerType.View, viewData);
  if (UIMgr.Ins.isOpen('ActView123RewardView')) open();
  else HomeNotifications.Ins.enqueue(HomeNotificationPriority.Pass, open);
}

@RegisterActConfig(TASK_PASS)
export class ActConfig123 implements ActConfig<Code.ExperienceWarOrder> {
  readonly view = 'ActView123';
  readonly needsData = true;
  readonly moduleInfo: ActivityHooks<Code.ExperienceWarOrder> = {
    isOpen() {
      const { createDt } = PlayerModule.Ins.playerInfo ?? {};
      const row = getTaskPassConfig();
      const endTime = getTaskPassEnd();
      const isOver = endTime > 0 && now() >= endTime;
      return Boolean(createDt && row && !isOver && countLocalDays(createDt, now()) >= row[3]);
    },
    getEndDt: () => getTaskPassEnd(),
    noticeFunc: (code) => now() < getTaskPassEnd(getTaskPassConfig()) && hasPassReward(code),
    onDataUpdate(_code, old, data) {
      if (old && data.level > old.level)
        UIMgr.Ins.openByName('ActView123UpLevelView', UILayerType.PopTip, [data.level, old.level]);
      if (old && data.isPurchase && !old.isPurchase) openBoughtPass();
      return data;
    },
    afterDataUpdate: offerPass,
  };
}

/** Number of stages that the player has passed. */
const countPassedStages = (): number => Math.max(0, (HangUpModule.Ins.challengeInfo?.sectionId ?? 0) - 1);

function updateStagePass(): void {
  const data = ActivityModule.Ins.getData(STAGE_PASS);
  if (data && data.level < countPassedStages()) ActivityModule.Ins.setData(STAGE_PASS, data);
}

/**
 * Pass whose progress is the player's stage in the campaign. The client adds this stage to the pass's data, because not
 * every server sends it.
 */
@RegisterActConfig(STAGE_PASS)
export class ActConfig5 implements ActConfig<typeof STAGE_PASS> {
  readonly view = 'ActView5';
  readonly moduleInfo: ActivityHooks<typeof STAGE_PASS> = {
    noticeFunc: hasPassReward,
    onDataUpdate(_code, old, data) {
      if (!old) HangUpModule.Ins.addListener(HangUpModuleEventType.ChallengeInfoUpdate, updateStagePass);
      return { ...data, level: Math.max(data.level, countPassedStages()) };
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

  /** The tasks of the honor pass are on the same page, so their red dot is a child of the pass's red dot. */
  setNoticeTree(code: Code): void {
    const notice = NoticeType.makeActivityType(code);
    NoticeMgr.Ins.setChildType(NoticeType.Act_Honor_Entrance, notice);
    NoticeMgr.Ins.setChildType(notice, NoticeType.makeActivityType(Code.HonorOrderTask));
  }
}

const dataUpdateEvent = () => [ActivityModule.Ins, ActivityModuleEventType.DATA_UPDATE] as const;

registerPoints(Exp.EExpTypeExperienceWarOrder, countTaskPassPoints, dataUpdateEvent);
registerPoints(Exp.EExpTypeHonorOrder, countHonorPassPoints, dataUpdateEvent);
