import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ItemLO, ItemTypeLO, PropertyColorLO } from '#config/tables/item';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { EPropType_Prop_Enum as Prop, EItemUseType_Prop_Enum as Use } from '#proxy/PropProto';
import { relicsUpToQuality, runesOfLevel } from '../gear';
import { diamonds, food, hero, heroShards, ITEM_DEFINITIONS, type ItemName, item } from '../items';
import { heroCode, PLAYER_HEROES } from '../units';
import { DRAGON_ENTRY, STAR_ENTRY, SUN_ENTRY } from './relics';
import { type Way, wayIds, waysToGet } from './ways';

/** Seconds until an item expires. Items that aren't listed never expire. */
const EXPIRY_TIMES: Partial<Record<ItemName, number>> = { cake: 7 * DAY };

/** Activities that accept an item in exchange. */
const EXCHANGE_ACTIVITIES: Partial<Record<ItemName, Code>> = {
  candy: Code.ExchangeShop,
  lantern: Code.HalloweenExchangeShop,
};

/** Number of shards that combine into a hero. */
const SHARDS_PER_HERO = 30;

const LEGEND_QUALITY = 7;

/** Number of fragments that combine into a rune. */
const FRAGMENTS_PER_RUNE = 9;

/**
 * Contents of boxes. Depending on the box, players get all of them, a random one, or one of their choice. A fixed
 * amount of food is only worth something in the first minutes, so later boxes contain hourglasses.
 */
const BOX_CONTENTS: Partial<Record<ItemName, readonly EntityTriple[]>> = {
  foodBag: [food(2000)],
  newcomer: [item('foodBag', 3), diamonds(100), item('call'), item('torch', 2)],
  general: [item('hourglass'), diamonds(100), item('call', 2), item('steak', 5)],
  luckyBag: [item('bone', 20), item('meat', 10), item('stone', 30), item('gear', 10), item('steak', 2)],
  crystalBall: [item('greenCrystal', 5), item('blueCrystal', 2), item('purpleCrystal')],
  heroChoice: [hero('husky_frost'), hero('shiba_ninja'), hero('poodle_rose')],
  legendChoice: PLAYER_HEROES.filter(({ quality }) => quality === LEGEND_QUALITY).map(({ id }) => hero(id)),
  legendShard: [item('legendChoice'), item('legendShard', SHARDS_PER_HERO)],
  foodChoice: [item('bone', 50), item('meat', 20), item('steak', 5)],
  runeBag: runesOfLevel(1),
  runeBag2: runesOfLevel(2),
  runeBag3: runesOfLevel(3),
  runeBag4: runesOfLevel(4),
  runeBag5: runesOfLevel(5),
  relicBox: relicsUpToQuality(6),
  kissPudding: [item('bone', 10)],
  flowerCake: [item('meat', 2)],
  sparklingIce: [item('yarn')],
  racingDog: [item('torch')],
  rocketCone: [item('steak', 2)],
  cake: [item('steak', 6)],
  runeShard2: [item('runeBag2'), item('runeShard2', FRAGMENTS_PER_RUNE)],
  runeShard3: [item('runeBag3'), item('runeShard3', FRAGMENTS_PER_RUNE)],
  runeShard4: [item('runeBag4'), item('runeShard4', FRAGMENTS_PER_RUNE)],
  runeShard5: [item('runeBag5'), item('runeShard5', FRAGMENTS_PER_RUNE)],
};

/** Id of the engraving that each item makes on a relic. */
const ENGRAVING_ENTRIES: Partial<Record<ItemName, number>> = {
  starDust: STAR_ENTRY,
  sunDust: SUN_ENTRY,
  dragonDust: DRAGON_ENTRY,
};

/** Ways to get an item, besides stages and shops. */
const OTHER_SOURCES: Partial<Record<ItemName, readonly Way[]>> = {
  voucher: ['recharge'],
  cookie: ['friend'],
  coal: ['pot'],
  fuel: ['pot'],
  pearl: ['pot'],
  die: ['pot', 'task'],
  mallet: ['pot'],
};

/** Id of the shop offer that the buy button of an item uses. */
const GOODS_IDS: Partial<Record<ItemName, number>> = {
  coin: 1001,
  goldCoin: 1002,
  torch: 1003,
  bigTorch: 1004,
  call: 1008,
};

interface ItemDescription {
  id: number;
  name: string;
  icon: string;
  color: number;
  type: Prop;
  desc: string;
  useType: Use;
  effect: readonly EntityTriple[];
  ways: readonly Way[];
  goodsId: number;
  subType?: number;
  expire?: number;
  activityCode?: Code;
}

const ITEM_DESCRIPTIONS: readonly ItemDescription[] = [
  ...Object.entries(ITEM_DEFINITIONS).map(([name, [id, text, icon, color, type, desc, useType = Use.None]]) => ({
    id,
    name: text,
    icon,
    color,
    type,
    desc,
    useType,
    effect: BOX_CONTENTS[name as ItemName] ?? [],
    ways: [...waysToGet(id), ...(OTHER_SOURCES[name as ItemName] ?? [])],
    goodsId: GOODS_IDS[name as ItemName] ?? 0,
    subType: ENGRAVING_ENTRIES[name as ItemName],
    expire: EXPIRY_TIMES[name as ItemName],
    activityCode: EXCHANGE_ACTIVITIES[name as ItemName],
  })),
  ...PLAYER_HEROES.map(({ id, name, quality, subType }) => ({
    id: heroShards(subType, 1)[1],
    name: `${name}碎片`,
    icon: `avatar/${id}`,
    color: quality,
    type: Prop.EPropTypeChip,
    desc: `集齐${SHARDS_PER_HERO}个可合成${name}，也可用于升星。`,
    useType: Use.Compound,
    effect: [[Entity.EEntityTypeHero, heroCode(subType), 1] as const, heroShards(subType, SHARDS_PER_HERO)],
    ways: [...waysToGet(heroShards(subType, 1)[1]), 'gacha' as const],
    goodsId: 0,
  })),
];

/** [code, name, icon, colour, description, modules that give it]: the currencies, then the kinds of experience. */
const CURRENCIES = [
  [Money.EPropertyTypeDiamond, '钻石', 'diamond', 5, '珍贵的钻石，可在商店购买各种物品。', [Module.Risk]],
  [Money.EPropertyTypeGold, '狗粮', 'food', 3, '狗将的口粮，用于升级狗将和装备。', [Module.Risk, Module.TouchGoldHand]],
  [Money.EPropertyTypeDevote, '联盟贡献', 'guild_coin', 4, '为联盟出力获得的贡献，可在联盟商店使用。', [Module.Guild]],
] as const;

const EXPERIENCE_TYPES = [
  [Exp.EExpTypePlayer, '经验', 'experience', 3, '元帅的经验，积累后提升等级。'],
  [Exp.EExpTypeVip, '特权经验', 'vip', 5, '积累后提升特权等级。'],
  [Exp.EExpTypeGuild, '联盟经验', 'guild_coin', 4, '积累后提升联盟等级。'],
  [Exp.EExpTypeExperienceWarOrder, '历练积分', 'scroll', 4, '积累后提升历练战令等级。'],
  [Exp.EExpTypeHonorOrder, '荣耀积分', 'honor', 4, '积累后提升荣耀战令等级。'],
  [Exp.EExpTypeSecondAchievement, '成就积分', 'trophy', 4, '积累后提升成就等级。'],
  [Exp.EExpTypeDailyTask, '日活跃', 'heart', 2, '完成每日任务获得。'],
  [Exp.EExpTypeHeroStarHandBook, '微星', 'star', 4, '点亮图鉴获得。'],
  [Exp.EExpTypeWeekTask, '周活跃', 'heart_of_fire', 3, '完成每周任务获得。'],
  [Exp.EExpTypeSeasonArenaWarOrder, '赛季积分', 'medal', 4, '积累后提升赛季战令等级。'],
  [Exp.EExpTypeTrialBossWarOrder, '首领积分', 'trophy', 4, '积累后提升首领战令等级。'],
] as const;

const createPropertyRow = (
  type: Entity,
  [code, name, icon, color, desc, modules]: (typeof CURRENCIES | typeof EXPERIENCE_TYPES)[number],
  showType: '' | '1',
) => ({ type, code, num: 1, color, icon, name, shortDesc: name, desc, modules: modules ?? [], showType });

const TYPE_NAMES: Partial<Record<Prop, string>> = {
  [Prop.EPropTypeGemeral]: '材料',
  [Prop.EPropTypeMonsterFoster]: '培养材料',
  [Prop.EPropTypeRandomBox]: '随机礼包',
  [Prop.EPropTypeSelectBox]: '自选礼包',
  [Prop.EPropTypeFixedBox]: '礼包',
  [Prop.EPropTypeChip]: '狗将碎片',
  [Prop.EPropTypeRecharge]: '代金券',
  [Prop.EPropTypeAvatar]: '头像',
  [Prop.EPropTypeFrame]: '头像框',
  [Prop.EPropTypeMookCakeItem]: '活动道具',
  [Prop.EPropTypeExchangeActivityItem]: '活动道具',
  [Prop.EPropTypeExclusiveItem]: '活动道具',
  [Prop.EPropTypeSecondChip]: '万能碎片',
  [Prop.EPropTypeCrystalTowerBox]: '水晶',
  [Prop.EPropTypeHangUpSystemTurret]: '火把',
  [Prop.EPropTypeRandomByHangUpSystem]: '挂机收益',
  [Prop.EPropTypeMagicalEngrave]: '神器刻印',
  [Prop.EPropTypeGem]: '符文碎片',
  [Prop.EPropTypeVictory]: '积分',
};

export default [
  tableRows(
    ItemLO,
    ITEM_DESCRIPTIONS.map((item, i) => ({
      id: item.id,
      name: item.name,
      icon: item.icon,
      activityCode: item.activityCode ?? 0,
      sellRewards: item.useType === Use.None || item.expire ? [food(100 * item.color)] : [],
      type: item.type,
      subType: item.subType ?? 0,
      useLevel: 1,
      effect: item.effect,
      color: item.color,
      maxNum: 999999,
      expire: item.expire ?? 0,
      useType: item.useType,
      desc: item.desc,
      showInPropWarehouse: item.type === Prop.EPropTypeVictory ? 0 : 1,
      indexInPropWarehouse: i + 1,
      // Maximum number that players can use at once. It is higher for hero shards, because late stars need many of
      // them.
      maxUseOnce: item.type === Prop.EPropTypeSecondChip ? 999 : 100,
      jumpCode: wayIds(item.ways),
      moduleId: Module.Bag,
      timeLimitType: 0,
      batchType: 1,
      goodsId: item.goodsId,
    })),
  ),
  tableRows(
    ItemTypeLO,
    Object.entries(TYPE_NAMES).map(([type, desc]) => ({ type: Number(type), desc })),
  ),
  tableRows(PropertyColorLO, [
    ...CURRENCIES.map((entry) => createPropertyRow(Entity.EEntityTypeMoney, entry, '')),
    ...EXPERIENCE_TYPES.map((entry) => createPropertyRow(Entity.EEntityTypeExp, entry, '1')),
  ]),
];
