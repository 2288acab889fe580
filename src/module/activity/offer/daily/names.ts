/*
 * Maps the roles of a gift screen to literal node names.
 */
import type { GiftNames } from '../giftNames';

export const DAILY_NAMES = {
  close: 'closeBtn',
  buy: 'buyBtn',
  rewards: 'rewardList',
  time: 'timeTxt',
} as const satisfies GiftNames;
