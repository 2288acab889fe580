import type { TabEntry } from '#component/tab/TabEntry';
import { ActivityImgLO } from '#config/tables/activity';
import type { AudioConfig } from '#define/AudioConfig';
import type { ConcreteClass } from '#engine/base/ClassUtils';
import { Dictionary } from '#extension/collection/Dictionary';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { DataOf } from '#rules/activities/types';
import type { ResourceEntry } from '../../common/resource/ResourseBarComponent';

/** Optional hooks with which an activity reacts to its data and controls its times and red dot. */
export interface ActivityHooks<C = Code> {
  /**
   * Returns the data to store. `old` is undefined after the player has entered the game and after a new day has begun.
   * Listeners can be added then, and must be removed in `onPassDay`.
   */
  onDataUpdate?(code: C, old: DataOf<C> | undefined, data: DataOf<C>): DataOf<C>;
  afterDataUpdate?(code: C, data: DataOf<C>): void;
  /** Called when the day or the run ends, and when the player leaves the game. */
  onPassDay?(code: C): void;
  /** Whether the activity's red dot is lit. */
  noticeFunc?(code: C): boolean;
  /** End of the activity in epoch seconds, if it differs from the end of the run. */
  getEndDt?(code: C): number;
  /**
   * Whether the activity is open now. If undefined, it is open during its run. Not called for locked or unknown
   * activities.
   */
  isOpen?(code: C): boolean | undefined;
}

/** Tabs for activities that share one entry in the list of activities. Each tab shows one of them. */
export interface ActivityTabs {
  readonly nameArr: readonly string[];
  readonly codeIndex: readonly number[];
  readonly icon?: readonly string[];
  readonly fontFixedColor?: readonly string[];
  readonly notice?: readonly number[];
  readonly noticePos?: TabEntry['noticeParams'];
  readonly spineInfo?: TabEntry['spineInfo'];
}

/** Client-side configuration of an activity. */
export interface ActConfig<C = Code> {
  /** Class name of the activity's view, which is loaded when it is first needed. */
  readonly view: string;
  readonly moduleInfo?: ActivityHooks<C>;
  /** Default data of a player who hasn't done anything yet, where they differ from `EMPTY_DATA`. */
  readonly defaultData?: Partial<DataOf<C>>;
  /**
   * Whether empty data mean that the player can't take part. For other activities, empty data mean that the player
   * hasn't done anything yet.
   */
  readonly needsData?: boolean;
  readonly tabs?: ActivityTabs;
  /** Sound that plays when the player claims a reward of the activity. */
  readonly claimSound?: AudioConfig;
  /**
   * Currencies for the resource bar of the surrounding window. They replace the default currencies when the page sends
   * `CHANGECOST`.
   */
  costs?(): readonly ResourceEntry[];
  /** Adds further red dots below the activity's own. */
  setNoticeTree?(code: C): void;
}

/** Registry of the configurations of all activities, by activity code. */
export class ActivityConfig {
  static readonly Ins = new ActivityConfig();

  private readonly configs = new Dictionary<number, ActConfig>();

  static registerConfig<C extends Code>(code: C, type: ConcreteClass<ActConfig<C>>): void {
    // This cast is safe, because the hooks are only called with the code and data of their own activity.
    ActivityConfig.Ins.configs.add(code, new type() as unknown as ActConfig);
  }

  getConfig(code: number): ActConfig | undefined {
    return this.configs.getValue(code);
  }

  getActivityImg(code: number): ActivityImgLO | undefined {
    return ActivityImgLO.get(code);
  }
}

/**
 * Registers the client-side configuration of an activity. It belongs in a file `ActConfig….ts` in the activity's
 * folder. These files are loaded with the state of all features, so they must not import views.
 */
export const RegisterActConfig =
  <C extends Code>(code: C) =>
  (type: ConcreteClass<ActConfig<C>>): void =>
    ActivityConfig.registerConfig(code, type);
