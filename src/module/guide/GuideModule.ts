import { GuideFlowLO, GuideStepLO } from '#config/tables/guide';
import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import { GameDataOrder, takeGameData } from '#core/game/gameData';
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
import { HESITATION, HomeNews } from '../common/HomeNews';
import { StoryMgr } from '../story/StoryMgr';
import { guideConditionsRegiste } from './GuideConditions';
import type { GuideLockTypes } from './GuideLockTypes';
import { type GuideSign, GuideTerms } from './GuideTerms';
import { GuideView } from './GuideView';

export enum GuideModuleEventType {
  StepStart = 0,
  StepEnd = 1,
}

type GuideEvents = Events<GuideModuleEventType, Record<GuideModuleEventType, [stepId: number]>>;

/** Seconds between two looks at what the player does. */
const PACE = 0.1;
/** Milliseconds for which a target has to be free: so it is for a moment between two pop-ups. */
const CALM = 300;
/** Milliseconds without a target after which a step ends by itself. */
const PATIENCE = 8000;
/** Milliseconds that belong to the player after a lesson, however many more are due. */
const REST = 30_000;
/** Milliseconds for which nothing leads back to a page that the player has closed. */
const ENOUGH = 60_000;

/** Leads a beginner through the game: one step at a time, and only while its target can be touched. */
@MVCRegister
@RefClass
export class GuideModule extends BaseModule<GuideEvents> {
  static get Ins(): GuideModule {
    return singleton(GuideModule);
  }

  readonly terms = new GuideTerms();
  private readonly done = new Set<number>();
  /** Those that gave way to something else, or came too late. The player may do by himself what they are about. */
  private readonly putOff = new Set<GuideStepLO>();
  private step: GuideStepLO | undefined;
  private sign: GuideSign | undefined;
  /** Since when the target has been free, and since when there has been none at all. */
  private freeSince = 0;
  private awaySince = 0;
  /** The present step doesn't follow another one. */
  private isSurprise = false;
  private wasShown = false;
  /** The player has gone on from its beginning, to wherever he liked. */
  private hasGone = false;
  /** When the last step ended. */
  endedAt = Number.NEGATIVE_INFINITY;
  /** The player is where the step that is looked at would lead him. */
  isThere = false;
  /** When the player closed which page. */
  private readonly left = new Map<string, number>();

  /** The player, or the host, wants none. */
  get isSkip(): boolean {
    return LoginMgr.Ins.isGuideClosed;
  }

  set isSkip(isClosed: boolean) {
    LoginMgr.Ins.isGuideClosed = isClosed;
  }

  override onEnterGame(): void {
    guideConditionsRegiste(this);
    this.every(PACE, this.tiggerCheck);
    this.listen(UIMgr.Ins, UIEventType.Open, (_, [page]) => this.noteVisit(page));
    this.listen(UIMgr.Ins, UIEventType.Close, (_, [page]) => void this.left.set(page, clock.now()));
  }

  override onExitGame(): void {
    this.left.clear();
    this.endStep();
    this.done.clear();
    this.putOff.clear();
    this.show(undefined);
  }

  /** After a cut line the server may not know what was done meanwhile. */
  updateGuideInfo(info: GuideInfo_LoginGame_S2C | undefined): void {
    const known = info?.doneSteps ?? [];
    for (const id of known) this.done.add(id);
    if (this.done.size > known.length) this.save();
  }

  /** A screen that has just drawn what a step may wait for doesn't let it wait any longer. */
  tiggerCheck(): void {
    const { terms, step } = this;
    if (this.isSkip) this.endStep();
    else if (step && terms.isSo(step.operation, 'any')) this.finish([step.id]);
    else if (step && !terms.isSo(step.condition, 'all')) this.endStep();
    this.learnPutOff();
    if (!this.isSkip && !this.step) this.startNext();
    this.point();
  }

  /** Whether a step is under way. */
  get isLeading(): boolean {
    return this.step !== undefined;
  }

  /** Whether the player has had time to play since the last step. */
  get hasRested(): boolean {
    return clock.now() - this.endedAt > REST;
  }

  /** Whether the present step wants something to be left alone. */
  isLocked(lock: GuideLockTypes): boolean {
    return this.step?.lockID === lock;
  }

  /** The player knows the way: nothing more of what belongs to the present step. */
  skip(): void {
    const { step } = this;
    const flow = GuideFlowLO.store.find(({ steps }) => step !== undefined && isIn(steps, step.id));
    if (flow) this.finish(stepsOf(flow).map(({ id }) => id));
  }

  /** Whoever is where a lesson would lead him needs none. */
  private noteVisit(page: string): void {
    for (const step of GuideStepLO.store.getValues()) {
      if (this.done.has(step.id) || !this.terms.pagesOf(step).includes(page)) continue;
      if (this.terms.isOfUse(step)) this.putOff.add(step);
    }
  }

  private learnPutOff(): void {
    const learnt = [...this.putOff].filter(({ operation }) => this.terms.isSo(operation, 'any'));
    if (learnt.length > 0) this.learn(learnt.map(({ id }) => id));
  }

  private startNext(): void {
    for (const flow of GuideFlowLO.store.getValues()) {
      const next = stepsOf(flow).find(({ id }) => !this.done.has(id));
      if (!next || !this.isDue(next)) continue;
      // Somebody was faster than the guide: the next look finds what follows.
      if (this.terms.isSo(next.operation, 'any')) this.finish([next.id]);
      else this.begin(next);
      return;
    }
  }

  /** Whoever is on the way of a step by himself has begun it, unless he has just been there. */
  private isDue(step: GuideStepLO): boolean {
    const { terms } = this;
    const pages = terms.isPatient(step) ? terms.pagesOf(step) : [];
    this.isThere = isOnOneOf(pages);
    const hasSeenEnough = pages.some(
      (page) => clock.now() < (this.left.get(page) ?? Number.NEGATIVE_INFINITY) + ENOUGH,
    );
    return !hasSeenEnough && terms.isSo(step.condition, 'all');
  }

  private begin(step: GuideStepLO): void {
    this.step = step;
    this.isSurprise = !HomeNews.Ins.isTeaching;
    this.wasShown = false;
    this.hasGone = this.isThere;
    HomeNews.Ins.keepLesson(true);
    this.awaySince = clock.now();
    StoryMgr.Ins.play(step.storyID);
    this.dispatchEvent(GuideModuleEventType.StepStart, step.id);
  }

  private point(): void {
    const sign = this.step && !this.isSomethingComing() ? this.terms.findSign(this.step) : 'covered';
    const now = clock.now();
    if (sign !== 'away') this.awaySince = now;
    else if (now - this.awaySince > PATIENCE) this.finish([this.step!.id]);
    if (typeof sign === 'string') {
      this.freeSince = now;
      this.hasGone ||= this.wasShown && UIMgr.Ins.getTopView(UILayerType.View) !== null;
      this.show(undefined);
    } else if (now - this.freeSince > CALM) this.lead(sign);
  }

  private lead(sign: GuideSign): void {
    const isWelcome = this.isWelcome(this.step!, sign);
    this.hasGone ||= !sign.isFirst;
    if (!isWelcome) this.endStep();
    else if (this.wasShown || !this.isSurprise || clock.now() - pointer.lastDown > HESITATION) this.show(sign);
  }

  /** A patient step gives way to a player who has something else in mind, and to a boss who wants to be seen. */
  private isWelcome(step: GuideStepLO, { isFirst }: GuideSign): boolean {
    if (!this.terms.isPatient(step)) return true;
    if (isFirst) return !this.hasGone && HomeNews.Ins.isFree;
    return this.wasShown || isOnOneOf(this.terms.pagesOf(step));
  }

  /** Another view than the guide's own is about to open, or still moves in. */
  private isSomethingComing(): boolean {
    const own = this.sign && !UIMgr.Ins.isOpen(GuideView) ? 1 : 0;
    return UIMgr.Ins.loadingCount > own || UIMgr.Ins.getTopView(UILayerType.View)?.isPlayAnimation === true;
  }

  private show(sign: GuideSign | undefined): void {
    if (sign?.area.node === this.sign?.area.node && sign?.stepId === this.sign?.stepId) return;
    this.sign = sign;
    this.wasShown ||= sign !== undefined;
    if (sign) UIMgr.Ins.open(GuideView, UILayerType.Guide, sign);
    else UIMgr.Ins.close(GuideView);
  }

  private finish(steps: readonly number[]): void {
    this.learn(steps);
    this.endStep();
  }

  private learn(steps: readonly number[]): void {
    for (const id of steps) this.done.add(id);
    for (const step of this.putOff) if (this.done.has(step.id)) this.putOff.delete(step);
    this.save();
  }

  private endStep(): void {
    const { step } = this;
    if (!step) return;
    this.step = undefined;
    if (!this.done.has(step.id)) this.putOff.add(step);
    HomeNews.Ins.keepLesson(false);
    this.endedAt = clock.now();
    this.dispatchEvent(GuideModuleEventType.StepEnd, step.id);
  }

  private save(): void {
    LoginGameProxy.Ins.SaveGuideRequest({ doneSteps: [...this.done] });
  }
}

const isOnOneOf = (pages: readonly string[]): boolean => pages.some((page) => UIMgr.Ins.isOpenAndShowed(page));
const isIn = ({ min, max }: GuideFlowLO['steps'], id: number): boolean => id >= min && id <= max;
const stepsOf = ({ steps }: GuideFlowLO): GuideStepLO[] =>
  GuideStepLO.store.getValues().filter(({ id }) => isIn(steps, id));

takeGameData(GameDataOrder.Guide, ({ guideInfo }) => GuideModule.Ins.updateGuideInfo(guideInfo));
