import { Int, jsonText } from '../schema/Column';
import { Range, Vector } from '../schema/pairs';
import { table } from '../schema/table';

/** Names of the yes-or-no conditions that guide steps can check. */
export type GuidePredicate =
  | 'reached'
  | 'shown'
  | 'windowOpen'
  | 'cameHome'
  | 'summonerCanRise'
  | 'heroCanRise'
  | 'heroWaits'
  | 'heirWaits'
  | 'teamStands'
  | 'ownsHero'
  | 'tapsStopped'
  | 'lost'
  | 'potWaits'
  | 'potOutweighsPurse'
  | 'giftWaits'
  | 'torchWaits'
  | 'torchBurns'
  | 'freeFoodWaits'
  | 'equipWaits'
  | 'equipRaised'
  | 'gearWaits'
  | 'gearWorn'
  | 'freeDrawWaits'
  | 'freeGrabWaits'
  | 'taskWaits'
  | 'friendWaits'
  | 'petWaits'
  | 'guildless'
  | 'signInWaits'
  | 'arenaWaits'
  | 'costumeNear'
  | 'modeWaits'
  | 'fights'
  | 'crystalPlays'
  | 'crystalWaits'
  | 'crystalOpened';

/**
 * Names of the numbers that guide steps can compare with a minimum. The minimum is the last argument of the condition.
 */
export type GuideValue = 'summonerLevel' | 'championFloor';

/** Names of the functions that find the node a guide step points at. */
export type GuideFinder =
  | 'node'
  | 'tab'
  | 'menu'
  | 'foe'
  | 'torch'
  | 'leader'
  | 'hero'
  | 'summonerButton'
  | 'heroButton'
  | 'freeHero'
  | 'leaver'
  | 'heir'
  | 'teamDone'
  | 'gift'
  | 'crystal'
  | 'mode';

/** Name of a condition, value or finder, followed by its arguments. All arguments are texts. */
export type GuideCall<Name extends string> = readonly [name: Name, ...args: string[]];

/** A condition of a guide step. "!" before the name negates it. */
export type GuideCondition = GuideCall<GuidePredicate | `!${GuidePredicate}` | GuideValue>;

/**
 * Label above the highlighted spot, and the speech of the character who guides the player. The speech has at most two
 * lines.
 */
export type GuideTexts = readonly [call: string, speech?: string];

/** One action that the guide asks the player to do. */
export class GuideStepLO extends table(
  { key: 'id' },
  {
    id: Int,
    /** The step starts when all of these conditions are met. */
    condition: jsonText<readonly GuideCondition[]>(),
    /** Nodes to tap on the way to the goal. The guide highlights the last one that can be touched. */
    target: jsonText<readonly GuideCall<GuideFinder>[]>(),
    /** Radius of a touch area around the target. Without it, the area has the size of the target. */
    toucharea: jsonText<GuideCall<'round'>>(),
    /** The step is complete when any of these conditions is met. */
    operation: jsonText<readonly GuideCondition[]>(),
    lockID: Int,
    /** A value of `GuideOperationType`. */
    guideType: Int,
    storyID: Int,
    offset: Vector,
    /** Texts for each target. */
    tips: jsonText<readonly GuideTexts[]>(),
  },
) {}

/** Steps of the guide that belong together. If the player skips one of them, all are skipped. */
export class GuideFlowLO extends table(
  { key: 'id' },
  {
    id: Int,
    /** Ids of the first and last step. */
    steps: Range,
  },
) {}
