import { scaleAmounts } from '#config/growth/costs';
import { POT_HOURS_PER_WEEK } from '#content/tables/boards';
import { type PayAmounts, payToEntities } from '#content/tables/budget';
import { ITEM_DEFINITIONS } from '#content/tables/items';
import { DAY } from '#define/Time';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { recordSale } from '#sandbox/common/sales';
import { countProgress } from '#sandbox/common/taskProgress';
import { grant, type Reward } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { RequestError } from '#sandbox/core/RequestError';
import { toOffer } from '#sandbox/features/activity/offers';
import {
  type Activity,
  getRowsForPlayer,
  type PlayerRun,
  type RequestArgs,
} from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { tokensOf } from '#sandbox/features/activity/tokens';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { withSeed } from './randomSeed';
import { SimulatedPlayer } from './SimulatedPlayer';

/** Amounts of items and currencies, by their names in the budget. */
export type Income = Partial<Record<keyof PayAmounts, number>>;

/**
 * Measures the average daily income from each activity, for a player who does every task, requests every reward and
 * never pays. The requests try every number in the activity's data as an argument, so no activity needs code of its
 * own.
 */
export const measureActivityIncome = (activities: readonly Activity[], days: number): Map<Code, Income> =>
  withSeed('all', () => {
    const newcomer = new SimulatedPlayer();
    const { player } = newcomer;
    const incomes = new Map<Code, Income>(activities.map(({ code }) => [code, {}]));
    for (let day = 1; day <= days; day++) {
      player.world.transact(() => {
        beginDay(player, day);
        for (const activity of activities) {
          const run = runOf(player, activity.code);
          if (!run) continue;
          grant(player, scaleAmounts(tokensOf(activity.code), POT_HOURS_PER_WEEK / 7));
          addDailyAverage(
            incomes.get(activity.code)!,
            claimAllRewards(player, activity, run),
            days,
            campaignState(player).sectionId,
          );
        }
      });
      newcomer.wait(DAY);
    }
    return incomes;
  });

/** Stage and level at the start, when most activities are open. */
const START_STAGE = 64;
/** Number of stages and levels that the player gains each day. */
const STAGES_PER_DAY = 3;

/** All kinds of task progress except payments. */
const TASK_TYPES = Object.values(TaskSubType).filter(
  (taskType) => typeof taskType === 'number' && taskType !== TaskSubType.RechargeMoney,
) as TaskSubType[];
/** Daily progress in each kind of task. It is more than any task needs. */
const PROGRESS_PER_DAY = 1000;

function beginDay(player: Player, day: number): void {
  advanceToStage(player, START_STAGE + STAGES_PER_DAY * day);
  raiseToLevel(player, START_STAGE + STAGES_PER_DAY * day);
  handleSignIn(player);
  for (const taskType of TASK_TYPES) countProgress(player, taskType, PROGRESS_PER_DAY);
}

/** Maximum number of times per day that the same reward is requested. */
const MAX_REQUESTS = 100;

function claimAllRewards(player: Player, activity: Activity, run: PlayerRun): Reward[] {
  const { operate, settle } = activity;
  const operationRewards = operate
    ? createArguments(player, activity, run).flatMap((args) =>
        repeatWhileRewarded(() => operate(player, run, args).clientReward),
      )
    : [];
  const isLastDay = settle && run.endDt <= player.now + DAY;
  return [
    ...claimFreeRewards(player, activity, run),
    ...operationRewards,
    ...(isLastDay ? repeatWhileRewarded(() => grant(player, settle(player, run)), 1) : []),
  ];
}

/** Claims every reward that is free or earned. */
export function claimFreeRewards(player: Player, activity: Activity, run: PlayerRun): Reward[] {
  const { code, claim, offers } = activity;
  const claimedRewards = claim
    ? createArguments(player, activity, run).flatMap((args) =>
        repeatWhileRewarded(() => grant(player, claim(player, run, args))),
      )
    : [];
  const freeOffers = (offers?.(player, run) ?? [])
    .map((entry) => toOffer(code, run.startDt, entry))
    .filter(({ goods, costs }) => !goods && !costs.length);
  return [
    ...claimedRewards,
    ...freeOffers.flatMap((offer) => repeatWhileRewarded(() => grant(player, recordSale(player, offer)))),
  ];
}

/** Repeats an action until it gives no more reward, or until the limit is reached. */
function repeatWhileRewarded(action: () => Reward | undefined, maxCount = MAX_REQUESTS): Reward[] {
  const rewards: Reward[] = [];
  while (rewards.length < maxCount) {
    const reward = ignoreRequestErrors(action);
    if (!reward || !Object.keys(reward).length) break;
    rewards.push(reward);
  }
  return rewards;
}

/**
 * Creates arguments for requests, one for each number in the activity's data. Every property of an argument returns
 * this number.
 */
const createArguments = (player: Player, activity: Activity, run: PlayerRun): RequestArgs[] =>
  [...new Set(collectNumbers([run, sentDataOf(player, activity, run)]))].map(
    (number) => new Proxy({}, { get: () => number }),
  );

const sentDataOf = (player: Player, activity: Activity, run: PlayerRun): unknown[] => [
  getRowsForPlayer(player, activity),
  activity.dataOf(player, run),
];

function collectNumbers(value: unknown): number[] {
  if (typeof value === 'number') return [value];
  if (typeof value !== 'object' || value === null) return [];
  return Object.values(value).flatMap((each, index) => [index, ...collectNumbers(each)]);
}

function ignoreRequestErrors<T>(action: () => T): T | undefined {
  try {
    return action();
  } catch (error) {
    if (error instanceof RequestError) return undefined;
    throw error;
  }
}

/**
 * Types of festival items. The measured income leaves them out, because they can buy only a limited number of things.
 */
const FESTIVAL_ITEM_TYPES: readonly Prop[] = [Prop.EPropTypeExchangeActivityItem, Prop.EPropTypeMookCakeItem];
const INCOME_NAMES = [
  ...Object.entries(ITEM_DEFINITIONS).flatMap(([name, [, , , , type]]) =>
    FESTIVAL_ITEM_TYPES.includes(type) ? [] : [name],
  ),
  ...['diamonds', 'devotion', 'privilege', 'potHours'],
] as (keyof PayAmounts)[];

/**
 * Adds the daily average of some rewards to `income`. Ignores rewards that have no name in the budget, such as shards
 * of a hero and points of a pass.
 */
function addDailyAverage(income: Income, rewards: readonly Reward[], days: number, stage: number): void {
  const received = rewards.flatMap(({ money = [], exp = [], items = [] }) => [...money, ...exp, ...items]);
  for (const name of received.length ? INCOME_NAMES : []) {
    const [[type, code, unitAmount]] = payToEntities(stage, { [name]: 1 });
    const num = received.reduce(
      (sum, each) => sum + (each.type === type && each.code === code ? (each.num ?? 0) : 0),
      0,
    );
    if (num) income[name] = (income[name] ?? 0) + num / unitAmount / days;
  }
}
