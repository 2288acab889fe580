import { contentsOf } from '#config/itemRules';
import { ItemLO } from '#config/tables/item';
import { dayOf } from '#define/days';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import {
  dishKey,
  GIFT_KEYS,
  type GiftKey,
  GOODS_SHOWN,
  goodsKey,
  type LiveGoods,
  type LiveStreamEvents,
  REFRESH,
  rollOf,
} from '#rules/activities/liveStream';
import { RandomStream } from '#rules/RandomStream';
import type { Player } from '#sandbox/core/Player';
import { robotIds, seededRandom } from '#sandbox/core/robots';
import { worldState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { activity, rowsOf } from '#sandbox/features/activity/activity';
import { type Entry, purchaseCounts } from '#sandbox/features/activity/offers';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';

const CODE = Code.LiveRefreshShop;

interface Deed {
  readonly player: number;
  readonly time: number;
  readonly goods?: LiveGoods[1][0];
  readonly gift?: GiftKey;
}

/** Recent actions of real players. */
const book = worldState('liveStream', () => ({ deeds: [] as Deed[] }));

/** Maximum age of the sent events in seconds, and maximum number of avatars sent with them. */
const LATELY = 30;
const HEADS = 12;
/** Seconds between two actions of robots, and the probability that an action is a gift. */
const PACE = 4;
const SENDS_GIFT = 0.25;

function note(player: Player, deed: Pick<Deed, 'goods' | 'gift'>): void {
  const part = book(player.world);
  const { id, now } = player;
  part.deeds = [...part.deeds.filter(({ time }) => time >= now - LATELY), { player: id, time: now, ...deed }];
}

/** Action of a robot at a time, in epoch seconds. The same time always gives the same action. */
function madeDeed(time: number): Deed {
  const luck = new RandomStream(`live stream ${time}`);
  const player = robotIds[luck.below(robotIds.length)];
  if (luck.chance(SENDS_GIFT)) return { player, time, gift: GIFT_KEYS[luck.below(GIFT_KEYS.length)] };
  const [goods] = rowsOf(CODE);
  return { player, time, goods: goods[luck.below(goods.length)][1][0] };
}

function newsAt(world: World): LiveStreamEvents {
  const { now } = world;
  const first = Math.ceil((now - LATELY) / PACE);
  const made = Array.from({ length: Math.ceil(now / PACE) - first }, (_, i) => madeDeed((first + i) * PACE));
  const deeds = [...book(world).deeds.filter(({ time }) => time >= now - LATELY && time < now), ...made];
  const cards = new Map(deeds.map(({ player }) => [player, baseInfoOf(world.findPlayer(player))]));
  return {
    now,
    records: deeds
      .sort((a, b) => a.time - b.time)
      .map((deed) => ({ ...deed, name: cards.get(deed.player)?.name ?? '' })),
    baseInfos: [...cards.values()].slice(0, HEADS).map(({ avatar }) => ({ avatar })),
  };
}

/** Returns the goods that a player can buy, without duplicates. Each refresh and each day starts a new selection. */
function goodsOf({ id }: Player, roll: number): LiveGoods[] {
  const luck = seededRandom(id, roll, 'live stream');
  const left = [...rowsOf(CODE)[0]];
  const goods: LiveGoods[] = [];
  while (goods.length < GOODS_SHOWN && left.length) {
    const [row] = left.splice(luck.below(left.length), 1);
    if (goods.every(([, [[type, code]]]) => type !== row[1][0][0] || code !== row[1][0][1])) goods.push(row);
  }
  return goods;
}

interface Today {
  refreshes: number;
}

const currentRoll = ({ now }: Player, { refreshes }: Today): number => rollOf(dayOf(now), refreshes);

/** Offer for one of the goods. Its limit applies to the current selection. */
function goodsEntry(roll: number, [id, rewards, costs, , , most]: LiveGoods): Entry {
  const sold = (player: Player) => note(player, { goods: rewards[0] });
  return { key: goodsKey(roll, id), id: `activity${CODE}/${id}`, rewards, costs, limit: { most, since: roll }, sold };
}

activity<typeof CODE, object, Today>({
  code: CODE,
  today: () => ({ refreshes: 0 }),
  dataOf(player, { today }) {
    const roll = currentRoll(player, today);
    const goods = goodsOf(player, roll).map(([id]) => id);
    return { roll, goods, refreshes: today.refreshes, targeted: purchaseCounts(player, CODE) };
  },
  detail: ({ world }) => newsAt(world),
  offers(player, { today }) {
    const [, [fee, most], , dishes] = rowsOf(CODE);
    const roll = currentRoll(player, today);
    const refresh: Entry = {
      key: goodsKey(roll, REFRESH),
      id: `activity${CODE}/refresh`,
      rewards: [],
      costs: fee,
      limit: { most: 1, since: roll },
      sold: () => {
        today.refreshes++;
      },
    };
    return [
      ...goodsOf(player, roll).map((goods) => goodsEntry(roll, goods)),
      ...(today.refreshes < most ? [refresh] : []),
      ...dishes.map(([gift, dish]) => ({
        key: dishKey(gift),
        costs: [dish],
        rewards: contentsOf(ItemLO.get(dish[1])!),
        sold: (sender: Player) => note(sender, { gift }),
      })),
    ];
  },
});
