/*
 * Maps the roles of a gift screen to literal node names.
 */
import type { GiftNames } from '../giftNames';

export const FIRST_NAMES = {
  close: 'closeBtn',
  buy: 'buyBtn',
  rewards: 'todayList',
  time: 'timeTxt',
} as const satisfies GiftNames;
