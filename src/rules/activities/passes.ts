import { bossStages } from '#config/bossStages';
import { priceBetween } from '#config/growth/costs';
import type { EntityTriple } from '#config/schema/entities';
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';

export type PassCode = Code.ExperienceWarOrder | Code.HangUpSystemWarOrder | Code.HonorOrder;

/** What is for sale: the other side of a pass, and levels of the one that daily tasks fill. */
export enum PassOffer {
  OtherSide = 1,
  Levels = 2,
}

/** A level of a pass, and what its two sides hold: one is for everybody, the other for buyers. */
export type PassLevel = readonly [level: number, free: readonly EntityTriple[], paid: readonly EntityTriple[]];

/** A level has one once its free side has been taken. */
export interface PassClaim {
  readonly level: number;
  /** The paid side has been taken, too. */
  readonly isBuyTarget?: boolean;
}

/** How far a player is in a pass, whatever brings him on: points, stages or honor. */
export interface PassState {
  readonly level: number;
  readonly isPurchase: boolean;
  readonly targeted: readonly PassClaim[];
}

const { AVAILABLE, UNAVAILABLE, RECEIVED } = REWARD_STATUS;

/** How the free and the paid side of a level stand. */
export function sidesOf([level]: PassLevel, state: PassState): readonly [free: REWARD_STATUS, paid: REWARD_STATUS] {
  const claim = state.targeted.find((each) => each.level === level);
  const isReached = level <= state.level;
  const free = claim ? RECEIVED : isReached ? AVAILABLE : UNAVAILABLE;
  const paid = claim?.isBuyTarget ? RECEIVED : isReached && state.isPurchase ? AVAILABLE : UNAVAILABLE;
  return [free, paid];
}

/** What can be taken now, up to a level: with it goes all that lies before. */
export const claimable = (levels: readonly PassLevel[], state: PassState, upTo = Number.POSITIVE_INFINITY) =>
  levels
    .filter(([level]) => level <= upTo)
    .flatMap((row) =>
      sidesOf(row, state).flatMap((status, side) => (status === AVAILABLE ? row[side === 0 ? 1 : 2] : [])),
    );

/** Something waits there: the red dot. */
export const hasClaim = (levels: readonly PassLevel[], state: PassState): boolean =>
  levels.some((row) => sidesOf(row, state).includes(AVAILABLE));

/** The claims after all of that has been taken. */
export function claimsUpTo(levels: readonly PassLevel[], state: PassState, upTo: number): PassClaim[] {
  const taken = levels
    .filter((row) => row[0] <= upTo && sidesOf(row, state).includes(AVAILABLE))
    .map(([level]) => level);
  const others = state.targeted.filter(({ level }) => !taken.includes(level));
  return [...others, ...taken.map((level) => ({ level, isBuyTarget: state.isPurchase }))];
}

/** What buying the pass frees at once, and what it will have held in the end. */
export const paidSides = (levels: readonly PassLevel[], reached = Number.POSITIVE_INFINITY): EntityTriple[] =>
  levels.filter(([level]) => level <= reached).flatMap(([, , paid]) => paid);

/** Points that count for a pass, as long as that runs. */
export const PASS_POINTS: { readonly [kind in Exp]?: Code } = {
  [Exp.EExpTypeExperienceWarOrder]: Code.ExperienceWarOrder,
  [Exp.EExpTypeHonorOrder]: Code.HonorOrder,
};

/** A variant of the pass that daily tasks fill. */
export type OrderRow = readonly [
  goods: number,
  /** Points for a level. */
  perLevel: number,
  /** Seconds from `triggerDt` on. */
  duration: number,
  /** So many days after the player's first one it opens. */
  day: number,
  levels: readonly PassLevel[],
  /** What levels cost that are bought, up to the last one that can be. */
  purchases: readonly (readonly [level: number, costs: readonly EntityTriple[]])[],
];

/** The highest level of a pass. Not every level has a row. */
export const lastLevel = (levels: readonly PassLevel[]): number => Math.max(0, ...levels.map(([level]) => level));

/** Returns how many levels can still be bought. */
export const levelsForSale = ([, , , , , purchases]: OrderRow, level: number): number =>
  Math.max(0, ...purchases.map(([each]) => each - level));

/** Returns the price of the next levels together. The price in a row is that of each level after the row before. */
export function priceOfLevels([, , , , , purchases]: OrderRow, level: number, count: number): EntityTriple[] {
  const rows = [...purchases].sort(([a], [b]) => a - b);
  return priceBetween(level, level + count, (from) => rows.find(([each]) => each > from)?.[1] ?? []);
}

/** The levels stand for the next bosses: see `stageLevels`. */
export type StageRow = readonly [goods: number, levels: readonly PassLevel[], listPrice: number];
type StageConfig = readonly [first: StageRow, later: StageRow];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.ExperienceWarOrder]: {
      config: readonly OrderRow[];
      /** `rebate`: so many times its price the paid side is worth. */
      content: { readonly extra?: { readonly rebate: number } };
      data: PassState & {
        /** From 1 on. */
        readonly orderCode: number;
        /** When it began for the player. */
        readonly triggerDt: number;
        /** Points within the level, and how many levels were bought. */
        readonly extra?: { readonly exp?: number; readonly bought?: number };
      };
    };
    [Code.HangUpSystemWarOrder]: {
      config: StageConfig;
      data: PassState & {
        /** The stages that the player had passed when it began. */
        readonly orderCode: number;
        readonly isFirst: boolean;
      };
    };
  }
}

/** What the stage pass has in a run. */
export const stageRowOf = (config: StageConfig, { isFirst = true }: { isFirst?: boolean } = {}): StageRow =>
  config[isFirst ? 0 : 1];

/** The levels of the stage pass, each at the stage of its boss, from where the player stood. */
export function stageLevels(levels: readonly PassLevel[], start: number): PassLevel[] {
  const ahead = bossStages().filter((stage) => stage > start);
  return levels.slice(0, ahead.length).map(([, free, paid], i) => [ahead[i], free, paid]);
}
