/*
 * Sells a per-player selection of goods and shows a feed of recent purchases and gifts. The client
 * data and the offers both derive the goods from the player, the day and the number of refreshes,
 * so they agree without the selection being stored. Selling goods or a dish adds to a list shared
 * by the whole world, while selling a refresh raises the day's count and thereby changes the
 * selection. The feed merges that list with robot actions that are computed from the clock and
 * never saved.
 */
import { boxContentsOf } from '#config/itemRules';
import { ItemLO } from '#config/tables/item';
import { dayOf } from '#define/days';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import {
  dishKeyOf,
  GIFT_KEYS,
  type GiftKey,
  goodsKeyOf,
  type LiveGoods,
  type LiveStreamEvents,
  REFRESH_GOODS_ID,
  selectionIdOf,
  VISIBLE_GOODS_COUNT,
} from '#rules/activities/liveStream';
import { RandomStream } from '#rules/RandomStream';
import type { Player } from '#sandbox/core/Player';
import { robotIds, seededRandom } from '#sandbox/core/robots';
import { worldState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { type ActivityOffer, getPurchaseCounts } from '#sandbox/features/activity/offers';
import { registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';

const CODE = Code.LiveRefreshShop;

/**
 * Callers set exactly one of `goods` and `gift`. For goods, this is a single reward entry and not
 * the whole row.
 */
interface ViewerAction {
  readonly player: number;
  readonly time: number;
  readonly goods?: LiveGoods[1][0];
  readonly gift?: GiftKey;
}

/** Recent actions of real players. */
const recentActions = worldState('liveStream', () => ({ deeds: [] as ViewerAction[] }));

/** Maximum age of the events that are sent to clients, in seconds. */
const MAX_EVENT_AGE = 30;
const MAX_AVATARS = 12;
/** Seconds between two actions of robots. */
const ROBOT_ACTION_INTERVAL = 4;
/** Probability that a robot's action is a gift. */
const GIFT_PROBABILITY = 0.25;

function recordAction(player: Player, action: Pick<ViewerAction, 'goods' | 'gift'>): void {
  const stored = recentActions(player.world);
  const { id, now } = player;
  // Old entries are dropped on each write, so the list doesn't keep growing. Readers still have to
  // filter by age, because nothing is removed while nobody acts.
  stored.deeds = [
    ...stored.deeds.filter(({ time }) => time >= now - MAX_EVENT_AGE),
    { player: id, time: now, ...action },
  ];
}

/** Returns the action of a robot at the given time, in epoch seconds. The same time always gives the same action. */
function createRobotAction(time: number): ViewerAction {
  // The time is the only seed, so overlapping feeds show the same robot actions. The order of the
  // draws matters too: another draw in between would change the results.
  const random = new RandomStream(`live stream ${time}`);
  const player = robotIds[random.nextInt(robotIds.length)];
  if (random.nextBoolean(GIFT_PROBABILITY)) return { player, time, gift: GIFT_KEYS[random.nextInt(GIFT_KEYS.length)] };
  const [goods] = rowsOf(CODE);
  return { player, time, goods: goods[random.nextInt(goods.length)][1][0] };
}

function eventsAt(world: World): LiveStreamEvents {
  const { now } = world;
  // Robots act at multiples of 4 seconds within the same window as real players, which includes
  // its start but not `now`. At 1000, the first interval is ceil(970 / 4) = 243 and the end is
  // 250, which gives seven actions from 972 to 996.
  const firstInterval = Math.ceil((now - MAX_EVENT_AGE) / ROBOT_ACTION_INTERVAL);
  const robotActions = Array.from({ length: Math.ceil(now / ROBOT_ACTION_INTERVAL) - firstInterval }, (_, i) =>
    createRobotAction((firstInterval + i) * ROBOT_ACTION_INTERVAL),
  );
  const actions = [
    ...recentActions(world).deeds.filter(({ time }) => time >= now - MAX_EVENT_AGE && time < now),
    ...robotActions,
  ];
  // The map looks up each player once, however many actions they have. It is filled before the
  // sort below, so real players come before robots, and they are the first to get one of the
  // limited avatar places.
  const baseInfos = new Map(actions.map(({ player }) => [player, baseInfoOf(world.findPlayer(player))]));
  return {
    now,
    records: actions
      .sort((a, b) => a.time - b.time)
      .map((action) => ({ ...action, name: baseInfos.get(action.player)?.name ?? '' })),
    baseInfos: [...baseInfos.values()].slice(0, MAX_AVATARS).map(({ avatar }) => ({ avatar })),
  };
}

/** Returns the goods that a player can buy, without duplicates. Each refresh and each day starts a new selection. */
function goodsOf({ id }: Player, selectionId: number): LiveGoods[] {
  // The seed must contain the player and the selection and nothing that changes between calls.
  // Otherwise the client would see other goods than the ones on offer.
  const random = seededRandom(id, selectionId, 'live stream');
  const remainingRows = [...rowsOf(CODE)[0]];
  const goods: LiveGoods[] = [];
  while (goods.length < VISIBLE_GOODS_COUNT && remainingRows.length) {
    // Each drawn row leaves the pool even if it is rejected below, so the loop ends when the table
    // has too few different goods. The result is then shorter than the usual number.
    const [row] = remainingRows.splice(random.nextInt(remainingRows.length), 1);
    // Compares only the type and code of the first reward. Two rows that sell different amounts of
    // the same item therefore can't appear together.
    if (goods.every(([, [[type, code]]]) => type !== row[1][0][0] || code !== row[1][0][1])) goods.push(row);
  }
  return goods;
}

interface DailyState {
  refreshes: number;
}

const getSelectionId = ({ now }: Player, { refreshes }: DailyState): number => selectionIdOf(dayOf(now), refreshes);

/** Creates the offer for one of the goods. The purchase limit starts again with each new selection of goods. */
function createGoodsOffer(selectionId: number, [id, rewards, costs, , , maxCount]: LiveGoods): ActivityOffer {
  // The feed shows only the first reward, even if the row gives several.
  const onSold = (player: Player) => recordAction(player, { goods: rewards[0] });
  return {
    key: goodsKeyOf(selectionId, id),
    id: `activity${CODE}/${id}`,
    rewards,
    costs,
    limit: { most: maxCount, since: selectionId },
    sold: onSold,
  };
}

registerActivity<typeof CODE, object, DailyState>({
  code: CODE,
  today: () => ({ refreshes: 0 }),
  dataOf(player, { today }) {
    const selectionId = getSelectionId(player, today);
    const goods = goodsOf(player, selectionId).map(([id]) => id);
    return { roll: selectionId, goods, refreshes: today.refreshes, targeted: getPurchaseCounts(player, CODE) };
  },
  detail: ({ world }) => eventsAt(world),
  offers(player, { today }) {
    const [, [refreshCosts, maxRefreshes], , dishes] = rowsOf(CODE);
    const selectionId = getSelectionId(player, today);
    // The limit of one belongs to the current selection. Buying the refresh leads to a new
    // selection id, and with it to a new key and a new limit, until the daily maximum is reached.
    // With a maximum of 2, it is offered at counts 0 and 1, but not at 2.
    const refresh: ActivityOffer = {
      key: goodsKeyOf(selectionId, REFRESH_GOODS_ID),
      id: `activity${CODE}/refresh`,
      rewards: [],
      costs: refreshCosts,
      limit: { most: 1, since: selectionId },
      sold: () => {
        today.refreshes++;
      },
    };
    return [
      ...goodsOf(player, selectionId).map((goods) => createGoodsOffer(selectionId, goods)),
      ...(today.refreshes < maxRefreshes ? [refresh] : []),
      ...dishes.map(([gift, dish]) => ({
        key: dishKeyOf(gift),
        costs: [dish],
        rewards: boxContentsOf(ItemLO.get(dish[1])!),
        // The dish is both the price and the box whose contents the sender receives. These offers
        // set no limit here.
        sold: (sender: Player) => recordAction(sender, { gift }),
      })),
    ];
  },
});
