/*
 * Checks that `getAvailablePacks` finds the same kind of result in differently shaped data,
 * without expired or bought gifts.
 */
import { expect, test } from 'vitest';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type AnyPackData, getAvailablePacks, type PackCode, type PackRow } from './packs';

/**
 * A gift that ends exactly at `NOW` is still available; one that ends at `NOW - 1` isn't.
 */
const NOW = 1000;
const CONFIG = [11, 12].map((code): PackRow => [code, 1, 0, [], 0, '', 0, 0]);

// An entry without a code takes it from the config row at its index, so entry 0 is gift 11.
test.each<[what: string, code: PackCode, data: AnyPackData, gifts: number[]]>([
  ['with their codes', Code.PassGift, { timeLimit: { 11: { endDt: NOW }, 12: { endDt: NOW - 1 } } }, [11]],
  ['in pairs', Code.NewRole, { giftL: [[12, NOW]], targeted: [] }, [12]],
  ["without codes, in the order of the config's rows", Code.NoRechargeGift, { giftL: [{ dt: NOW }] }, [11]],
  ['with a hero', Code.TriggerGifts, { giftL: [{ code: 12, dt: NOW, hero: 7 }] }, [12]],
  ['as a list of bought gifts, because all others are available', Code.CareerGift, { targeted: [11] }, [12]],
])('finds the available gifts when the server sends them %s', (_, code, data, gifts) => {
  expect(getAvailablePacks(code, { config: CONFIG, endDt: NOW }, data, NOW).map((pack) => pack.code)).toEqual(gifts);
});
