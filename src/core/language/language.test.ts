import { expect, test } from 'vitest';
import { LaMgr } from './LaMgr';
import { LanguageType } from './LanguageType';
import { LanguageUtils } from './LanguageUtils';

test.each([
  ['cn', 8, 1, '8折'],
  ['cn', 85, 1, '85折'],
  ['cn', 80, 2, '8'],
  ['en', 8, 0, '20%'],
  ['en', 80, 9, '20%'],
  ['en', 85, 0, '15%'],
  ['TW', 8.5, 0, '15%'],
  ['', 8, 0, '0%'],
])('discount in language "%s": %d in style %i is %s', (language, value, style, text) => {
  const utils = new LanguageUtils();
  utils._language = language;
  expect(utils.getPriceDiscountByLan(value, style)).toBe(text);
});

test.each([
  ['', 0, '6元'],
  ['cn', 0, '元6'],
  ['gko', 0, '6元'],
  ['gTW', 0, '元6'],
  ['en', 0, '6元'],
  ['en', 1, '元6'],
  ['cn', 1, '元6'],
])('a price in "%s" with currency order %i is %s', (language, order, text) => {
  const utils = new LanguageUtils();
  utils._language = language;
  utils._currencyOrder = order;
  expect(utils.getPriceTextByLan(6, '元')).toBe(text);
});

test('texts come from the parser once it is set', () => {
  const texts = new LaMgr();
  texts.type = LanguageType.Chinese;
  expect([texts.get('a'), texts.type]).toEqual(['Unknow:a', LanguageType.Default]);
  class Parser {
    type = LanguageType.Default;
    get = (key: string) => `${key} ${this.type}`;
  }
  texts.init(Parser, LanguageType.Chinese);
  expect([texts.get('a'), texts.type]).toEqual(['a 1', LanguageType.Chinese]);
});
