import type { EntityTriple } from '#config/schema/entities';
import { HOUR } from '#define/Time';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Maximum time for which cakes grow until they are harvested, in seconds. */
const MAX_GROWTH_TIME = 8 * HOUR;

export interface Tool {
  readonly id: number;
  readonly tip: string;
  /** Seconds until the next cake falls. */
  readonly cd: number;
  readonly icon: string;
  readonly color: number;
  readonly desc: string;
  /** Price of the tool. An amount of food is in seconds of the pot's production. */
  readonly cost?: EntityTriple;
  /** For tools without a price: sum of payments since the start of the run that gives the tool to the player. */
  readonly max?: number;
}

/** Operations that the client can request. */
export enum MoonTreeOperation {
  Harvest = 1,
  BuyTool = 2,
}

interface MoonTree {
  config: readonly Tool[];
  /** Codes of the cakes that can fall, with their weights. */
  content: readonly (readonly [code: number, weight: number])[];
  data: {
    /** Time since which the cakes on the tree have been growing, in epoch seconds. */
    readonly since: number;
    /** Ids of the player's tools. `costs` has the prices of the others. */
    readonly tools: readonly number[];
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
export const bestTool = (tools: readonly Tool[], { tools: owned = [] }: Pick<MoonTree['data'], 'tools'>): Tool =>
  tools.reduce((best, tool) => (owned.includes(tool.id) && tool.cd < best.cd ? tool : best));

/** Returns the number of cakes that can be harvested. */
export const ripeCakes = ({ cd }: Tool, growthStart: number, now: number): number =>
  Math.floor(Math.min(now - growthStart, MAX_GROWTH_TIME) / cd);

/** Returns the new start of growth after a harvest. A cake that has started to grow keeps its progress. */
export const growthStartAfterHarvest = (tool: Tool, growthStart: number, now: number): number =>
  now - growthStart >= MAX_GROWTH_TIME ? now : growthStart + ripeCakes(tool, growthStart, now) * tool.cd;
