import type { TabEntry } from '#component/tab/TabEntry';
import { ActivityImgLO } from '#config/tables/activity';
import type { AudioConfig } from '#define/AudioConfig';
import type { Concrete } from '#engine/base/ClassUtils';
import { Dictionary } from '#extension/collection/Dictionary';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { DataOf } from '#rules/activities/types';
import type { ResourceEntry } from '../../common/resource/ResourseBarComponent';

/** What an activity decides for itself when its data come. All of it may be missing. */
export interface ActivityHooks<C = Code> {
  /**
   * Gives the data to keep. There are no old ones on entering the game and when a day begins: the moment to listen to
   * something, until `onPassDay`.
   */
  onDataUpdate?(code: C, old: DataOf<C> | undefined, data: DataOf<C>): DataOf<C>;
  afterDataUpdate?(code: C, data: DataOf<C>): void;
  /** The day is over, or the run, or the game is left. */
  onPassDay?(code: C): void;
  /** Whether something waits there for the player: lights the red dot of the activity. */
  noticeFunc?(code: C): boolean;
  /** Epoch seconds, where the run's end is not the one that counts. */
  getEndDt?(code: C): number;
  /** Whether its time is now. Without an answer it is while its run goes on. What is locked or unknown isn't asked. */
  isOpen?(code: C): boolean | undefined;
}

/** Activities that share an entry of the window: it shows a tab for each. */
export interface ActivityTabs {
  readonly nameArr: readonly string[];
  readonly codeIndex: readonly number[];
  readonly icon?: readonly string[];
  readonly fontFixedColor?: readonly string[];
  readonly notice?: readonly number[];
  readonly noticePos?: TabEntry['noticeParams'];
  readonly spineInfo?: TabEntry['spineInfo'];
}

/** An activity on the client. */
export interface ActConfig<C = Code> {
  /** The name of its view's class, which loads when it is first needed. */
  readonly view: string;
  readonly moduleInfo?: ActivityHooks<C>;
  /** What its data are without a deed, where its words mean something else than in `NOTHING_DONE`. */
  readonly nothingDone?: Partial<DataOf<C>>;
  /** Data without a field say that the player has no part in it. Elsewhere he has just done nothing yet. */
  readonly needsData?: boolean;
  readonly tabs?: ActivityTabs;
  /** What is heard when the player has claimed something there. */
  readonly claimSound?: AudioConfig;
  /** What the bar of the window shows instead of money, once its page has asked for that by `CHANGECOST`. */
  costs?(): readonly ResourceEntry[];
  /** For dots of its own below that of the activity. */
  setNoticeTree?(code: C): void;
}

/** Knows each activity by its code, so that nobody else has to. */
export class ActivityConfig {
  static readonly Ins = new ActivityConfig();

  private readonly configs = new Dictionary<number, ActConfig>();

  static registerConfig<C extends Code>(code: C, type: Concrete<ActConfig<C>>): void {
    // Its hooks are only ever called with its own code and data.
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
 * Marks the client's side of an activity, in a file `ActConfig….ts` of its folder. It comes with the state of all features,
 * so it imports no view.
 */
export const RegisterActConfig =
  <C extends Code>(code: C) =>
  (type: Concrete<ActConfig<C>>): void =>
    ActivityConfig.registerConfig(code, type);
