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
import { GuideEvaluator, type GuideTarget } from './GuideEvaluator';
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
 * Milliseconds for which a target must be touchable before the guide lights it. Without this delay, the guide would
 * light targets that are only touchable for a moment between two pop-ups.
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

  readonly evaluator = new GuideEvaluator();
  private readonly doneSteps = new Set<number>();
  /**
   * Steps that the guide shows later, because they were interrupted or because the player has opened their page without
   * the guide.
   */
  private readonly postponedSteps = new Set<GuideStepLO>();
  private currentStep: GuideStepLO | undefined;
  private shownTarget: GuideTarget | undefined;
  /** Time since which the target can be touched, in milliseconds. */
  private touchableSince = 0;
  /** Time since which the target is missing, in milliseconds. */
  private targetMissingSince = 0;
  /** Whether the current step began after a pause instead of directly after another step. */
  private startsAfterPause = false;
  private wasTargetShown = false;
  /** Whether the player has left the place where the current step begins. */
  private hasLeftStartPage = false;
  /** Time at which the last step ended, in milliseconds. */
  lastStepEndedAt = Number.NEGATIVE_INFINITY;
  /** Whether the player is already on a page to which the checked step leads. */
  isOnTargetPage = false;
  /** Time at which the player last closed each page, in milliseconds. */
  private readonly pageClosedAt = new Map<string, number>();

  /** Whether the player or the host has switched the guide off. */
  get isSkip(): boolean {
    return LoginMgr.Ins.isGuideDisabled;
  }

  set isSkip(isClosed: boolean) {
    LoginMgr.Ins.isGuideDisabled = isClosed;
  }

  override onEnterGame(): void {
    guideConditionsRegiste(this);
    this.runEvery(CHECK_INTERVAL, this.tiggerCheck);
    this.listen(UIMgr.Ins, UIEventType.Open, (_, [page]) => this.postponeStepsTo(page));
    this.listen(UIMgr.Ins, UIEventType.Close, (_, [page]) => void this.pageClosedAt.set(page, clock.now()));
  }

  override onExitGame(): void {
    this.pageClosedAt.clear();
    this.endStep();
    this.doneSteps.clear();
    this.postponedSteps.clear();
    this.showTarget(undefined);
  }

  /**
   * Adds the finished steps that the server has stored. If the client knows more finished steps, for example after a
   * lost connection, sends all of them again.
   */
  updateGuideInfo(info: GuideInfo_LoginGame_S2C | undefined): void {
    const savedSteps = info?.doneSteps ?? [];
    for (const id of savedSteps) this.doneSteps.add(id);
    if (this.doneSteps.size > savedSteps.length) this.saveDoneSteps();
  }

  /**
   * Ends the current step or begins the next one if the conditions allow it. Screens call this when they have drawn
   * something that a step may wait for.
   */
  tiggerCheck(): void {
    const { evaluator, currentStep } = this;
    if (this.isSkip) this.endStep();
    else if (currentStep && evaluator.areConditionsMet(currentStep.operation, 'any'))
      this.finishSteps([currentStep.id]);
    else if (currentStep && !evaluator.areConditionsMet(currentStep.condition, 'all')) this.endStep();
    this.finishPostponedSteps();
    if (!this.isSkip && !this.currentStep) this.startNextStep();
    this.updateTarget();
  }

  /** Whether a step is running. */
  get isStepRunning(): boolean {
    return this.currentStep !== undefined;
  }

  /** Whether the player has had time to play since the last step. */
  get isPauseOver(): boolean {
    return clock.now() - this.lastStepEndedAt > PAUSE_AFTER_STEP;
  }

  /** Whether the current step has this lock. */
  isLocked(lock: GuideLockTypes): boolean {
    return this.currentStep?.lockID === lock;
  }

  /** Marks the current step and all others of its flow as done. */
  skip(): void {
    const { currentStep } = this;
    const flow = GuideFlowLO.store.find(
      ({ steps }) => currentStep !== undefined && isStepInRange(steps, currentStep.id),
    );
    if (flow) this.finishSteps(stepsOf(flow).map(({ id }) => id));
  }

  /** Postpones the steps that lead to a page which the player has opened without the guide. */
  private postponeStepsTo(page: string): void {
    for (const step of GuideStepLO.store.getValues()) {
      if (this.doneSteps.has(step.id) || !this.evaluator.targetPagesOf(step).includes(page)) continue;
      if (this.evaluator.isUseful(step)) this.postponedSteps.add(step);
    }
  }

  private finishPostponedSteps(): void {
    const finishedSteps = [...this.postponedSteps].filter(({ operation }) =>
      this.evaluator.areConditionsMet(operation, 'any'),
    );
    if (finishedSteps.length > 0) this.markStepsDone(finishedSteps.map(({ id }) => id));
  }

  private startNextStep(): void {
    for (const flow of GuideFlowLO.store.getValues()) {
      const next = stepsOf(flow).find(({ id }) => !this.doneSteps.has(id));
      if (!next || !this.canBeginStep(next)) continue;
      // If the player has already done what the step teaches, finishes the step without showing it. The next check
      // finds the following step.
      if (this.evaluator.areConditionsMet(next.operation, 'any')) this.finishSteps([next.id]);
      else this.beginStep(next);
      return;
    }
  }

  /** Whether a step can begin. False, for example, if the player has just closed the step's page. */
  private canBeginStep(step: GuideStepLO): boolean {
    const { evaluator } = this;
    const pages = evaluator.isInterruptible(step) ? evaluator.targetPagesOf(step) : [];
    this.isOnTargetPage = isAnyPageShown(pages);
    const wasClosedRecently = pages.some(
      (page) => clock.now() < (this.pageClosedAt.get(page) ?? Number.NEGATIVE_INFINITY) + PAUSE_AFTER_CLOSED_PAGE,
    );
    return !wasClosedRecently && evaluator.areConditionsMet(step.condition, 'all');
  }

  private beginStep(step: GuideStepLO): void {
    this.currentStep = step;
    this.startsAfterPause = !HomeNotifications.Ins.isLessonRunning;
    this.wasTargetShown = false;
    this.hasLeftStartPage = this.isOnTargetPage;
    HomeNotifications.Ins.setLessonRunning(true);
    this.targetMissingSince = clock.now();
    StoryMgr.Ins.play(step.storyID);
    this.dispatchEvent(GuideModuleEventType.StepStart, step.id);
  }

  private updateTarget(): void {
    const target = this.currentStep && !this.isViewOpening() ? this.evaluator.findTarget(this.currentStep) : 'covered';
    const now = clock.now();
    if (target !== 'away') this.targetMissingSince = now;
    else if (now - this.targetMissingSince > TARGET_TIMEOUT) this.finishSteps([this.currentStep!.id]);
    if (typeof target === 'string') {
      this.touchableSince = now;
      this.hasLeftStartPage ||= this.wasTargetShown && UIMgr.Ins.getTopView(UILayerType.View) !== null;
      this.showTarget(undefined);
    } else if (now - this.touchableSince > MIN_TOUCHABLE_TIME) this.leadToTarget(target);
  }

  private leadToTarget(target: GuideTarget): void {
    const mayShow = this.mayShowStep(this.currentStep!, target);
    this.hasLeftStartPage ||= !target.isFirst;
    if (!mayShow) this.endStep();
    else if (this.wasTargetShown || !this.startsAfterPause || clock.now() - pointer.lastDownTime > TAP_PAUSE)
      this.showTarget(target);
  }

  /**
   * Whether a step can stay on the screen. A step that isn't urgent ends if the player turns to something else, or if
   * the step would cover a boss fight.
   */
  private mayShowStep(step: GuideStepLO, { isFirst }: GuideTarget): boolean {
    if (!this.evaluator.isInterruptible(step)) return true;
    if (isFirst) return !this.hasLeftStartPage && HomeNotifications.Ins.canInterrupt;
    return this.wasTargetShown || isAnyPageShown(this.evaluator.targetPagesOf(step));
  }

  /** Whether a view other than the guide's is loading or plays its opening animation. */
  private isViewOpening(): boolean {
    const ownViews = this.shownTarget && !UIMgr.Ins.isOpen(GuideView) ? 1 : 0;
    return UIMgr.Ins.loadingCount > ownViews || UIMgr.Ins.getTopView(UILayerType.View)?.isPlayAnimation === true;
  }

  private showTarget(target: GuideTarget | undefined): void {
    if (target?.area.node === this.shownTarget?.area.node && target?.stepId === this.shownTarget?.stepId) return;
    this.shownTarget = target;
    this.wasTargetShown ||= target !== undefined;
    if (target) UIMgr.Ins.open(GuideView, UILayerType.Guide, target);
    else UIMgr.Ins.close(GuideView);
  }

  private finishSteps(steps: readonly number[]): void {
    this.markStepsDone(steps);
    this.endStep();
  }

  private markStepsDone(steps: readonly number[]): void {
    for (const id of steps) this.doneSteps.add(id);
    for (const step of this.postponedSteps) if (this.doneSteps.has(step.id)) this.postponedSteps.delete(step);
    this.saveDoneSteps();
  }

  private endStep(): void {
    const { currentStep } = this;
    if (!currentStep) return;
    this.currentStep = undefined;
    if (!this.doneSteps.has(currentStep.id)) this.postponedSteps.add(currentStep);
    HomeNotifications.Ins.setLessonRunning(false);
    this.lastStepEndedAt = clock.now();
    this.dispatchEvent(GuideModuleEventType.StepEnd, currentStep.id);
  }

  private saveDoneSteps(): void {
    LoginGameProxy.Ins.SaveGuideRequest({ doneSteps: [...this.doneSteps] });
  }
}

const isAnyPageShown = (pages: readonly string[]): boolean => pages.some((page) => UIMgr.Ins.isOpenAndShowed(page));
const isStepInRange = ({ min, max }: GuideFlowLO['steps'], id: number): boolean => id >= min && id <= max;
const stepsOf = ({ steps }: GuideFlowLO): GuideStepLO[] =>
  GuideStepLO.store.getValues().filter(({ id }) => isStepInRange(steps, id));

onGameData(GameDataOrder.Guide, ({ guideInfo }) => GuideModule.Ins.updateGuideInfo(guideInfo));
