import { afterEach, beforeEach, expect, test } from 'vitest';
import '#component/register';
import { label, type NodeOptions, type NodeSpec, node, row, scroller, sprite } from '#component/kit';
import { createViewHarness, type ViewHarness } from '../../harness/ViewHarness';
import { findTextFaults } from './textFaults';

let play: ViewHarness;
beforeEach(() => {
  play = createViewHarness();
});
afterEach(() => play.end());

const card = (name: string, spot: NodeOptions, children: NodeSpec[] = []): NodeSpec => ({
  ...sprite(name, '', spot, { type: 'sliced', source: 'resources/ui/common/panel/card' }),
  children,
});
const onCard = (...children: NodeSpec[]) => card('card', { size: [400, 200] }, children);
const words = (name: string, options = {}) => label(name, '狗将集结', { style: { size: 24 }, ...options });

test.each<[fault: string, tree: NodeSpec, expected: string[]]>([
  ['none', onCard(words('fine')), []],
  [
    'a text that its scaled-down parent makes too small',
    { ...onCard(words('tiny')), scale: 0.7 },
    ['"狗将集结" (tiny) is 16.8 high'],
  ],
  ['a text that shrinks to fit', onCard(words('squeezed', { size: [60, 30] })), ['"狗将集结" (squeezed) is 15.0 high']],
  ['a text beyond the edge of the screen', onCard(words('lost', { at: [330, 0] })), ['"狗将集结" (lost) is cut off']],
  [
    'a row that is wider than its list',
    onCard(scroller('list', { size: [90, 180] }, row('rows', { size: [90, 40] }, [words('wide')]))),
    ['"狗将集结" (wide) is cut off'],
  ],
  [
    'a text under another one',
    onCard(words('under'), words('upper', { at: [30, 10] })),
    ['"狗将集结" (under) lies under "狗将集结"'],
  ],
  [
    'a text under a picture',
    onCard(words('below'), card('next', { at: [0, -30], size: [300, 60] })),
    ['"狗将集结" (below) lies under the picture "next"'],
  ],
  [
    'a text colour that hardly differs from the background',
    onCard(words('pale', { style: { size: 24, color: 0xedc199 } })),
    ['"狗将集结" (pale) has a contrast of 1.6'],
  ],
  [
    'an outline that hardly differs from the text colour',
    node('place', {}, [words('blot', { style: { size: 24, color: 0xffffff, outline: 3, outlineColor: 0xeeeeee } })]),
    ['"狗将集结" (blot) has a contrast of 1.2'],
  ],
])('reports %s', async (_, tree, expected) => {
  play.add(tree);
  await play.waitUntilIdle();
  expect(findTextFaults()).toEqual(expected);
});
