import { CreepLO } from '#config/tables/creep';
import { HeroLO } from '#config/tables/hero';
import { ModuleOpenLO } from '#config/tables/module';
import { PublicBuyCostLO } from '#config/tables/vip';
import { PopMgr } from '#core/tip/PopMgr';
import { toList } from '#extension/collection/List';
import { BagModule } from '#module/bag/BagModule';
import type { ItemPurchase } from '#module/bag/detail/ItemBuyView';
import { CommonModule } from '#module/common/CommonModule';
import type { ChoseParams } from '#module/common/chose/CommonChosePanel';
import type { ResetQuestion } from '#module/common/dialog/CommonResetView';
import type { CommonTips } from '#module/common/dialog/CommonTipsDialog';
import type { RuleHelpData } from '#module/common/help/CommonRulerHelperView';
import type { LevelBonusList } from '#module/common/levelMaster/CommonLevelMasterPanel';
import type { DailyPurchaseOptions } from '#module/common/offer/createDailyOffer';
import type { StageInfo } from '#module/common/stage/CommonStageInfoView';
import { EntityDataLoader } from '#module/entity/EntityDataLoader';
import { WalletModule } from '#module/wallet/WalletModule';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Samples } from '../views';

const rewardItem = (code: number, num: number) => ({ type: 3, code: 30000000 + code, num });
const sampleRewards = [
  { type: 3, code: 30000183, num: 1 },
  rewardItem(104, 5),
  { type: 1, code: 1, num: 500 },
  rewardItem(166, 20),
  { type: 1, code: 2, num: 123456 },
  rewardItem(110, 30),
  rewardItem(101, 88),
  rewardItem(116, 36),
  rewardItem(107, 999),
];
const rewardList = (count: number) =>
  EntityDataLoader.Ins.getRewardList(Array.from({ length: count }, (_, i) => sampleRewards[i % sampleRewards.length]));

export default {
  CommonRewardView: (urlParams?: URLSearchParams) => ({ entityList: rewardList(Number(urlParams?.get('count') ?? 9)) }),
  CommonEffectView: {
    type: 1,
    source: 'resources/prefabs/view/common/fightUpEffect',
    data: { change: 56_800, total: 12_864_200 },
  },
  ItemDetailView: (urlParams?: URLSearchParams) => {
    const code = Number(urlParams?.get('code') ?? 30000101);
    BagModule.Ins.updateItemInfo([{ code, num: 1_286_000 }]);
    return { data: { type: 3, code, num: Number(urlParams?.get('need') ?? 2_000_000) } };
  },
  ItemSimpleDetailView: { data: { type: 1, code: 1 }, pos: { x: 200, y: -500, width: 100, height: 100 } },
  ItemSimpleDetailView_Box: { data: { type: 3, code: 30000165 } },
  ItemBuyView: {
    rewards: [[3, 30000167, 1]],
    costs: [
      [3, 30000172, 88],
      [1, 1, 120_000],
    ],
    canMaxBuyCount: 12,
    hasBuyCount: 3,
    btnLabel: '兑换',
    costTip: '兑换消耗',
    limitTip: '剩余兑换次数12',
    ext: { id: 1, activityCode: 89 },
    buyFunc: (count) => PopMgr.Ins.show(`兑换${count}次`),
  } satisfies ItemPurchase,
  CommonBuyTimesPanel: (): DailyPurchaseOptions => {
    WalletModule.Ins.setCurrency(1, 3260);
    return {
      itemCfg: { type: 3, code: 30000116 },
      moduleId: PublicBuyCostLO.store[0].type,
      maxBuyNum: 10,
      bottom_tips: '今日还可兑换<color=#277671>10</color>次',
      buyFunc: ({ num }) => PopMgr.Ins.show(`兑换${num}次`),
    };
  },
  CommonResetView: {
    rewards: sampleRewards.slice(3, 8),
    cost: { type: 1, code: 1, num: 200 },
    tip: '重置后返还全部材料，是否重置？',
    confirm: () => {},
  } satisfies ResetQuestion,
  CommonRewardPreviewView: () => ({ entityList: rewardList(23), tip: '随机获得其中一种奖励' }),
  CommonRulerHelperView: { moduleId: 10830, worldPos: { x: 300, y: 420 } } satisfies RuleHelpData,
  ModuleOpenView: () => {
    CommonModule.Ins.getNextModuleIds = () => toList(ModuleOpenLO.store.getValues().slice(0, 3));
    return { viewName: 'HangUpView' };
  },
  CommonStageInfoView: (): StageInfo => ({
    enemies: [...CreepLO.store.getKeys()].slice(3, 7).map((code, i) => ({ code, level: 117 + i })),
    fightCap: 1_286_400,
    rewards: sampleRewards,
    cost: { type: 3, code: 30000116, num: 1 },
    challenge: () => {},
    openList: () => {},
    moduleId: Module.DailyFortress,
  }),
  CommonChosePanel: (): [ChoseParams] => [
    {
      title: '选择狗将',
      desc: '请选择3名狗将作为材料，选中的狗将会消失',
      type: 4,
      getInfos: () =>
        Object.fromEntries(
          HeroLO.store.getKeys().map((code, i) => [String(i), { code, level: (i * 7) % 120, isLocked: i % 6 === 1 }]),
        ),
      selectUuids: ['0', '3'],
      checkFull: ({ length }) => length >= 3,
    },
  ],
  CommonLevelMasterPanel: {
    title: '强化大师',
    tip: '四件装备全部达到要求的等级后生效',
    levels: [10, 20, 30, 40, 50, 60, 70, 80].map((level, i) => ({
      level,
      attrs: [
        [1, level * 12_000],
        [2, level * 160_000],
      ],
      lockTip: i > 2 ? `需${level}级` : undefined,
    })),
  } satisfies LevelBonusList,
  BlockTouchView: '当前正在行进中，不可操作',
  CommonTipsDialog: {
    cost: '[[1,1,1280000]]',
    costTips: '，刷新一次商店吗？',
    commonTips2: '今日还可刷新<color=#277671>12</color>次',
    cb: true,
    source: 'gallery',
    clickCB: ({ type }) => PopMgr.Ins.show(type ? '确定' : '取消'),
  } satisfies CommonTips,
} satisfies Samples;
