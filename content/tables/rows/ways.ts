import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { WayLO, WayType } from '#config/tables/module';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { idleRewards, passRewards } from '../rewards';
import { STAGES } from './campaign';
import { FLOOR_ROWS } from './champion';
import { CRYSTAL_PRIZES } from './crystalTower';
import { SHOP_GOODS } from './shops';
import { TASK_REWARDS } from './tasks';
import { TOY_MACHINE_REWARDS } from './toyMaker';

/** Ways to get items: title, description and module. */
const WAYS = {
  campaign: ['冒险关卡', '挑战冒险关卡获得', Module.Risk],
  gacha: ['招募', '招募狗将获得', Module.HeroGaCha],
  shop: ['黑市', '在黑市购买', Module.ShopMystical],
  task: ['任务', '完成任务获得', Module.Task],
  guild: ['联盟', '参加联盟活动获得', Module.Guild],
  recharge: ['充值', '充值获得', Module.Recharge],
  crystals: ['水晶塔', '敲开水晶获得', Module.CrystalTower],
  tower: ['荣耀之塔', '登上荣耀之塔获得', Module.Champion],
  toys: ['玩具机', '在玩具机抓取', Module.ToyMaker],
  friend: ['好友', '好友赠送', Module.Friend],
  bag: ['背包', '在背包中打开礼包获得', Module.Bag],
  exchange: ['兑换狗粮', '每天免费兑换一次', Module.TouchGoldHand],
  pot: ['挂机战利品', '活动期间领取挂机奖励获得', Module.HangUpSystemEarn],
  swap: ['分解商店', '用多余的材料兑换', Module.ShopDecompose],
} as const;
export type Way = keyof typeof WAYS;

const WAY_NAMES = Object.keys(WAYS) as Way[];
export const wayIds = (ways: readonly Way[]) => [...new Set(ways)].map((way) => WAY_NAMES.indexOf(way) + 1);

const WAYS_BY_SHOP: { readonly [shop in Shop]?: Way } = {
  [Shop.ShopTypeRefresh]: 'shop',
  [Shop.ShopTypeGuild]: 'guild',
  [Shop.ShopTypeToyGash]: 'toys',
  [Shop.ShopTypeDecompose]: 'swap',
};

/** Ids of the ways that need a purchase. */
export const PURCHASE_WAYS = wayIds(['shop', 'guild', 'recharge']);

const itemCodesIn = (entities: readonly EntityTriple[]) =>
  entities.flatMap(([type, code]) => (type === Entity.EEntityTypeItem ? code : []));

const STAGE_ITEMS = new Set(STAGES.flatMap(({ id }) => itemCodesIn([...passRewards(id), ...idleRewards(id)])));

const TOY_MACHINE_ITEMS = new Set(itemCodesIn(TOY_MACHINE_REWARDS.flat().map(([prize]) => prize)));

const CRYSTAL_ITEMS = new Set(itemCodesIn(CRYSTAL_PRIZES));

const TOWER_ITEMS = new Set(
  FLOOR_ROWS.flatMap(({ passReward, achievementReward }) => itemCodesIn([...passReward, ...achievementReward])),
);

const TASK_ITEMS = new Set(itemCodesIn(TASK_REWARDS));

/** Returns the ways to get an item: stages, shops, toy machines, crystals, tower and tasks. */
export function waysToGet(code: number): Way[] {
  const shopWays = SHOP_GOODS.flatMap(([, shop, , reward]) =>
    itemCodesIn([reward]).includes(code) ? (WAYS_BY_SHOP[shop] ?? []) : [],
  );
  return [
    ...(STAGE_ITEMS.has(code) ? ['campaign' as const] : []),
    ...shopWays,
    ...(TOY_MACHINE_ITEMS.has(code) ? ['toys' as const] : []),
    ...(TOWER_ITEMS.has(code) ? ['tower' as const] : []),
    ...(CRYSTAL_ITEMS.has(code) ? ['crystals' as const] : []),
    ...(TASK_ITEMS.has(code) ? ['task' as const] : []),
  ];
}

/**
 * Suggestions for becoming stronger, shown after a defeat: [title, description, module]. The picture of the module is
 * shown beside them.
 */
const STRENGTHENING_WAYS = [
  ['升级狗将', '提升狗将的等级', Module.Hero],
  ['强化装备', '强化狗将的装备', Module.Equip],
  ['招募狗将', '招募更强的狗将', Module.HeroGaCha],
  ['抓取玩具', '给狗将抓取玩具', Module.ToyMaker],
] as const;

const wayRow = (type: WayType, [name, desc, moduleId]: readonly [string, string, Module], id: number) => ({
  id,
  name,
  desc,
  moduleId,
  type,
  params: '',
});

export default [
  tableRows(WayLO, [
    ...Object.values(WAYS).map((way, i) => wayRow(WayType.Get, way, i + 1)),
    ...STRENGTHENING_WAYS.map((way, i) => wayRow(WayType.Strong, way, 101 + i)),
  ]),
];
