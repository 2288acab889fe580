import type { EntityTriple } from '#config/schema/entities';
import { HOUR } from '#define/Time';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Maximum time for which cakes grow, in seconds. After this time, no more cakes grow until the player harvests. */
const MAX_GROWTH_TIME = 8 * HOUR;

export interface Tool {
  readonly id: number;
  readonly tip: string;
  /** Seconds that each cake needs to grow if the player has this tool. */
  readonly cd: number;
  readonly icon: string;
  readonly color: number;
  readonly desc: string;
  /** Price of the tool. If it is food, the amount is given in seconds of idle production. */
  readonly cost?: EntityTriple;
  /** Total payments that earn the player the tool during a run. Only set for tools without a price. */
  readonly max?: number;
}

/** Operations that the client can request. */
export enum MoonTreeOperation {
  Harvest = 1,
  BuyTool = 2,
}

interface MoonTree {
  config: readonly Tool[];
  /** Codes of the cakes that a harvest can give, with the weights for drawing them. */
  content: readonly (readonly [code: number, weight: number])[];
  data: {
    /** Time since which the cakes on the tree have been growing, in epoch seconds. */
    readonly since: number;
    /** Ids of the tools that the player owns. */
    readonly tools: readonly number[];
    /** Prices of the tools that the player doesn't own. */
    readonly costs: Readonly<Record<number, EntityTriple>>;
    readonly paid: number;
  };
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.CutDownTrees]: MoonTree;
  }
}

/** Returns the fastest tool that the player has. */
export const getBestTool = (tools: readonly Tool[], { tools: owned = [] }: Pick<MoonTree['data'], 'tools'>): Tool =>
  tools.reduce((best, tool) => (owned.includes(tool.id) && tool.cd < best.cd ? tool : best));

/** Returns the number of cakes that can be harvested. */
export const countRipeCakes = ({ cd }: Tool, growthStart: number, now: number): number =>
  Math.floor(Math.min(now - growthStart, MAX_GROWTH_TIME) / cd);

/**
 * Returns the time from which growth is counted after a harvest. A cake that has started to grow keeps its progress.
 */
export const getGrowthStartAfterHarvest = (tool: Tool, growthStart: number, now: number): number =>
  now - growthStart >= MAX_GROWTH_TIME ? now : growthStart + countRipeCakes(tool, growthStart, now) * tool.cd;
