import { afterEach, beforeEach, expect, test } from 'vitest';
import '#component/registerComponents';
import { label, type NodeOptions, type NodeSpec, node, row, scroller, sprite } from '#component/kit';
import { createViewHarness, type ViewHarness } from '../../harness/ViewHarness';
import { findTextFaults } from './textFaults';

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
});
afterEach(() => harness.end());

const cardNode = (name: string, nodeOptions: NodeOptions, children: NodeSpec[] = []): NodeSpec => ({
  ...sprite(name, '', nodeOptions, { type: 'sliced', source: 'resources/ui/common/panel/card' }),
  children,
});
const cardWith = (...children: NodeSpec[]) => cardNode('card', { size: [400, 200] }, children);
const textLabel = (name: string, options = {}) => label(name, '狗将集结', { style: { size: 24 }, ...options });

test.each<[fault: string, tree: NodeSpec, expected: string[]]>([
  ['none', cardWith(textLabel('fine')), []],
  [
    'a text that its scaled-down parent makes too small',
    { ...cardWith(textLabel('tiny')), scale: 0.7 },
    ['"狗将集结" (tiny) is 16.8 high'],
  ],
  [
    'a text that shrinks to fit',
    cardWith(textLabel('squeezed', { size: [60, 30] })),
    ['"狗将集结" (squeezed) is 15.0 high'],
  ],
  [
    'a text beyond the edge of the screen',
    cardWith(textLabel('lost', { at: [330, 0] })),
    ['"狗将集结" (lost) is cut off'],
  ],
  [
    'a row that is wider than its list',
    cardWith(scroller('list', { size: [90, 180] }, row('rows', { size: [90, 40] }, [textLabel('wide')]))),
    ['"狗将集结" (wide) is cut off'],
  ],
  [
    'a text under another one',
    cardWith(textLabel('under'), textLabel('upper', { at: [30, 10] })),
    ['"狗将集结" (under) lies under "狗将集结"'],
  ],
  [
    'a text under a picture',
    cardWith(textLabel('below'), cardNode('next', { at: [0, -30], size: [300, 60] })),
    ['"狗将集结" (below) lies under the picture "next"'],
  ],
  [
    'a text colour that hardly differs from the background',
    cardWith(textLabel('pale', { style: { size: 24, color: 0xedc199 } })),
    ['"狗将集结" (pale) has a contrast of 1.6'],
  ],
  [
    'an outline that hardly differs from the text colour',
    node('place', {}, [
      textLabel('blot', { style: { size: 24, color: 0xffffff, outline: 3, outlineColor: 0xeeeeee } }),
    ]),
    ['"狗将集结" (blot) has a contrast of 1.2'],
  ],
])('reports %s', async (_, nodeSpec, expected) => {
  harness.add(nodeSpec);
  await harness.waitUntilIdle();
  expect(findTextFaults()).toEqual(expected);
});
