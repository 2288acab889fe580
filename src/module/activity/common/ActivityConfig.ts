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
   * Returns the data to store. `old` is undefined for the first data after the player has entered the game or a new day
   * has begun. The hook can add listeners at this time, and must remove them in `onPassDay`.
   */
  onDataUpdate?(code: C, old: DataOf<C> | undefined, data: DataOf<C>): DataOf<C>;
  afterDataUpdate?(code: C, data: DataOf<C>): void;
  /** Called when a day ends, when the activity ends, and when the player leaves the game. */
  onPassDay?(code: C): void;
  /** Whether the activity's red dot is lit. */
  noticeFunc?(code: C): boolean;
  /** Returns the end of the activity in epoch seconds, if it differs from the end that the server sends. */
  getEndDt?(code: C): number;
  /**
   * Returns whether the activity is open now. If the result is undefined, the activity is open between the start and
   * the end that the server sends. Not called for locked or unknown activities.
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
  /**
   * Data of a player who hasn't done anything in the activity yet. Contains only the fields that differ from
   * `EMPTY_DATA`.
   */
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
  /** Registers further red dots. If one of them is lit, the activity's own red dot is lit as well. */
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
