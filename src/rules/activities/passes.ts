import { bossStages } from '#config/bossStages';
import { getPriceBetween } from '#config/growth/costs';
import type { EntityTriple } from '#config/schema/entities';
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';

export type PassCode = Code.ExperienceWarOrder | Code.HangUpSystemWarOrder | Code.HonorOrder;

/**
 * What players can buy for a pass: access to the paid rewards, or levels. Levels are only sold for the pass in which
 * players advance by doing daily tasks.
 */
export enum PassOffer {
  PaidSide = 1,
  Levels = 2,
}

/** A level of a pass with its rewards: free ones for all players, and paid ones for those who bought the pass. */
export type PassLevel = readonly [level: number, free: readonly EntityTriple[], paid: readonly EntityTriple[]];

/** A level whose free rewards have been claimed. */
export interface PassClaim {
  readonly level: number;
  /** Whether the paid rewards have been claimed, too. */
  readonly isBuyTarget?: boolean;
}

/** The player's progress in a pass. Depending on the pass, levels are reached with points, stages or honor. */
export interface PassState {
  readonly level: number;
  readonly isPurchase: boolean;
  readonly targeted: readonly PassClaim[];
}

const { AVAILABLE, UNAVAILABLE, RECEIVED } = REWARD_STATUS;

/** Returns the status of a level's free and paid rewards. */
export function getRewardStatuses(
  [level]: PassLevel,
  state: PassState,
): readonly [free: REWARD_STATUS, paid: REWARD_STATUS] {
  const claim = state.targeted.find((each) => each.level === level);
  const isReached = level <= state.level;
  const free = claim ? RECEIVED : isReached ? AVAILABLE : UNAVAILABLE;
  const paid = claim?.isBuyTarget ? RECEIVED : isReached && state.isPurchase ? AVAILABLE : UNAVAILABLE;
  return [free, paid];
}

/** Returns all rewards that can be claimed now, up to a level. */
export const getClaimablePassRewards = (
  levels: readonly PassLevel[],
  state: PassState,
  maxLevel = Number.POSITIVE_INFINITY,
) =>
  levels
    .filter(([level]) => level <= maxLevel)
    .flatMap((row) =>
      getRewardStatuses(row, state).flatMap((status, side) => (status === AVAILABLE ? row[side === 0 ? 1 : 2] : [])),
    );

/** Whether any reward can be claimed. If so, the pass has a red dot. */
export const hasClaimableReward = (levels: readonly PassLevel[], state: PassState): boolean =>
  levels.some((row) => getRewardStatuses(row, state).includes(AVAILABLE));

/** Returns the list of claims after all available rewards up to a level have been claimed. */
export function getClaimsAfterClaiming(levels: readonly PassLevel[], state: PassState, maxLevel: number): PassClaim[] {
  const claimedLevels = levels
    .filter((row) => row[0] <= maxLevel && getRewardStatuses(row, state).includes(AVAILABLE))
    .map(([level]) => level);
  const others = state.targeted.filter(({ level }) => !claimedLevels.includes(level));
  return [...others, ...claimedLevels.map((level) => ({ level, isBuyTarget: state.isPurchase }))];
}

/**
 * Returns the paid rewards of all levels up to `reached`. Players can claim these rewards right after buying the pass.
 * Without `reached`, returns the paid rewards of all levels.
 */
export const getPaidRewards = (levels: readonly PassLevel[], reached = Number.POSITIVE_INFINITY): EntityTriple[] =>
  levels.filter(([level]) => level <= reached).flatMap(([, , paid]) => paid);

/** Pass in which each kind of points counts. */
export const PASS_BY_POINTS: { readonly [kind in Exp]?: Code } = {
  [Exp.EExpTypeExperienceWarOrder]: Code.ExperienceWarOrder,
  [Exp.EExpTypeHonorOrder]: Code.HonorOrder,
};

/** One variant of the task pass. In this pass, players reach levels by doing daily tasks. */
export type TaskPassRow = readonly [
  goods: number,
  /** Points needed for each level. */
  perLevel: number,
  /** Duration in seconds, counted from `triggerDt`. */
  duration: number,
  /** Day on which the pass opens, counted from the player's first day. */
  day: number,
  levels: readonly PassLevel[],
  /** Prices of levels, up to the highest one that can be bought. */
  purchases: readonly (readonly [level: number, costs: readonly EntityTriple[]])[],
];

/** Returns the highest level of a pass. It can be higher than the number of rows, because some levels have no row. */
export const getLastLevel = (levels: readonly PassLevel[]): number => Math.max(0, ...levels.map(([level]) => level));

/** Returns how many levels can still be bought. */
export const countLevelsForSale = ([, , , , , purchases]: TaskPassRow, level: number): number =>
  Math.max(0, ...purchases.map(([each]) => each - level));

/**
 * Returns the total price of the next `count` levels. Each row of `purchases` contains the price per level for a range
 * of levels. The range ends with the level in the row, and begins after the level in the previous row.
 */
export function priceOfLevels([, , , , , purchases]: TaskPassRow, level: number, count: number): EntityTriple[] {
  const rows = [...purchases].sort(([a], [b]) => a - b);
  return getPriceBetween(level, level + count, (from) => rows.find(([each]) => each > from)?.[1] ?? []);
}

/** One variant of the stage pass. In this pass, players reach levels by beating campaign bosses. */
export type StagePassRow = readonly [goods: number, levels: readonly PassLevel[], listPrice: number];
type StageConfig = readonly [first: StagePassRow, later: StagePassRow];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.ExperienceWarOrder]: {
      config: readonly TaskPassRow[];
      /** `rebate` is the value of the paid rewards, as a multiple of the price. */
      content: { readonly extra?: { readonly rebate: number } };
      data: PassState & {
        /** Number of the variant in `config`, starting at 1. */
        readonly orderCode: number;
        /** Time when the pass began for the player. */
        readonly triggerDt: number;
        /** `exp`: points within the current level. `bought`: number of levels bought. */
        readonly extra?: { readonly exp?: number; readonly bought?: number };
      };
    };
    [Code.HangUpSystemWarOrder]: {
      config: StageConfig;
      data: PassState & {
        /** Despite its name, the number of campaign stages that the player had passed when the run began. */
        readonly orderCode: number;
        readonly isFirst: boolean;
      };
    };
  }
}

/** Returns the first row for the player's first run of the stage pass, and the second row for all later runs. */
export const stageRowOf = (config: StageConfig, { isFirst = true }: { isFirst?: boolean } = {}): StagePassRow =>
  config[isFirst ? 0 : 1];

/**
 * Returns the levels of the stage pass, numbered by campaign stage. The first level gets the number of the first boss
 * stage after stage `start`, the second level that of the next boss stage, and so on.
 */
export function getStageLevels(levels: readonly PassLevel[], start: number): PassLevel[] {
  const nextBossStages = bossStages().filter((stage) => stage > start);
  return levels.slice(0, nextBossStages.length).map(([, free, paid], i) => [nextBossStages[i], free, paid]);
}
