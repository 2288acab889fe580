import type {
  GuideCall,
  GuideCondition,
  GuideFinder,
  GuidePredicate,
  GuideStepLO,
  GuideTexts,
  GuideValue,
} from '#config/tables/guide';
import { UIMgr } from '#core/manager/UIMgr';
import type { Node } from '#engine/scene/Node';
import { Json, type JsonText } from '#extension/collection/Json';
import { UILayerType } from '#extension/view/layers';
import { GuideTouchArea } from './GuideTouchArea';

type FunctionsByName<Name extends string, Answer> = Readonly<Record<Name, (...args: string[]) => Answer>>;
export type GuidePredicates = FunctionsByName<GuidePredicate, boolean>;
export type GuideValues = FunctionsByName<GuideValue, number>;
export type GuideFinders = FunctionsByName<GuideFinder, Node | null | undefined>;

/** Area that a guide step asks the player to touch, and the texts that are shown beside it. */
export interface GuideTarget {
  readonly stepId: number;
  /** Whether the area is the first target of the step. */
  readonly isFirst: boolean;
  readonly area: GuideTouchArea;
  readonly tipTexts: GuideTexts;
  readonly guideType: GuideStepLO['guideType'];
}

/**
 * Pages from which the player can go to many others. Being there doesn't mean that the player follows a certain step.
 */
const HUB_PAGES = ['HangUpView', 'MainView', 'HeroQuickTrainView'];

/** Evaluates the conditions of the guide's steps, and finds the nodes that the player should touch. */
export class GuideEvaluator {
  predicates: Partial<GuidePredicates> = {};
  values: Partial<GuideValues> = {};
  finders: Partial<GuideFinders> = {};

  areConditionsMet(conditions: JsonText<readonly GuideCondition[]>, mode: 'all' | 'any'): boolean {
    const list = Json.parseOnce(conditions) ?? [];
    return mode === 'all'
      ? list.every((each) => this.isConditionMet(each))
      : list.some((each) => this.isConditionMet(each));
  }

  /** Whether a step ends when the player turns to something else. */
  isInterruptible({ condition }: GuideStepLO): boolean {
    return (Json.parseOnce(condition) ?? []).some(([term]) => term === 'cameHome' || term === 'lost');
  }

  /** Whether a step for the home screen would be useful now, even if the player is elsewhere. */
  isUseful({ condition }: GuideStepLO): boolean {
    const list = Json.parseOnce(condition) ?? [];
    const others = list.filter(([term]) => term !== 'cameHome');
    return others.length < list.length && others.every((each) => this.isConditionMet(each));
  }

  /** Returns the names of the pages to which a step leads, except `HUB_PAGES`. */
  targetPagesOf({ target, operation }: GuideStepLO): string[] {
    const targetCalls = (Json.parseOnce(target) ?? []).filter(([finder]) => finder === 'node' || finder === 'tab');
    const shownCalls = (Json.parseOnce(operation) ?? []).filter(([term]) => term === 'shown');
    return [...targetCalls, ...shownCalls].map(([, page]) => page).filter((page) => !HUB_PAGES.includes(page));
  }

  /**
   * Returns the step's last target that can be touched, "covered" if other nodes cover all its targets, or "away" if
   * there is none.
   */
  findTarget({ id, target, tips, toucharea, offset, guideType }: GuideStepLO): GuideTarget | 'covered' | 'away' {
    const finderCalls: readonly GuideCall<GuideFinder>[] = Json.parseOnce(target) ?? [];
    const tipTexts = Json.parseOnce(tips) ?? [];
    let isCovered = false;
    for (let i = finderCalls.length - 1; i >= 0; i--) {
      const [name, ...args] = finderCalls[i];
      const node = this.finders[name]?.(...args);
      if (!node?.activeInHierarchy) continue;
      const area = new GuideTouchArea(node, offset, Json.parseOnce(toucharea));
      if (canTouchArea(area)) return { stepId: id, isFirst: i === 0, area, tipTexts: tipTexts[i] ?? [''], guideType };
      isCovered = true;
    }
    return isCovered ? 'covered' : 'away';
  }

  private isConditionMet([term, ...args]: GuideCondition): boolean {
    const isNegated = term.startsWith('!');
    const name = isNegated ? term.slice(1) : term;
    const predicate = this.predicates[name as GuidePredicate];
    if (predicate) return predicate(...args) !== isNegated;
    return (this.values[name as GuideValue]?.(...args) ?? 0) >= Number(args.at(-1));
  }
}

/** Whether a touch would reach the area if the guide's own layer weren't there. */
function canTouchArea(area: GuideTouchArea): boolean {
  const layer = UIMgr.Ins.getLayer(UILayerType.Guide);
  layer.touchable = false;
  const { isTouchable } = area;
  layer.touchable = true;
  return isTouchable;
}
