/*
 * Node names by role, shared by the daily panel and its layout.
 */
import type { GiftNodeNames } from '../giftNodeNames';

export const DAILY_NODE_NAMES = {
  close: 'closeBtn',
  buy: 'buyBtn',
  rewards: 'rewardList',
  time: 'timeTxt',
} as const satisfies GiftNodeNames;
