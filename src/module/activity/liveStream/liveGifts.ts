import { AudioConfig } from '#define/AudioConfig';
import type { GiftKey } from '#rules/activities/liveStream';

interface Gift {
  readonly name: string;
  readonly effect: string;
  readonly sound: AudioConfig;
}

/** Gifts that viewers can send to the host, with their effects. */
export const GIFTS: Readonly<Record<GiftKey, Gift>> = {
  fw: { name: '飞吻', effect: 'ui_liwu_feiwen', sound: AudioConfig.GiftKiss },
  xh: { name: '鲜花', effect: 'ui_liwu_xianhua', sound: AudioConfig.GiftFlowers },
  yh: { name: '烟花', effect: 'ui_liwu_yanhua', sound: AudioConfig.GiftFireworks },
  pc: { name: '跑车', effect: 'ui_liwu_paoche', sound: AudioConfig.GiftCar },
  hj: { name: '火箭', effect: 'ui_liwu_huojian', sound: AudioConfig.GiftRocket },
};
