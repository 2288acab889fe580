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
  /** Consequences of a reward, such as a new level. New heroes have a priority of their own. */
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
  readonly priority: HomeNotificationPriority;
  readonly show: ShowNotification;
}

export enum HomeNotificationEvent {
  /** The player has seen the end of a fight, so waiting notifications may be shown. */
  FightSeen = 0,
}

/**
 * Milliseconds without notifications between two steps of a tutorial lesson, and after the player has closed a screen
 * and may be about to open another one.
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
 * Reasons to hold back notifications, each with the time at which it ends. `lesson`: a tutorial lesson is running.
 * `passing`: the player has closed a screen and may be about to open another one. `rest`: the player has just closed a
 * view.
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

  private queue: HomeNotification[] = [];
  private isFightingBoss = false;
  /**
   * Whether the player has seen the end of the last boss fight. The notifications and lessons that follow it then
   * continue, even if the next boss has come.
   */
  private hasSeenBossFight = false;
  private isShowing = false;
  private hasOpenView = false;
  /** Notifications that were already waiting when the current lesson began. They are shown after it. */
  private postponed: readonly HomeNotification[] = [];
  /** Time at which each pause ends, in milliseconds of the engine's clock. */
  private pauseEnds = NO_PAUSES;
  private retryTimer = 0;

  override onEnterGame(): void {
    // Tries to show the next notification when a view has opened or closed, because a view may have delayed the
    // notification.
    const { Open, Close, OpenFail, OpenAnimationDone, TweenPlayDone, SlideBack } = UIEventType;
    for (const type of [Open, Close] as const) this.listen(UIMgr.Ins, type, this.onViewsChanged);
    this.listen(UIMgr.Ins, SlideBack, () => this.pause('passing', TRANSITION_PAUSE));
    for (const type of [Close, OpenFail, OpenAnimationDone, TweenPlayDone] as const) {
      this.listen(UIMgr.Ins, type, this.showNextSoon);
    }
  }

  override onExitGame(): void {
    this.queue = [];
    this.isFightingBoss = this.hasSeenBossFight = this.isShowing = this.hasOpenView = false;
    this.pauseEnds = NO_PAUSES;
  }

  /**
   * Queues a notification. It replaces a waiting one of the same priority, except for victories and new heroes, which
   * are all shown.
   */
  enqueue(priority: HomeNotificationPriority, show: ShowNotification): void {
    if (priority > HomeNotificationPriority.NewHero)
      this.queue = this.queue.filter((other) => other.priority !== priority);
    this.queue.push({ priority, show });
    this.queue.sort((a, b) => a.priority - b.priority);
    this.showNextSoon();
  }

  /**
   * Called when a boss fight begins. Until the player has seen the end of the fight, only notifications about victories
   * are shown.
   */
  protectBossFight(): void {
    this.isFightingBoss = true;
    this.hasSeenBossFight &&= this.isBusy;
  }

  /**
   * Called when a fight has ended. If the player didn't see the end and the next boss fight begins, the notifications
   * wait for the end of that fight, too.
   */
  endFightProtection(): void {
    this.hasSeenBossFight = this.isFightingBoss && (this.isHomeVisible || this.hasSeenBossFight);
    this.isFightingBoss = false;
    if (!this.isHomeVisible) return;
    this.dispatchEvent(HomeNotificationEvent.FightSeen);
    // Shows the next notification at once, because another boss fight may begin in a moment.
    this.showNext();
  }

  get isLessonRunning(): boolean {
    return this.isPausedFor('lesson');
  }

  /** Called when a tutorial lesson begins or ends. During the lesson, less important notifications are held back. */
  setLessonRunning(isRunning: boolean): void {
    if (isRunning && !this.isLessonRunning) this.postponed = [...this.queue];
    this.pause('lesson', isRunning ? Number.POSITIVE_INFINITY : TRANSITION_PAUSE);
  }

  /** Whether the player has looked at the home screen for a moment, and no notifications are waiting. */
  get isIdle(): boolean {
    return this.isAtHome && !this.isFightProtected && !this.isPausedFor('rest') && this.queue.length === 0;
  }

  /** Whether the player looks at the home screen, without a boss fight that must not be covered. */
  get canInterrupt(): boolean {
    return this.isHomeVisible && !this.isFightProtected;
  }

  /**
   * Whether notifications or a lesson after a boss fight are still running. They continue even if the next boss has
   * come.
   */
  get isAfterFight(): boolean {
    return this.hasSeenBossFight && this.isBusy;
  }

  private get isBusy(): boolean {
    return this.isShowing || this.isLessonRunning;
  }

  private get isFightProtected(): boolean {
    return this.isFightingBoss && !this.hasSeenBossFight;
  }

  private get isHomeVisible(): boolean {
    return CampaignMenuState.isShown && !UIMgr.Ins.getTopView(UILayerType.View);
  }

  /** Whether another view is open or loading. */
  private get isCovered(): boolean {
    return UIMgr.Ins.getTopView(UILayerType.View) !== null || UIMgr.Ins.loadingCount > 0;
  }

  private get isAtHome(): boolean {
    return CampaignMenuState.isShown && !this.isCovered;
  }

  /**
   * Lowest priority that may be shown now. Undefined if no notification may be shown, for example while the tutorial
   * waits for a tap.
   */
  private get lowestPriority(): HomeNotificationPriority | undefined {
    if (!this.isAtHome || this.isPausedFor('passing') || UIMgr.Ins.getTopView(UILayerType.Guide)) return undefined;
    if (this.isFightProtected) return HomeNotificationPriority.StagePassed;
    if (this.isPausedFor('rest') || clock.now() < this.tapPauseEnd) return HomeNotificationPriority.NewHero;
    const isInLessonOrStory = this.isLessonRunning || UIMgr.Ins.getTopView(UILayerType.Story) !== null;
    return isInLessonOrStory ? HomeNotificationPriority.NewFeature : HomeNotificationPriority.Offer;
  }

  private showNextSoon(): void {
    this.runOnNextFrame(this.showNext);
  }

  private showNext(): void {
    // The last notification may still be open.
    if (this.isCovered) return;
    const { lowestPriority } = this;
    this.isShowing =
      lowestPriority !== undefined &&
      this.queue.some(
        (notification) => this.canShow(notification, lowestPriority) && this.showNotification(notification),
      );
    if (this.isFightingBoss) this.protectBossFight();
    this.scheduleRetry();
  }

  private canShow(notification: HomeNotification, lowestPriority: HomeNotificationPriority): boolean {
    const isHeldBack =
      this.isLessonRunning &&
      notification.priority > HomeNotificationPriority.StagePassed &&
      this.postponed.includes(notification);
    return notification.priority <= lowestPriority && !isHeldBack;
  }

  private showNotification(notification: HomeNotification): boolean {
    this.queue = this.queue.filter((other) => other !== notification);
    return notification.show();
  }

  /** Tries again as soon as one of the pauses is over. */
  private scheduleRetry(): void {
    const now = clock.now();
    const nextPauseEnd = Math.min(...[...Object.values(this.pauseEnds), this.tapPauseEnd].filter((end) => end > now));
    this.stopTimer(this.retryTimer);
    if (nextPauseEnd < Number.POSITIVE_INFINITY)
      this.retryTimer = this.runLater((nextPauseEnd - now) / 1000, this.showNext);
  }

  private isPausedFor(name: PauseReason): boolean {
    return clock.now() < this.pauseEnds[name];
  }

  private pause(name: PauseReason, length: number): void {
    this.pauseEnds = { ...this.pauseEnds, [name]: clock.now() + length };
    this.scheduleRetry();
  }

  private onViewsChanged(): void {
    const hadOpenView = this.hasOpenView;
    this.hasOpenView = UIMgr.Ins.getTopView(UILayerType.View) !== null;
    if (hadOpenView && !this.hasOpenView) this.pause('rest', VIEW_CLOSED_PAUSE);
  }

  /** Clock time in milliseconds until which the player may still be about to tap something. */
  private get tapPauseEnd(): number {
    return pointer.lastDownTime + TAP_PAUSE;
  }
}
