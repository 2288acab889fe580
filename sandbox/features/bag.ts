import { scaleAmounts } from '#config/growth/costs';
import { boxContentsOf, isItem, recipeOf } from '#config/itemRules';
import { ItemLO } from '#config/tables/item';
import { HOUR } from '#define/Time';
import { Json } from '#extension/collection/Json';
import * as BagProto from '#proxy/BagProto';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { EMailType_Mail_Enum } from '#proxy/MailProto';
import { EPropType_Prop_Enum as Prop, EItemUseType_Prop_Enum as Use } from '#proxy/PropProto';
import { pickRandom } from '#sandbox/common/pickRandom';
import { type Cost, type EntityTriple, grant, pay, type Reward, registerStore } from '#sandbox/common/trade';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { incomeOf } from './campaign/pot';
import { ownsHeroType } from './heroes/rosterOf';
import { sendMail } from './mail';

const { EEntityTypeItem, EEntityTypeHero } = EEntityType_Common_Enum;

/** Seconds of idle income that an hourglass gives. */
const HOURGLASS_SECONDS = 2 * HOUR;

interface ItemStack {
  code: number;
  num: number;
  /** Expiry time in epoch seconds; 0 if the items don't expire. */
  expiredDt: number;
}

/** Amounts by item code, or by "code/expiry" for items that expire. */
const itemAmounts = playerState('items', (): Record<string, number> => ({}));

const expiryTimeOf = ({ expiredDt }: ItemStack): number => expiredDt || Number.POSITIVE_INFINITY;

/** Returns the player's items, sorted by expiry time. Saved items that no longer exist in the game are left out. */
function allStacks(player: Player): ItemStack[] {
  const stacks = Object.entries(itemAmounts(player)).map(([key, num]) => {
    const [code, expiredDt = 0] = key.split('/').map(Number);
    return { code, num, expiredDt };
  });
  return stacks
    .filter(({ code, num }) => num > 0 && isItem(code))
    .sort((a, b) => (expiryTimeOf(a) < expiryTimeOf(b) ? -1 : 1));
}

/** Returns the player's items that haven't expired. */
const stacksOf = (player: Player): ItemStack[] => allStacks(player).filter((stack) => expiryTimeOf(stack) > player.now);

/** Sells expired items, and sends the proceeds by mail. */
const expiryJob = delayedJob('itemExpires', (world, playerId: number) => {
  const player = world.findPlayer(playerId);
  for (const stack of allStacks(player)) {
    const { code, num } = stack;
    if (expiryTimeOf(stack) > world.now) continue;
    changeAmount(player, { ...stack, num: -num }, {});
    const { name, sellRewards } = ItemLO.get(code)!;
    const attachs = scaleAmounts(Json.parse(sellRewards) ?? [], num);
    sendMail(player, { key: EMailType_Mail_Enum.EMailTypeItemExpiredNotice, propertys: [name], attachs, days: 15 });
  }
  scheduleExpiry(player);
});

function scheduleExpiry(player: Player): void {
  const [firstToExpire] = stacksOf(player);
  if (firstToExpire?.expiredDt) expiryJob.schedule(player.world, player.id, firstToExpire.expiredDt);
}

function changeAmount(player: Player, { code, num, expiredDt }: ItemStack, record: Reward | Cost): void {
  const items = itemAmounts(player);
  const key = expiredDt ? `${code}/${expiredDt}` : String(code);
  items[key] = (items[key] ?? 0) + num;
  if (items[key] === 0) delete items[key];
  record.items ??= [];
  record.items.push({ type: EEntityTypeItem, code, num: Math.abs(num), expiredDt: expiredDt || undefined });
}

registerStore(EEntityTypeItem, {
  count: (player, code) => stacksOf(player).reduce((sum, stack) => sum + (stack.code === code ? stack.num : 0), 0),

  add(player, code, num, reward) {
    const expire = ItemLO.get(code)?.expire ?? 0;
    changeAmount(player, { code, num, expiredDt: expire && player.now + expire }, reward);
    if (expire) scheduleExpiry(player);
  },

  take(player, code, num, cost) {
    let remaining = num;
    for (const stack of stacksOf(player)) {
      if (stack.code !== code || remaining === 0) continue;
      const taken = Math.min(remaining, stack.num);
      changeAmount(player, { ...stack, num: -taken }, cost);
      remaining -= taken;
    }
  },
});

export const playerItems = (player: Player) => ({ items: stacksOf(player) });

handleRequests(BagProto, {
  GetPlayerItem: ({ player }) => playerItems(player),

  UseProp({ player }, { code = 0, num = 0, id, index }) {
    const item = requireUsableItem(code, num);
    const gained = id ? exchangeShards(item, id, num) : unpack(player, item, num, index);
    return payAndGrant(player, gained, [[EEntityTypeItem, code, num]]);
  },

  Compound({ player }, { code = 0, num = 0 }) {
    const item = requireUsableItem(code, num);
    const recipe = item.useType === Use.Compound ? recipeOf(item) : undefined;
    if (!recipe) throw new RequestError(ErrorCode.NotUsable);
    const [type, resultCode] = recipe.result;
    if (type === EEntityTypeHero && (num > 1 || ownsHeroType(player, resultCode)))
      throw new RequestError(ErrorCode.HeroOwned);
    return payAndGrant(player, scaleAmounts([recipe.result], num), [[EEntityTypeItem, code, recipe.need * num]]);
  },

  SellProp({ player }, { code = 0, num = 0 }) {
    const price = Json.parse(requireItem(code, num).sellRewards);
    if (!price?.length) throw new RequestError(ErrorCode.NotUsable);
    return payAndGrant(player, scaleAmounts(price, num), [[EEntityTypeItem, code, num]]);
  },
});

function payAndGrant(player: Player, gained: readonly EntityTriple[], paid: readonly EntityTriple[]) {
  const clientCost = pay(player, paid);
  return { clientCost, clientReward: grant(player, gained) };
}

function requireItem(code: number, num: number): ItemLO {
  const item = ItemLO.get(code);
  if (!item || num < 1) throw new RequestError(ErrorCode.NotUsable);
  return item;
}

function requireUsableItem(code: number, num: number): ItemLO {
  const item = requireItem(code, num);
  if (num > item.maxUseOnce) throw new RequestError(ErrorCode.NotUsable);
  return item;
}

/**
 * Returns the contents of `num` boxes of one kind. If the player can choose one of the rewards, `choice` is the index
 * of this reward.
 */
export function unpack(player: Player, item: ItemLO, num: number, choice = -1): EntityTriple[] {
  const contents = boxContentsOf(item);
  if (item.type === Prop.EPropTypeSelectBox && contents[choice]) return scaleAmounts([contents[choice]], num);
  if (item.useType === Use.Direct && item.type === Prop.EPropTypeFixedBox) return scaleAmounts(contents, num);
  if (item.useType === Use.Direct && item.type === Prop.EPropTypeRandomBox) {
    return Array.from({ length: num }, () => pickRandom(contents));
  }
  if (item.type === Prop.EPropTypeRandomByHangUpSystem) return incomeOf(player, num * HOURGLASS_SECONDS);
  throw new RequestError(ErrorCode.NotUsable);
}

/** Exchanges universal shards, which fit any hero of one colour, for shards of a certain hero of this colour. */
function exchangeShards(item: ItemLO, id: number, num: number): EntityTriple[] {
  const target = ItemLO.get(id);
  const isMatchingShard = item.type === Prop.EPropTypeSecondChip && target?.type === Prop.EPropTypeChip;
  if (!isMatchingShard || target.color !== item.color) throw new RequestError(ErrorCode.NotUsable);
  return [[EEntityTypeItem, id, num]];
}
