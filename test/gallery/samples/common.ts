import { PopMgr } from '#core/tip/PopMgr';
import type { CommonTips } from '#module/common/dialog/CommonTipsDialog';
import type { Samples } from '../views';

export default {
  CommonTipsDialog: {
    cost: '[[1,1,1280000]]',
    costTips: '，刷新一次商店吗？',
    commonTips2: '今日还可刷新<color=#277671>12</color>次',
    cb: true,
    source: 'gallery',
    clickCB: ({ type }) => PopMgr.Ins.show(type ? '确定' : '取消'),
  } satisfies CommonTips,
} satisfies Samples;
