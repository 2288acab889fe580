import { drawByWeight } from '#config/drawByWeight';
import { HOUR } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import {
  countRipeCakes,
  getBestTool,
  getGrowthStartAfterHarvest,
  MoonTreeOperation,
  type Tool,
} from '#rules/activities/moonTree';
import { countProgress } from '#sandbox/common/taskProgress';
import { type EntityTriple, grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { contentOf, type PlayerRun, registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { scaleFood } from '#sandbox/features/activity/scaleFood';
import { totalPaidBy } from '#sandbox/features/payment/totalPaidBy';

interface MoonTreeState {
  since: number;
  /** Ids of the tools that the player has bought. */
  readonly bought: number[];
  /** Prices of the tools, by tool id. They depend on the player's stage at the start of the run. */
  readonly costs: Readonly<Record<number, EntityTriple>>;
  /** Total of the player's payments before the run. */
  readonly paidBefore: number;
}

const CODE = Code.CutDownTrees;

const getAmountPaidInRun = (player: Player, { paidBefore }: MoonTreeState): number => totalPaidBy(player) - paidBefore;

/**
 * Whether the player owns the tool. Tools with a price have to be bought. The others are given to players who have paid
 * enough real money during the run.
 */
const isOwned = (player: Player, state: MoonTreeState, { id, cost, max }: Tool): boolean =>
  state.bought.includes(id) || (!cost && getAmountPaidInRun(player, state) >= (max ?? 0));

function treeDataOf(player: Player, { state }: PlayerRun<MoonTreeState>) {
  const tools = rowsOf(CODE).filter((tool) => isOwned(player, state, tool));
  return {
    since: state.since,
    tools: tools.map(({ id }) => id),
    costs: state.costs,
    paid: getAmountPaidInRun(player, state),
  };
}

const bestToolOf = (player: Player, run: PlayerRun<MoonTreeState>): Tool =>
  getBestTool(rowsOf(CODE), treeDataOf(player, run));

function harvest(player: Player, run: PlayerRun<MoonTreeState>, until = player.now) {
  const tool = bestToolOf(player, run);
  const { since } = run.state;
  const num = countRipeCakes(tool, since, until);
  run.state.since = getGrowthStartAfterHarvest(tool, since, until);
  countProgress(player, TaskSubType.ActivityCutDownTreesReap, num);
  const cakes = Array.from({ length: num }, (): EntityTriple => {
    const [cake] = drawByWeight(contentOf(CODE), ([, weight]) => weight, Math.random()) ?? [0];
    return [Entity.EEntityTypeItem, cake, 1];
  });
  return { clientReward: grant(player, cakes) };
}

function buyTool(player: Player, { state }: PlayerRun<MoonTreeState>, id: unknown) {
  const tool = rowsOf(CODE).find((each) => each.id === id);
  if (!tool?.cost) throw new RequestError(ActivityError.NoSuchEntry);
  if (isOwned(player, state, tool)) throw new RequestError(ActivityError.Taken);
  const clientCost = pay(player, [state.costs[tool.id]]);
  state.bought.push(tool.id);
  return { clientCost };
}

registerActivity({
  code: CODE,
  state: (player): MoonTreeState => ({
    // The run starts as if cakes had already been growing for eight hours.
    since: player.now - 8 * HOUR,
    bought: [],
    costs: Object.fromEntries(
      rowsOf(CODE).flatMap(({ id, cost }) => (cost ? scaleFood(player, [cost]).map((price) => [id, price]) : [])),
    ),
    paidBefore: totalPaidBy(player),
  }),
  dataOf: treeDataOf,
  operate: (player, run, { operType, id }) =>
    operType === MoonTreeOperation.BuyTool ? buyTool(player, run, id) : harvest(player, run),
  /**
   * Harvests the remaining cakes at the end of the run, so that they are exchanged for food like all leftover cakes.
   */
  settle(player, run) {
    harvest(player, run, run.endDt);
    return [];
  },
});
