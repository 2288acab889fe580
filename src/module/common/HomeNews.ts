import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { pointer } from '#engine/input/Pointer';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/listening';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import { CampaignMenuState } from './menuStates';

/** What comes first of the things that wait for the player at home. */
export enum HomeNewsOrder {
  StagePassed = 1,
  NewHero = 2,
  /** What else follows a reward, such as a new level. */
  Reward = 3,
  NewFeature = 4,
  /** What others have done to the player meanwhile. */
  Friends = 5,
  SignIn = 6,
  Pass = 7,
  Offer = 8,
}

/** Opens what there is to see. Gives false when it has become stale. */
type Tell = () => boolean;

interface News {
  readonly order: HomeNewsOrder;
  readonly tell: Tell;
  /** It was there before the lesson that is on. */
  isHeldBack: boolean;
}

export enum HomeNewsEventType {
  /** The end of a fight was seen: whatever has waited for it has its turn. */
  FightSeen = 0,
}

/**
 * Seconds after a step of a lesson in which the next one may begin, after a fight in which anything may, and after a mode was
 * closed in which nothing does.
 */
const BREATH = 2;
/** Seconds for which the player has his screen to himself after he has closed something. What belongs to that comes at once. */
const REST = 3;
/** Seconds without a touch before something else opens: sooner he may be about to tap something. */
export const HESITATION = 1.5;

/** What the player should see at home, and not in the middle of something else: one thing after another. */
@MVCRegister
@RefClass
export class HomeNews extends BaseModule<Events<HomeNewsEventType>> {
  static get Ins(): HomeNews {
    return singleton(HomeNews);
  }

  private waiting: News[] = [];
  private isBossOn = false;
  /** After a fight against a boss whatever has waited for its end is told, even if he has come again. */
  private hasTurn = false;
  private turnEnd = 0;
  private isTelling = false;
  private isLessonOn = false;
  private lessonEnd = 0;
  /** The player may only come by, on his way from one mode to another: he would tap into the news. */
  private isPassing = false;
  private passingEnd = 0;
  private hasWindow = false;
  /** Epoch milliseconds; 0 once he has paused, too. */
  private restUntil = 0;
  private restEnd = 0;

  override onEnterGame(): void {
    // Whatever was open may be gone, or the player has come home.
    const { Close, OpenFail, OpenAnimationDone, TweenPlayDone } = UIEventType;
    for (const type of [Close, OpenFail, OpenAnimationDone, TweenPlayDone] as const) {
      this.listen(UIMgr.Ins, type, this.look);
    }
    this.listen(UIMgr.Ins, UIEventType.SlideBack, this.comeBy);
    this.listen(UIMgr.Ins, UIEventType.Open, this.noteWindow);
    this.listen(UIMgr.Ins, Close, this.noteWindow);
  }

  override onExitGame(): void {
    this.waiting = [];
    this.isBossOn = this.hasTurn = this.isTelling = this.isLessonOn = this.isPassing = false;
    this.hasWindow = false;
    this.restUntil = 0;
  }

  /** Victories and new heroes come one by one; of all else the newest says enough. */
  tell(order: HomeNewsOrder, tell: Tell): void {
    if (order > HomeNewsOrder.NewHero) this.waiting = this.waiting.filter((other) => other.order !== order);
    this.waiting.push({ order, tell, isHeldBack: false });
    this.waiting.sort((a, b) => a.order - b.order);
    this.look();
  }

  /**
   * A boss has begun to fight: until the end of it was seen, nothing but victories is told over it, and what was begun after
   * the last fight.
   */
  keepField(): void {
    this.isBossOn = true;
    this.hasTurn &&= this.isTelling || this.isLessonOn;
  }

  /** A fight has ended. Whoever looked elsewhere sees the next one to its end first. */
  freeField(): void {
    const wasBoss = this.isBossOn;
    this.isBossOn = false;
    if (!this.isWatched) return;
    this.hasTurn = wasBoss;
    this.stopTimer(this.turnEnd);
    this.turnEnd = this.later(BREATH, this.endTurn);
    this.dispatchEvent(HomeNewsEventType.FightSeen);
    // At once: the next boss may be at the door.
    this.tellNext();
  }

  get isTeaching(): boolean {
    return this.isLessonOn;
  }

  /**
   * A lesson is heard to its end, and its steps follow one another: what was there before it, or only wants attention, comes
   * later.
   */
  keepLesson(isOn: boolean): void {
    this.stopTimer(this.lessonEnd);
    if (!isOn) this.lessonEnd = this.later(BREATH, this.endLesson);
    else if (!this.isLessonOn) {
      this.isLessonOn = true;
      for (const news of this.waiting) news.isHeldBack = news.order > HomeNewsOrder.StagePassed;
    }
  }

  /** Whether the player has looked at the home screen for a moment, and nothing waits to be told there. */
  get isCalm(): boolean {
    return this.isAtHome && !this.isFieldKept && clock.now() >= this.restUntil && this.waiting.length === 0;
  }

  /** Whether he looks at the home screen, and at no boss who wants to be seen. */
  get isFree(): boolean {
    return this.isWatched && !this.isFieldKept;
  }

  /** After a fight against a boss something is told or taught, even if he has come again. */
  get isAfterFight(): boolean {
    return this.hasTurn && (this.isTelling || this.isLessonOn);
  }

  private get isFieldKept(): boolean {
    return this.isBossOn && !this.hasTurn;
  }

  private get isWatched(): boolean {
    return CampaignMenuState.isShown && !UIMgr.Ins.getTopView(UILayerType.View);
  }

  /** Nothing else is about to come. */
  private get isAtHome(): boolean {
    return this.isWatched && UIMgr.Ins.loadingCount === 0;
  }

  /** The last in order that may be told now, if anything may: not while the guide's light waits for a finger. */
  private get last(): HomeNewsOrder | undefined {
    if (!this.isAtHome || this.isPassing || UIMgr.Ins.getTopView(UILayerType.Guide)) return undefined;
    if (this.isFieldKept) return HomeNewsOrder.StagePassed;
    if (this.restUntil) return HomeNewsOrder.NewHero;
    const isTaught = this.isLessonOn || UIMgr.Ins.getTopView(UILayerType.Story) !== null;
    return isTaught ? HomeNewsOrder.NewFeature : HomeNewsOrder.Offer;
  }

  private look(): void {
    this.soon(this.tellNext);
  }

  private tellNext(): void {
    if (this.waiting.length > 0 && !this.restUntil && this.hesitation > 0) this.rest(this.hesitation);
    const { last } = this;
    if (last === undefined) return;
    this.isTelling = this.waiting
      .filter(({ order, isHeldBack }) => order <= last && !isHeldBack)
      .some((news) => {
        this.waiting = this.waiting.filter((other) => other !== news);
        return news.tell();
      });
  }

  private comeBy(): void {
    this.isPassing = true;
    this.stopTimer(this.passingEnd);
    this.passingEnd = this.later(BREATH, () => {
      this.isPassing = false;
      this.tellNext();
    });
  }

  private noteWindow(): void {
    const hadWindow = this.hasWindow;
    this.hasWindow = UIMgr.Ins.getTopView(UILayerType.View) !== null;
    if (hadWindow && !this.hasWindow) this.rest(REST);
  }

  private rest(seconds: number): void {
    this.restUntil = clock.now() + seconds * 1000;
    this.stopTimer(this.restEnd);
    this.restEnd = this.later(seconds, this.endRest);
  }

  private endRest(): void {
    this.restUntil = 0;
    this.tellNext();
  }

  /** Seconds for which the player may still be in the middle of something. */
  private get hesitation(): number {
    return HESITATION - (clock.now() - pointer.lastDown) / 1000;
  }

  private endLesson(): void {
    this.isLessonOn = false;
    for (const news of this.waiting) news.isHeldBack = false;
    this.tellNext();
  }

  private endTurn(): void {
    if (this.isTelling || this.isLessonOn) this.turnEnd = this.later(BREATH, this.endTurn);
    else this.hasTurn = false;
  }
}
