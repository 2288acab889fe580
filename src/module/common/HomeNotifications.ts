import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { pointer } from '#engine/input/Pointer';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import { CampaignMenuState } from './menuStates';

/** Order in which notifications on the home screen are shown. */
export enum HomeNotificationPriority {
  StagePassed = 1,
  NewHero = 2,
  /** Other consequences of a reward, such as a new level. */
  Reward = 3,
  NewFeature = 4,
  /** Actions of other players that concern this player. */
  Friends = 5,
  SignIn = 6,
  Pass = 7,
  Offer = 8,
}

/** Shows the notification. Returns false if it is outdated. */
type ShowNotification = () => boolean;

interface HomeNotification {
  readonly order: HomeNotificationPriority;
  readonly tell: ShowNotification;
}

export enum HomeNotificationEvent {
  /** The player has seen the end of a fight, so waiting notifications may be shown. */
  FightSeen = 0,
}

/**
 * Milliseconds without notifications between two steps of a lesson, and after the player has closed a mode and may open
 * another one.
 */
const TRANSITION_PAUSE = 2000;
/**
 * Milliseconds without notifications after the player has closed a view. Victories and new heroes are still shown at
 * once.
 */
const VIEW_CLOSED_PAUSE = 3000;
/**
 * Milliseconds without a touch before a notification may open. Otherwise the player might be about to tap something.
 */
export const TAP_PAUSE = 1500;

/**
 * Reasons for a pause: a lesson is running, the player may be on the way to another mode, or has just closed a view.
 */
const NO_PAUSES = { lesson: 0, passing: 0, rest: 0 };
type PauseReason = keyof typeof NO_PAUSES;

/** Queue of notifications for the home screen. They are shown one by one, and not while the player is busy. */
@MVCRegister
@RefClass
export class HomeNotifications extends BaseModule<Events<HomeNotificationEvent>> {
  static get Ins(): HomeNotifications {
    return singleton(HomeNotifications);
  }

  private waiting: HomeNotification[] = [];
  private isBossOn = false;
  /**
   * The player has seen the end of a boss fight. Notifications and lessons after it continue, even if the next boss has
   * come.
   */
  private hasSeenBossFight = false;
  private isTelling = false;
  private hasWindow = false;
  /** Notifications that were already waiting when the current lesson began. They are shown after it. */
  private older: readonly HomeNotification[] = [];
  /** End of each pause, in milliseconds of the clock. */
  private until = NO_PAUSES;
  private retryTimer = 0;

  override onEnterGame(): void {
    // A view that delayed the notifications may have closed, or the player has returned to the home screen.
    const { Open, Close, OpenFail, OpenAnimationDone, TweenPlayDone, SlideBack } = UIEventType;
    for (const type of [Open, Close] as const) this.listen(UIMgr.Ins, type, this.noteWindow);
    this.listen(UIMgr.Ins, SlideBack, () => this.pause('passing', TRANSITION_PAUSE));
    for (const type of [Close, OpenFail, OpenAnimationDone, TweenPlayDone] as const) {
      this.listen(UIMgr.Ins, type, this.look);
    }
  }

  override onExitGame(): void {
    this.waiting = [];
    this.isBossOn = this.hasSeenBossFight = this.isTelling = this.hasWindow = false;
    this.until = NO_PAUSES;
  }

  /** Queues a notification. It replaces a waiting one of the same order, except for victories and new heroes. */
  enqueue(priority: HomeNotificationPriority, show: ShowNotification): void {
    if (priority > HomeNotificationPriority.NewHero)
      this.waiting = this.waiting.filter((other) => other.order !== priority);
    this.waiting.push({ order: priority, tell: show });
    this.waiting.sort((a, b) => a.order - b.order);
    this.look();
  }

  /** Called when a boss fight begins. Only victories are shown until the player has seen its end. */
  holdForBoss(): void {
    this.isBossOn = true;
    this.hasSeenBossFight &&= this.isBusy;
  }

  /**
   * Called when a fight has ended. If the player didn't see the end, the notifications also wait for the next fight.
   */
  releaseBoss(): void {
    this.hasSeenBossFight = this.isBossOn && (this.isWatched || this.hasSeenBossFight);
    this.isBossOn = false;
    if (!this.isWatched) return;
    this.dispatchEvent(HomeNotificationEvent.FightSeen);
    // Shown at once, because the next boss fight may begin in a moment.
    this.tellNext();
  }

  get isTeaching(): boolean {
    return this.isWithin('lesson');
  }

  /**
   * Called when a lesson begins or ends. During a lesson and between its steps, older and less important notifications
   * wait.
   */
  setLessonRunning(isRunning: boolean): void {
    if (isRunning && !this.isTeaching) this.older = [...this.waiting];
    this.pause('lesson', isRunning ? Number.POSITIVE_INFINITY : TRANSITION_PAUSE);
  }

  /** Whether the player has looked at the home screen for a moment, and no notifications are waiting. */
  get isCalm(): boolean {
    return this.isAtHome && !this.isFieldKept && !this.isWithin('rest') && this.waiting.length === 0;
  }

  /** Whether the player looks at the home screen, without a boss fight that must not be covered. */
  get isFree(): boolean {
    return this.isWatched && !this.isFieldKept;
  }

  /**
   * Whether notifications or a lesson after a boss fight are still running. They continue even if the next boss has
   * come.
   */
  get isAfterFight(): boolean {
    return this.hasSeenBossFight && this.isBusy;
  }

  private get isBusy(): boolean {
    return this.isTelling || this.isTeaching;
  }

  private get isFieldKept(): boolean {
    return this.isBossOn && !this.hasSeenBossFight;
  }

  private get isWatched(): boolean {
    return CampaignMenuState.isShown && !UIMgr.Ins.getTopView(UILayerType.View);
  }

  /** Whether another view is open or loading. */
  private get isCovered(): boolean {
    return UIMgr.Ins.getTopView(UILayerType.View) !== null || UIMgr.Ins.loadingCount > 0;
  }

  private get isAtHome(): boolean {
    return CampaignMenuState.isShown && !this.isCovered;
  }

  /** Last order that may be shown now, or undefined if none may: for example while the guide waits for a tap. */
  private get last(): HomeNotificationPriority | undefined {
    if (!this.isAtHome || this.isWithin('passing') || UIMgr.Ins.getTopView(UILayerType.Guide)) return undefined;
    if (this.isFieldKept) return HomeNotificationPriority.StagePassed;
    if (this.isWithin('rest') || clock.now() < this.hesitationEnd) return HomeNotificationPriority.NewHero;
    const isInLessonOrStory = this.isTeaching || UIMgr.Ins.getTopView(UILayerType.Story) !== null;
    return isInLessonOrStory ? HomeNotificationPriority.NewFeature : HomeNotificationPriority.Offer;
  }

  private look(): void {
    this.nextFrame(this.tellNext);
  }

  private tellNext(): void {
    // The last notification may still be open.
    if (this.isCovered) return;
    const { last: lowestPriority } = this;
    this.isTelling =
      lowestPriority !== undefined &&
      this.waiting.some((notification) => this.isDue(notification, lowestPriority) && this.take(notification));
    if (this.isBossOn) this.holdForBoss();
    this.lookAgain();
  }

  private isDue(notification: HomeNotification, lowestPriority: HomeNotificationPriority): boolean {
    const isHeldBack =
      this.isTeaching && notification.order > HomeNotificationPriority.StagePassed && this.older.includes(notification);
    return notification.order <= lowestPriority && !isHeldBack;
  }

  private take(notification: HomeNotification): boolean {
    this.waiting = this.waiting.filter((other) => other !== notification);
    return notification.tell();
  }

  /** Tries again as soon as one of the pauses is over. */
  private lookAgain(): void {
    const now = clock.now();
    const nextPauseEnd = Math.min(...[...Object.values(this.until), this.hesitationEnd].filter((end) => end > now));
    this.stopTimer(this.retryTimer);
    if (nextPauseEnd < Number.POSITIVE_INFINITY)
      this.retryTimer = this.later((nextPauseEnd - now) / 1000, this.tellNext);
  }

  private isWithin(name: PauseReason): boolean {
    return clock.now() < this.until[name];
  }

  private pause(name: PauseReason, length: number): void {
    this.until = { ...this.until, [name]: clock.now() + length };
    this.lookAgain();
  }

  private noteWindow(): void {
    const hadOpenView = this.hasWindow;
    this.hasWindow = UIMgr.Ins.getTopView(UILayerType.View) !== null;
    if (hadOpenView && !this.hasWindow) this.pause('rest', VIEW_CLOSED_PAUSE);
  }

  /** Clock time in milliseconds until which the player may still be about to tap something. */
  private get hesitationEnd(): number {
    return pointer.lastDown + TAP_PAUSE;
  }
}
