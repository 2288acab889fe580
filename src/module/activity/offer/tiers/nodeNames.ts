import type { GiftNodeNames } from '../giftNodeNames';

export const TIER_NODE_NAMES = {
  close: 'closeBtn',
  buy: 'btn_get',
  rewards: 'todayList',
  time: 'timeTxt',
} as const satisfies GiftNodeNames;

/** Total payments that the tiers require, in yuan. The names of the tiers' buttons contain these amounts. */
export const TIER_SUMS = [6, 30, 100, 200] as const;
