import { expect, test } from 'vitest';
import { engine } from '#engine/frame/Engine';
import { Node } from '#engine/scene/Node';
import { GeneralConfig } from './GeneralConfig';
import { Mathf } from './Mathf';
import { MathUtils } from './MathUtils';
import { NumberFormatUtils } from './NumberFormatUtils';
import { RandomUtils } from './RandomUtils';
import { RichTextUtils } from './RichTextUtils';

const ATTACK = 1;
const CRITICAL = 11;

test.each([
  { type: CRITICAL, value: 1234, decimals: 2, shown: '12.34%' },
  { type: CRITICAL, value: 1234, decimals: 0, shown: '12%' },
  { type: CRITICAL, value: 435, decimals: 2, shown: '4.35%' },
  { type: CRITICAL, value: 439, decimals: 1, shown: '4.3%' },
  { type: ATTACK, value: 123456, decimals: 2, shown: '1234' },
  { type: ATTACK, value: 0, decimals: 2, shown: '0' },
  { type: CRITICAL, value: -50, decimals: 2, shown: '0%' },
  { type: CRITICAL, value: undefined, decimals: 2, shown: '0%' },
])('attribute $type of $value with $decimals decimals shows $shown', ({ type, value, decimals, shown }) => {
  expect(GeneralConfig.getAttrValueStr(type, value, decimals)).toBe(shown);
});

test('names and types of attributes', () => {
  expect([1, 2, 3, 999].map(GeneralConfig.getAttrName)).toEqual(['攻击', '生命', '防御', 'key error']);
  expect([1000, 1001].map(GeneralConfig.isWholeAttrType)).toEqual([false, true]);
});

test('adds up two lists of attributes', () => {
  const sum = GeneralConfig.AttrAddAttr(
    [
      [2, '5'],
      [1, '8'],
      [1, '3'],
    ],
    [
      [1, '4'],
      [7, 2.9],
    ],
  );
  expect(sum).toEqual([
    [1, 7],
    [2, 5],
    [7, 2],
  ]);
});

test.each([
  [0, 0, 'xingxing', -10],
  [5, 5, 'xingxing', -10],
  [6, 1, 'xxzi', -10],
  [20, 5, 'xxhong', -10],
  [21, 1, 'dxxjin', -27],
  [40, 5, 'dxxhong', -27],
  [41, 1, 'xingxing', -27],
])('%i stars are shown as %i × %s', (stars, num, image, gap) => {
  const src = `resources/ui/common/star/common_img_${image}`;
  expect(GeneralConfig.getHeroStarInfo(stars)).toEqual({ num, src });
  expect(GeneralConfig.getHeroStarGapForBaseItem(stars)).toBe(gap);
});

test('a detail pop-up is above its opener, below it near the top, and always inside the screen', () => {
  const node = new Node();
  node.setSize(400, 300);
  node.setAnchor(0, 1);
  const parent = new Node();
  parent.setPosition(0, 50);
  parent.addChild(node);
  engine.root.addChild(parent);
  const { height } = engine.viewport;
  const placePopup = (x: number, y: number) => {
    GeneralConfig.setItemDetailViewPos({ x, y, width: 100, height: 100 }, node);
    const { x: left, y: bottom } = node.worldRect();
    return [left, bottom];
  };
  expect(placePopup(-50, 0)).toEqual([-200, 112]);
  expect(placePopup(-50, height / 2 - 120)).toEqual([-200, height / 2 - 120 - 312]);
  expect(placePopup(300, 0)).toEqual([720 / 2 - 12 - 400, 112]);
  parent.destroy();
});

test.each([
  [0, '0'],
  [9999, '9999'],
  [36000, '3.6万'],
  [100000, '10万'],
  [123999, '12.3万'],
  [1234567, '123万'],
  [99999999, '9999万'],
  [105000000, '1.05亿'],
  [2.5e12, '2.5万亿'],
  [-123456, '-12.3万'],
  [12.7, '12'],
])('%d is shortened to %s', (value, text) => {
  expect(NumberFormatUtils.formatNumStyle1(value)).toBe(text);
});

test.each([
  [0, '零'],
  [7, '七'],
  [10, '十'],
  [12, '十二'],
  [20, '二十'],
  [105, '一百零五'],
  [110, '一百一十'],
  [2024, '二千零二十四'],
  [10000, '一万'],
  [200030, '二十万零三十'],
  [100000000, '一亿'],
])('%d in Chinese numerals is %s', (value, text) => {
  expect(MathUtils.formatNumToCharacter(value)).toBe(text);
});

test('Bézier curves, clamping, interpolation and rounding', () => {
  expect(Mathf.bezier2({ x: 0, y: 0 }, { x: 10, y: 20 }, { x: 20, y: 0 }, 0.5)).toEqual({ x: 10, y: 10 });
  expect([Mathf.clamp(5, 0, 3), Mathf.lerp(10, 20, 0.25)]).toEqual([3, 12.5]);
  expect([Mathf.floor(4.35, 2), Mathf.floor(-1.5), Mathf.floor(1.999, 2)]).toEqual([4.35, -2, 1.99]);
});

test('random integers include both ends', () => {
  const seen = new Set(Array.from({ length: 300 }, () => RandomUtils.getRandomInt(2, 4)));
  expect([...seen].sort()).toEqual([2, 3, 4]);
  expect(RandomUtils.getRandomInt(0, 0)).toBe(0);
});

test('builds markup for text and pictures', () => {
  expect(RichTextUtils.getText('x3', 28, 0x0300ff)).toBe('<size=28><color=#0300ff>x3</color></size>');
  expect(RichTextUtils.getImage('shuzhi/a"b', 'center', 30, 20)).toBe(
    '<img src="shuzhi/a&quot;b" align=center width=30 height=20/>',
  );
});
