import type { EntityTriple } from '#config/schema/entities';
import { HOUR } from '#define/Time';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Whoever is away longer finds no more on the tree. */
const RIPE_FOR = 8 * HOUR;

export interface Tool {
  readonly id: number;
  readonly tip: string;
  /** A cake falls each so many seconds. */
  readonly cd: number;
  readonly icon: string;
  readonly color: number;
  readonly desc: string;
  /** What it is to be had for: food is meant in seconds of the pot. */
  readonly cost?: EntityTriple;
  /** Or it comes by itself, once the player has paid so much since the tree stands. */
  readonly max?: number;
}

/** What the client asks for. */
export enum Felling {
  Harvest = 1,
  BuyTool = 2,
}

interface Tree {
  config: readonly Tool[];
  /** The cakes that fall, each with its weight. */
  content: readonly (readonly [code: number, weight: number])[];
  data: {
    /** From then on cakes have grown; epoch seconds. */
    readonly since: number;
    /** The tools that the player has, and what he would pay for the others. */
    readonly tools: readonly number[];
    readonly costs: Readonly<Record<number, EntityTriple>>;
    readonly paid: number;
  };
}

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.CutDownTrees]: Tree;
  }
}

/** The fastest one that the player has. */
export const bestTool = (tools: readonly Tool[], { tools: owned = [] }: Pick<Tree['data'], 'tools'>): Tool =>
  tools.reduce((best, tool) => (owned.includes(tool.id) && tool.cd < best.cd ? tool : best));

/** How many cakes hang on the tree. */
export const ripeCakes = ({ cd }: Tool, since: number, now: number): number =>
  Math.floor(Math.min(now - since, RIPE_FOR) / cd);

/** What has grown a little goes on growing. */
export const sinceAfterHarvest = (tool: Tool, since: number, now: number): number =>
  now - since >= RIPE_FOR ? now : since + ripeCakes(tool, since, now) * tool.cd;
