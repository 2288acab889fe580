import type {
  GuideCall,
  GuideCondition,
  GuideFinder,
  GuidePredicate,
  GuideStepLO,
  GuideValue,
  GuideWords,
} from '#config/tables/guide';
import { UIMgr } from '#core/manager/UIMgr';
import type { Node } from '#engine/scene/Node';
import { Json, type JsonText } from '#extension/collection/Json';
import { UILayerType } from '#extension/view/layers';
import { GuideTouchArea } from './GuideTouchArea';

type Answers<Name extends string, Answer> = Readonly<Record<Name, (...args: string[]) => Answer>>;
export type GuidePredicates = Answers<GuidePredicate, boolean>;
export type GuideValues = Answers<GuideValue, number>;
export type GuideFinders = Answers<GuideFinder, Node | null | undefined>;

/** What the player is shown of a step: where to touch, and what is said about it. */
export interface GuideSign {
  readonly stepId: number;
  /** The step begins here, and doesn't go on from here. */
  readonly isFirst: boolean;
  readonly area: GuideTouchArea;
  readonly words: GuideWords;
  readonly guideType: GuideStepLO['guideType'];
}

/** Ways begin or fork there: whoever has come so far may want something else. */
const FORKS = ['HangUpView', 'MainView', 'HeroQuickTrainView'];

/** Answers what the rows of steps ask for by name. */
export class GuideTerms {
  predicates: Partial<GuidePredicates> = {};
  values: Partial<GuideValues> = {};
  finders: Partial<GuideFinders> = {};

  isSo(conditions: JsonText<readonly GuideCondition[]>, how: 'all' | 'any'): boolean {
    const list = Json.parseOnce(conditions) ?? [];
    return how === 'all' ? list.every((each) => this.holds(each)) : list.some((each) => this.holds(each));
  }

  /** Whether a step gives way to a player who turns to something else. */
  isPatient({ condition }: GuideStepLO): boolean {
    return (Json.parseOnce(condition) ?? []).some(([term]) => term === 'cameHome' || term === 'lost');
  }

  /** Whether a step for somebody at home would have a use now, wherever he is. */
  isOfUse({ condition }: GuideStepLO): boolean {
    const list = Json.parseOnce(condition) ?? [];
    const others = list.filter(([term]) => term !== 'cameHome');
    return others.length < list.length && others.every((each) => this.holds(each));
  }

  /** The pages to which a step leads. */
  pagesOf({ target, operation }: GuideStepLO): string[] {
    const ways = (Json.parseOnce(target) ?? []).filter(([finder]) => finder === 'node' || finder === 'tab');
    const ends = (Json.parseOnce(operation) ?? []).filter(([term]) => term === 'shown');
    return [...ways, ...ends].map(([, page]) => page).filter((page) => !FORKS.includes(page));
  }

  /** The last target on the way that can be touched: "covered" while something lies over all of them, "away" without any. */
  findSign({ id, target, tips, toucharea, offset, guideType }: GuideStepLO): GuideSign | 'covered' | 'away' {
    const way: readonly GuideCall<GuideFinder>[] = Json.parseOnce(target) ?? [];
    const words = Json.parseOnce(tips) ?? [];
    let isCovered = false;
    for (let i = way.length - 1; i >= 0; i--) {
      const [name, ...args] = way[i];
      const node = this.finders[name]?.(...args);
      if (!node?.activeInHierarchy) continue;
      const area = new GuideTouchArea(node, offset, Json.parseOnce(toucharea));
      if (isOpen(area)) return { stepId: id, isFirst: i === 0, area, words: words[i] ?? [''], guideType };
      isCovered = true;
    }
    return isCovered ? 'covered' : 'away';
  }

  private holds([term, ...args]: GuideCondition): boolean {
    const isDenied = term.startsWith('!');
    const name = isDenied ? term.slice(1) : term;
    const predicate = this.predicates[name as GuidePredicate];
    if (predicate) return predicate(...args) !== isDenied;
    return (this.values[name as GuideValue]?.(...args) ?? 0) >= Number(args.at(-1));
  }
}

/** The guide's own darkness doesn't count. */
function isOpen(area: GuideTouchArea): boolean {
  const layer = UIMgr.Ins.getLayer(UILayerType.Guide);
  layer.touchable = false;
  const { isOpen } = area;
  layer.touchable = true;
  return isOpen;
}
