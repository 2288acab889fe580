/*
 * Registers a config for each sign-in activity, naming its view and giving all of them the same
 * notice rule and claim sound. The seven-day sign-in also reserves a place among mutually
 * exclusive views when its data first arrives, and after data updates it may queue its panel to
 * open by itself. A stored mark for the day limits that opening to once a day.
 */
import { isMarkedToday, markToday } from '#core/cache/dayMarks';
import { ExclusiveGroup } from '#core/manager/ExclusiveViews';
import { UIMgr } from '#core/manager/UIMgr';
import { AudioConfig } from '#define/AudioConfig';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { SignInCode } from '#rules/activities/signIns';
import { MutuallyExclusiveViewOrder } from '../../common/CommonModule';
import { HomeNotificationPriority, HomeNotifications } from '../../common/HomeNotifications';
import { type ActConfig, type ActivityHooks, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { claimableDayOf } from './signInDays';

/**
 * Compares with undefined, so the notice shows exactly when some day can be claimed.
 */
const noticeFunc = (code: SignInCode): boolean => claimableDayOf(code) !== undefined;

abstract class SignInConfig implements ActConfig<SignInCode> {
  abstract readonly view: string;
  readonly claimSound = AudioConfig.SignIn;
  readonly moduleInfo: ActivityHooks<SignInCode> = { noticeFunc };
}

@RegisterActConfig(Code.DailySignIn)
export class ActConfig8 extends SignInConfig {
  readonly view = 'ActView8';
}

@RegisterActConfig(Code.NewSignIn)
export class ActConfig333 extends SignInConfig {
  readonly view = 'ActView333';
}

@RegisterActConfig(Code.DailyLogin)
export class ActConfig68 extends SignInConfig {
  readonly view = 'ActView68';
}

@RegisterActConfig(Code.HalloweenSignIn)
export class ActConfig336 extends SignInConfig {
  readonly view = 'ActView336';
}

@RegisterActConfig(Code.DoubleElevenSignIn)
export class ActConfig10336 extends SignInConfig {
  readonly view = 'ActView10336';
}

const SHOWN_TODAY_KEY = 'Act12';

/** Opens the sign-in panel automatically on the home screen, once a day. */
function openSignInOncePerDay(): void {
  const shouldOpen = () => noticeFunc(Code.SevenLoginDay) && !isMarkedToday(SHOWN_TODAY_KEY);
  if (!shouldOpen()) return;
  HomeNotifications.Ins.enqueue(HomeNotificationPriority.SignIn, () => {
    // Checked again because time may pass in the queue: the day may have been claimed meanwhile,
    // or an earlier entry from another data update may have set the mark. Returning false reports
    // that nothing was opened.
    if (!shouldOpen()) return false;
    markToday(SHOWN_TODAY_KEY);
    ActivityModule.Ins.openViewByCode(Code.SevenLoginDay);
    return true;
  });
}

@RegisterActConfig(Code.SevenLoginDay)
export class ActConfig12 extends SignInConfig {
  readonly view = 'ActView12';

  /**
   * Replaces the inherited hooks as a whole, so noticeFunc has to be listed again.
   */
  override readonly moduleInfo: ActivityHooks<SignInCode> = {
    noticeFunc,
    onDataUpdate: (_code, old, data) => {
      // Without old data this is the first arrival; later updates must not add the view again.
      if (!old) UIMgr.Ins.addMutuallyExclusive(ExclusiveGroup.Group1, [this.view], MutuallyExclusiveViewOrder.SignIn);
      return data;
    },
    afterDataUpdate: openSignInOncePerDay,
    onPassDay: () => UIMgr.Ins.removeMutuallyExclusive(ExclusiveGroup.Group1, [this.view]),
  };
}
