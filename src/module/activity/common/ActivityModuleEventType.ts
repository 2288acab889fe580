import type { Events } from '#extension/event/withEvents';
import type { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import type { ActivityData } from '#rules/activities/types';

export enum ActivityModuleEventType {
  /** The server has changed the description of an activity. */
  INFO_UPDATE,
  /** Activities have begun or ended. */
  INFOS_UPDATE,
  DATA_UPDATE,
  /** The answer to an operation has arrived. */
  ON_OPE_CB,
  SHOW_TRIGGER_GIFT,
  /** A page requests another background colour for the window that contains it. */
  CHANGE_ENTR_BG_COLOR,
  /** A page requests that the window that contains it updates its list of activities. */
  UPDATE_ENTR_VIEW,
  /** A page requests that taps on the window that contains it are blocked, or allowed again. */
  BLOCkVIEW,
  /** A page requests that taps on the window's list of activities are blocked, or allowed again. */
  BLOCkVIEW_LIST,
  /** A page requests that the window that contains it shows the activity's currencies. */
  CHANGECOST,
  /** The answer to a claim has arrived. */
  ON_REWARD_CB,
  /** The host platform has reported what the player has done in its community. */
  CLUB_TOTALS_UPDATE,
}

/** A request to an activity. */
export interface ActivityRequest {
  readonly code: number;
  /** Arguments for the activity, as JSON. */
  readonly jsonArgs?: string;
}

export interface ActivityAnswer {
  readonly clientReward?: SClientReward_GameDef_S2C;
  readonly clientCost?: SClientCost_GameDef_S2C;
  /** Additional information from the activity, as JSON. */
  readonly info?: string;
}

type AnswerArgs = [cache: readonly [ActivityRequest], answer: ActivityAnswer];

export type ActivityEvents = Events<
  ActivityModuleEventType,
  {
    [ActivityModuleEventType.DATA_UPDATE]: [code: number, old?: ActivityData];
    [ActivityModuleEventType.ON_OPE_CB]: AnswerArgs;
    [ActivityModuleEventType.ON_REWARD_CB]: AnswerArgs;
    [ActivityModuleEventType.CHANGE_ENTR_BG_COLOR]: [color: ActEntranceBgColor];
    [ActivityModuleEventType.BLOCkVIEW]: [isBlocked?: boolean];
    [ActivityModuleEventType.BLOCkVIEW_LIST]: [isBlocked?: boolean];
    [ActivityModuleEventType.CHANGECOST]: [code: number];
  }
>;

export enum ActEntranceBgColor {
  DeepBrown,
  LightBrown,
  Purple,
}
