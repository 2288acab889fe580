import { GuideFlowLO, GuideStepLO } from '#config/tables/guide';
import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import { GameDataOrder, onGameData } from '#core/game/gameData';
import { LoginMgr } from '#core/login/LoginMgr';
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
import type { GuideInfo_LoginGame_S2C } from '#proxy/LoginGameProto';
import { HomeNotifications, TAP_PAUSE } from '../common/HomeNotifications';
import { StoryMgr } from '../story/StoryMgr';
import { guideConditionsRegiste } from './GuideConditions';
import { GuideEvaluator, type GuideSign } from './GuideEvaluator';
import type { GuideLockTypes } from './GuideLockTypes';
import { GuideView } from './GuideView';

export enum GuideModuleEventType {
  StepStart = 0,
  StepEnd = 1,
}

type GuideEvents = Events<GuideModuleEventType, Record<GuideModuleEventType, [stepId: number]>>;

/** Seconds between two checks of the steps. */
const CHECK_INTERVAL = 0.1;
/**
 * Milliseconds for which a target must be touchable before it is lit. Between two pop-ups it is touchable for a moment.
 */
const MIN_TOUCHABLE_TIME = 300;
/** Milliseconds without a target after which a step ends by itself. */
const TARGET_TIMEOUT = 8000;
/** Milliseconds after a step in which the player can play undisturbed, even if more steps are due. */
const PAUSE_AFTER_STEP = 30_000;
/** Milliseconds for which the guide doesn't lead back to a page that the player has just closed. */
const PAUSE_AFTER_CLOSED_PAGE = 60_000;

/** Leads a beginner through the game, one step at a time. A step only shows while its target can be touched. */
@MVCRegister
@RefClass
export class GuideModule extends BaseModule<GuideEvents> {
  static get Ins(): GuideModule {
    return singleton(GuideModule);
  }

  readonly terms = new GuideEvaluator();
  private readonly done = new Set<number>();
  /**
   * Steps that were interrupted, or whose page the player has opened without the guide. They count as done once the
   * player has done what they teach.
   */
  private readonly postponedSteps = new Set<GuideStepLO>();
  private step: GuideStepLO | undefined;
  private sign: GuideSign | undefined;
  /** Time in milliseconds since which the target can be touched, and since which there is no target. */
  private freeSince = 0;
  private awaySince = 0;
  /** Whether the current step began after a pause instead of directly after another step. */
  private isSurprise = false;
  private wasShown = false;
  /** Whether the player has left the place where the current step begins. */
  private hasGone = false;
  /** Time at which the last step ended, in milliseconds. */
  endedAt = Number.NEGATIVE_INFINITY;
  /** Whether the player is already on a page to which the checked step leads. */
  isOnTargetPage = false;
  /** Time at which the player last closed each page, in milliseconds. */
  private readonly left = new Map<string, number>();

  /** Whether the player or the host has switched the guide off. */
  get isSkip(): boolean {
    return LoginMgr.Ins.isGuideClosed;
  }

  set isSkip(isClosed: boolean) {
    LoginMgr.Ins.isGuideClosed = isClosed;
  }

  override onEnterGame(): void {
    guideConditionsRegiste(this);
    this.every(CHECK_INTERVAL, this.tiggerCheck);
    this.listen(UIMgr.Ins, UIEventType.Open, (_, [page]) => this.noteVisit(page));
    this.listen(UIMgr.Ins, UIEventType.Close, (_, [page]) => void this.left.set(page, clock.now()));
  }

  override onExitGame(): void {
    this.left.clear();
    this.endStep();
    this.done.clear();
    this.postponedSteps.clear();
    this.show(undefined);
  }

  /**
   * Adds the finished steps that the server knows. Saves them again if some are missing there, which happens after a
   * lost connection.
   */
  updateGuideInfo(info: GuideInfo_LoginGame_S2C | undefined): void {
    const savedSteps = info?.doneSteps ?? [];
    for (const id of savedSteps) this.done.add(id);
    if (this.done.size > savedSteps.length) this.save();
  }

  /**
   * Ends the current step or begins the next one if the conditions allow it. Screens call this when they have drawn
   * something that a step may wait for.
   */
  tiggerCheck(): void {
    const { terms, step } = this;
    if (this.isSkip) this.endStep();
    else if (step && terms.areConditionsMet(step.operation, 'any')) this.finish([step.id]);
    else if (step && !terms.areConditionsMet(step.condition, 'all')) this.endStep();
    this.finishPostponedSteps();
    if (!this.isSkip && !this.step) this.startNext();
    this.point();
  }

  /** Whether a step is running. */
  get isLeading(): boolean {
    return this.step !== undefined;
  }

  /** Whether the player has had time to play since the last step. */
  get hasRested(): boolean {
    return clock.now() - this.endedAt > PAUSE_AFTER_STEP;
  }

  /** Whether the current step has this lock. */
  isLocked(lock: GuideLockTypes): boolean {
    return this.step?.lockID === lock;
  }

  /** Marks the current step and all others of its flow as done. */
  skip(): void {
    const { step } = this;
    const flow = GuideFlowLO.store.find(({ steps }) => step !== undefined && isStepInRange(steps, step.id));
    if (flow) this.finish(stepsOf(flow).map(({ id }) => id));
  }

  /** Postpones the steps that lead to a page which the player has opened without the guide. */
  private noteVisit(page: string): void {
    for (const step of GuideStepLO.store.getValues()) {
      if (this.done.has(step.id) || !this.terms.pagesOf(step).includes(page)) continue;
      if (this.terms.isOfUse(step)) this.postponedSteps.add(step);
    }
  }

  private finishPostponedSteps(): void {
    const finishedSteps = [...this.postponedSteps].filter(({ operation }) =>
      this.terms.areConditionsMet(operation, 'any'),
    );
    if (finishedSteps.length > 0) this.markStepsDone(finishedSteps.map(({ id }) => id));
  }

  private startNext(): void {
    for (const flow of GuideFlowLO.store.getValues()) {
      const next = stepsOf(flow).find(({ id }) => !this.done.has(id));
      if (!next || !this.canBeginStep(next)) continue;
      // The player was faster than the guide. The next check finds the following step.
      if (this.terms.areConditionsMet(next.operation, 'any')) this.finish([next.id]);
      else this.begin(next);
      return;
    }
  }

  /** Whether a step can begin. Not if the player has just closed its page. */
  private canBeginStep(step: GuideStepLO): boolean {
    const { terms } = this;
    const pages = terms.isInterruptible(step) ? terms.pagesOf(step) : [];
    this.isOnTargetPage = isAnyPageShown(pages);
    const wasClosedRecently = pages.some(
      (page) => clock.now() < (this.left.get(page) ?? Number.NEGATIVE_INFINITY) + PAUSE_AFTER_CLOSED_PAGE,
    );
    return !wasClosedRecently && terms.areConditionsMet(step.condition, 'all');
  }

  private begin(step: GuideStepLO): void {
    this.step = step;
    this.isSurprise = !HomeNotifications.Ins.isTeaching;
    this.wasShown = false;
    this.hasGone = this.isOnTargetPage;
    HomeNotifications.Ins.setLessonRunning(true);
    this.awaySince = clock.now();
    StoryMgr.Ins.play(step.storyID);
    this.dispatchEvent(GuideModuleEventType.StepStart, step.id);
  }

  private point(): void {
    const target = this.step && !this.isSomethingComing() ? this.terms.findSign(this.step) : 'covered';
    const now = clock.now();
    if (target !== 'away') this.awaySince = now;
    else if (now - this.awaySince > TARGET_TIMEOUT) this.finish([this.step!.id]);
    if (typeof target === 'string') {
      this.freeSince = now;
      this.hasGone ||= this.wasShown && UIMgr.Ins.getTopView(UILayerType.View) !== null;
      this.show(undefined);
    } else if (now - this.freeSince > MIN_TOUCHABLE_TIME) this.lead(target);
  }

  private lead(target: GuideSign): void {
    const mayShow = this.mayShowStep(this.step!, target);
    this.hasGone ||= !target.isFirst;
    if (!mayShow) this.endStep();
    else if (this.wasShown || !this.isSurprise || clock.now() - pointer.lastDown > TAP_PAUSE) this.show(target);
  }

  /**
   * Whether a step may still be shown. A step that can wait ends if the player turns to something else, or if a boss
   * fight should be seen.
   */
  private mayShowStep(step: GuideStepLO, { isFirst }: GuideSign): boolean {
    if (!this.terms.isInterruptible(step)) return true;
    if (isFirst) return !this.hasGone && HomeNotifications.Ins.isFree;
    return this.wasShown || isAnyPageShown(this.terms.pagesOf(step));
  }

  /** Whether a view other than the guide's is loading or plays its opening animation. */
  private isSomethingComing(): boolean {
    const ownViews = this.sign && !UIMgr.Ins.isOpen(GuideView) ? 1 : 0;
    return UIMgr.Ins.loadingCount > ownViews || UIMgr.Ins.getTopView(UILayerType.View)?.isPlayAnimation === true;
  }

  private show(target: GuideSign | undefined): void {
    if (target?.area.node === this.sign?.area.node && target?.stepId === this.sign?.stepId) return;
    this.sign = target;
    this.wasShown ||= target !== undefined;
    if (target) UIMgr.Ins.open(GuideView, UILayerType.Guide, target);
    else UIMgr.Ins.close(GuideView);
  }

  private finish(steps: readonly number[]): void {
    this.markStepsDone(steps);
    this.endStep();
  }

  private markStepsDone(steps: readonly number[]): void {
    for (const id of steps) this.done.add(id);
    for (const step of this.postponedSteps) if (this.done.has(step.id)) this.postponedSteps.delete(step);
    this.save();
  }

  private endStep(): void {
    const { step } = this;
    if (!step) return;
    this.step = undefined;
    if (!this.done.has(step.id)) this.postponedSteps.add(step);
    HomeNotifications.Ins.setLessonRunning(false);
    this.endedAt = clock.now();
    this.dispatchEvent(GuideModuleEventType.StepEnd, step.id);
  }

  private save(): void {
    LoginGameProxy.Ins.SaveGuideRequest({ doneSteps: [...this.done] });
  }
}

const isAnyPageShown = (pages: readonly string[]): boolean => pages.some((page) => UIMgr.Ins.isOpenAndShowed(page));
const isStepInRange = ({ min, max }: GuideFlowLO['steps'], id: number): boolean => id >= min && id <= max;
const stepsOf = ({ steps }: GuideFlowLO): GuideStepLO[] =>
  GuideStepLO.store.getValues().filter(({ id }) => isStepInRange(steps, id));

onGameData(GameDataOrder.Guide, ({ guideInfo }) => GuideModule.Ins.updateGuideInfo(guideInfo));
