import { Int, textOf } from '../schema/Column';
import { Range, Vector } from '../schema/pairs';
import { table } from '../schema/table';

/** What steps can ask whether it is so. */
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

/** What steps can count: the last argument is how much it takes. */
export type GuideValue = 'summonerLevel' | 'championFloor';

/** What steps can point at. */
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

/** Something asked by its name; the arguments are texts. */
export type GuideCall<Name extends string> = readonly [name: Name, ...args: string[]];

/** With "!" before its name it must not be so. */
export type GuideCondition = GuideCall<GuidePredicate | `!${GuidePredicate}` | GuideValue>;

/** What stands over the light, and what the watchman says: two lines at most. */
export type GuideWords = readonly [call: string, speech?: string];

/** One thing that the guide asks the player to do. */
export class GuideStepLO extends table(
  { key: 'id' },
  {
    id: Int,
    /** When its time has come: all of this is so. */
    condition: textOf<readonly GuideCondition[]>(),
    /** The way to what has to be tapped. The player is shown the last of these that can be touched. */
    target: textOf<readonly GuideCall<GuideFinder>[]>(),
    /** Around the target; without one it is the target itself. */
    toucharea: textOf<GuideCall<'round'>>(),
    /** What the player has to do: any of this is so. */
    operation: textOf<readonly GuideCondition[]>(),
    lockID: Int,
    /** One of `GuideOperationType`. */
    guideType: Int,
    storyID: Int,
    offset: Vector,
    /** For each target. */
    tips: textOf<readonly GuideWords[]>(),
  },
) {}

/** Steps that belong together: whoever skips one has done with all. */
export class GuideFlowLO extends table(
  { key: 'id' },
  {
    id: Int,
    /** Ids of the first and the last step. */
    steps: Range,
  },
) {}
