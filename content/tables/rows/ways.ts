import { rows } from '#config/AssetWriter';
import { WayLO } from '#config/tables/module';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

/** Ways of getting things. */
const WAYS = {
  campaign: ['冒险关卡', '挑战冒险关卡获得', Module.Risk],
  gacha: ['招募', '招募狗将获得', Module.HeroGaCha],
  shop: ['黑市', '在黑市购买', Module.ShopMystical],
  task: ['任务', '完成任务获得', Module.Task],
  guild: ['联盟', '参加联盟活动获得', Module.Guild],
  recharge: ['充值', '充值获得', Module.Recharge],
  toys: ['玩具机', '在玩具机抓取', Module.ToyMaker],
  friend: ['好友', '好友赠送', Module.Friend],
  bag: ['背包', '在背包中打开礼包获得', Module.Bag],
} as const;
export type Way = keyof typeof WAYS;

const names = Object.keys(WAYS) as Way[];
export const wayIds = (ways: readonly Way[]) => ways.map((way) => names.indexOf(way) + 1);

export default [
  rows(
    WayLO,
    Object.values(WAYS).map(([name, desc, moduleId], i) => ({ id: i + 1, name, desc, moduleId, type: 1, params: '' })),
  ),
];
