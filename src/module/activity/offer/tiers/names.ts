import type { GiftNames } from '../giftNames';

export const TIER_NAMES = {
  close: 'closeBtn',
  buy: 'btn_get',
  rewards: 'todayList',
  time: 'timeTxt',
} as const satisfies GiftNames;

/** Payment sums of the tiers. The buttons are named after them. */
export const SUMS = [6, 30, 100, 200] as const;
