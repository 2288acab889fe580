/*
 * Supplies texts for the short messages, the attribute changes and the tooltip. Each sample is a
 * function that builds new data whenever it is called.
 */
import { type AttributeChangeList, findAttributeChanges } from '#core/tip/PopAttrMgr';
import type { PopMessage } from '#core/tip/PopMgr';
import { type Tooltip, TooltipType } from '#core/tip/TooltipMgr';
import { engine } from '#engine/frame/Engine';
import type { Samples } from '../views';

export default {
  PopMsgView: (): PopMessage[] => [
    { text: '道具不足' },
    { text: '退出联盟后3小时20分钟内无法加入其他联盟，狗将们会在城堡门口等你回来' },
    { text: '已领取', position: 'middle' },
  ],
  PopRewardMsgView: (): PopMessage[] => [
    { text: '金币 ×12800', icon: 'shuzhi/gold' },
    { text: '烈焰之心 ×3', icon: 'shuzhi/flame' },
  ],
  // Compares values before and after: type 1 rises by 12,600 and type 3 falls by 500, while the
  // types 2 and 11 appear only afterwards.
  PopAttrView: (): AttributeChangeList => ({
    changes: findAttributeChanges(
      [
        [1, 12000],
        [3, 8000],
      ],
      [
        [1, 24600],
        [2, 310000],
        [3, 7500],
        [11, 350],
      ],
    ),
    area: { x: 0, y: 0, width: 0, height: 0 },
    columns: 2,
  }),
  // `engine.root` is read when the sample is opened, not while this module loads.
  TooltipView: (): Tooltip => ({
    text: '达到20级后开放，快去升级吧',
    control: engine.root,
    type: TooltipType.Above,
  }),
} satisfies Samples;
