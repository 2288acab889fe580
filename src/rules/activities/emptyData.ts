import type { ActivityData, ActivityTypes, DataOf } from './types';

type NamesOf<D, V> = { [K in keyof D]-?: D[K] extends V ? K : never }[keyof D];
type DataNames<V> = { [C in keyof ActivityTypes]: NamesOf<DataOf<C>, V> }[keyof ActivityTypes];

type EmptyData = Record<DataNames<number>, 0> &
  Record<DataNames<boolean>, false> &
  Record<DataNames<readonly unknown[]>, readonly []>;

/**
 * Data of a player who hasn't done anything, with the fields of all activities. Servers may leave out values that are
 * 0, false or empty.
 */
export const EMPTY_DATA: Readonly<EmptyData> = {
  amount: 0,
  best: 0,
  buyCount: 0,
  buyDt: 0,
  curCycle: 0,
  currentId: 0,
  day: 0,
  exp: 0,
  giftDt: 0,
  grade: 0,
  id: 0,
  lDt: 0,
  layerNum: 0,
  level: 0,
  luck: 0,
  orderCode: 0,
  paid: 0,
  poollayerK: 0,
  refreshes: 0,
  roll: 0,
  round: 0,
  since: 0,
  times: 0,
  triggerDt: 0,
  isBuy: false,
  isFirst: false,
  isGift: false,
  isPurchase: false,
  oneisget: false,
  threeisget: false,
  twoisget: false,
  baseInfos: [],
  giftL: [],
  giftTargeted: [],
  goods: [],
  ready: [],
  rechargeTargeted: [],
  targeted: [],
  tasks: [],
  tools: [],
  zMap: [],
};

/**
 * Returns the list that a server sent as an object with numbered entries. Some servers send an empty list as an object
 * with one empty entry.
 */
function toList(value: object): unknown[] {
  const entries: unknown[] = Object.values(value);
  const [first] = entries;
  return typeof first === 'object' && Object.keys(first ?? {}).length === 0 ? [] : entries;
}

/**
 * Returns a player's activity data with default values for all missing fields. `activityDefaults` contains the default
 * values that are different for this activity.
 */
export function fillDefaults(sentData: object, activityDefaults: object = {}): ActivityData {
  const data: Record<string, unknown> = { ...EMPTY_DATA, ...activityDefaults };
  for (const [name, value] of Object.entries(sentData)) {
    if (value === null) continue;
    data[name] = Array.isArray(data[name]) && typeof value === 'object' ? toList(value) : value;
  }
  return data;
}
