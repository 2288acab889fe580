/*
 * Checks how sent data is merged over the defaults: an object becomes a list only where the
 * default is a list, and null keeps the default.
 */
import { expect, test } from 'vitest';
import { EMPTY_DATA, fillDefaults } from './emptyData';

// `[0, 2]` stays whole because its first entry is a number, not an empty object.
test.each([
  ['a list', { targeted: [3, 5] }, { targeted: [3, 5] }],
  [
    'an object with numbered entries',
    { tasks: { 1: { code: 7 }, 2: { code: 9 } } },
    { tasks: [{ code: 7 }, { code: 9 }] },
  ],
  ['an empty object', { targeted: {}, tasks: {} }, {}],
  ['a list with one empty entry', { giftTargeted: [[]], rechargeTargeted: [null] }, {}],
  ['null', { targeted: null, level: null }, {}],
  ['JSON', { targeted: '[3]' }, { targeted: '[3]' }],
  ['a list that begins with 0', { zMap: [0, 2] }, { zMap: [0, 2] }],
])('reads the data when a list is sent as %s', (_, sent, expected) => {
  expect(fillDefaults(sent)).toEqual({ ...EMPTY_DATA, ...expected });
});

// The default `{}` replaces the empty list; otherwise the result would be `[1]`, without the key
// 11.
test('keeps an object as it is if the activity expects an object', () => {
  expect(fillDefaults({ targeted: { 11: 1 } }, { targeted: {} })).toEqual({ ...EMPTY_DATA, targeted: { 11: 1 } });
});
