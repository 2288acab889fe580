import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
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

/** Seconds after a step of a lesson in which the next one may begin. */
const BREATH = 2;

/** What the player should see at home, and not in the middle of something else: one thing after another. */
@MVCRegister
@RefClass
export class HomeNews extends BaseModule {
  static get Ins(): HomeNews {
    return singleton(HomeNews);
  }

  private waiting: { readonly order: HomeNewsOrder; readonly tell: Tell }[] = [];
  private isFieldKept = false;
  private isLessonOn = false;
  private lessonEnd = 0;

  override onEnterGame(): void {
    // Whatever was open may be gone, or the player has come home.
    const { Close, OpenFail, OpenAnimationDone, TweenPlayDone } = UIEventType;
    for (const type of [Close, OpenFail, OpenAnimationDone, TweenPlayDone] as const) {
      this.listen(UIMgr.Ins, type, this.look);
    }
  }

  override onExitGame(): void {
    this.waiting = [];
    this.isFieldKept = false;
    this.isLessonOn = false;
  }

  /** New heroes are presented one by one; of all else the newest says enough. */
  tell(order: HomeNewsOrder, tell: Tell): void {
    if (order !== HomeNewsOrder.NewHero) this.waiting = this.waiting.filter((other) => other.order !== order);
    this.waiting.push({ order, tell });
    this.waiting.sort((a, b) => a.order - b.order);
    this.look();
  }

  /** While a fight wants to be seen, nothing but its own end is told over it. */
  keepField(isKept: boolean): void {
    this.isFieldKept = isKept;
    this.look();
  }

  get isTeaching(): boolean {
    return this.isLessonOn;
  }

  /** A lesson is heard to its end, and its steps follow one another: what only wants attention comes later. */
  keepLesson(isOn: boolean): void {
    this.stopTimer(this.lessonEnd);
    if (isOn) this.isLessonOn = true;
    else this.lessonEnd = this.later(BREATH, this.endLesson);
  }

  /** Whether the player looks at the home screen, and nothing waits to be told there. */
  get isCalm(): boolean {
    return this.isAtHome && this.waiting.length === 0 && !this.isFieldKept;
  }

  private get isAtHome(): boolean {
    return CampaignMenuState.isShown && !UIMgr.Ins.getTopView(UILayerType.View) && UIMgr.Ins.loadingCount === 0;
  }

  /** The last in order that may be told now, if anything may. */
  private get last(): HomeNewsOrder | undefined {
    if (!this.isAtHome) return undefined;
    if (this.isFieldKept) return HomeNewsOrder.StagePassed;
    const isTaught = this.isLessonOn || UIMgr.Ins.getTopView(UILayerType.Story) !== null;
    return isTaught ? HomeNewsOrder.NewFeature : HomeNewsOrder.Offer;
  }

  private look(): void {
    this.soon(this.tellNext);
  }

  private tellNext(): void {
    const { last = 0 } = this;
    while (this.waiting.length > 0 && this.waiting[0].order <= last) if (this.waiting.shift()!.tell()) return;
  }

  private endLesson(): void {
    this.isLessonOn = false;
    this.tellNext();
  }
}
