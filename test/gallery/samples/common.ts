import { PopMgr } from '#core/tip/PopMgr';
import type { CommonTips } from '#module/common/dialog/CommonTipsDialog';
import { EntityDataLoader } from '#module/entity/EntityDataLoader';
import type { Samples } from '../views';

const thing = (code: number, num: number) => ({ type: 3, code: 30000000 + code, num });
const treasures = [
  { type: 3, code: 30000183, num: 1 },
  thing(104, 5),
  { type: 1, code: 1, num: 500 },
  thing(166, 20),
  { type: 1, code: 2, num: 123456 },
  thing(112, 30),
  thing(101, 88),
  thing(114, 36),
  thing(107, 999),
];
const rewards = (count: number) =>
  EntityDataLoader.Ins.getRewardList(Array.from({ length: count }, (_, i) => treasures[i % treasures.length]));

export default {
  CommonRewardView: () => ({ entityList: rewards(9) }),
  CommonTipsDialog: {
    cost: '[[1,1,1280000]]',
    costTips: '，刷新一次商店吗？',
    commonTips2: '今日还可刷新<color=#277671>12</color>次',
    cb: true,
    source: 'gallery',
    clickCB: ({ type }) => PopMgr.Ins.show(type ? '确定' : '取消'),
  } satisfies CommonTips,
} satisfies Samples;
