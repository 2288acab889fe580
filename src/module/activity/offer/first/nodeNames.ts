/*
 * Node names by role, shared by the first recharge panel and its layout.
 */
import type { GiftNodeNames } from '../giftNodeNames';

export const FIRST_RECHARGE_NODE_NAMES = {
  close: 'closeBtn',
  buy: 'buyBtn',
  rewards: 'todayList',
  time: 'timeTxt',
} as const satisfies GiftNodeNames;
