import type { GiftKey } from '#rules/activities/liveStream';

/** What viewers send the host, each with the effect that it plays. */
export const GIFTS: Readonly<Record<GiftKey, { readonly name: string; readonly effect: string }>> = {
  fw: { name: '飞吻', effect: 'ui_liwu_feiwen' },
  xh: { name: '鲜花', effect: 'ui_liwu_xianhua' },
  yh: { name: '烟花', effect: 'ui_liwu_yanhua' },
  pc: { name: '跑车', effect: 'ui_liwu_paoche' },
  hj: { name: '火箭', effect: 'ui_liwu_huojian' },
};
