/*
 * Tests labels and rich texts through what they lay out: node sizes, letters per line, styles,
 * links and pictures. Two subclasses open up the protected paragraph for this. Without a DOM,
 * widths come from the fixed table, where a Chinese letter is as wide as the font size and a digit
 * 0.59 of it, so the expected numbers can be worked out by hand.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Log } from '../base/Log';
import { engine } from '../frame/Engine';
import { pointer } from '../input/Pointer';
import { clone } from '../scene/clone';
import { Node, NodeEvent } from '../scene/Node';
import { Label } from './Label';
import { escapeMarkup, fillMarkup } from './markup';
import { LINK_TAPPED_EVENT, RichText } from './RichText';

/** Exposes the letters and styles that a rich text would draw. */
class InspectableText extends RichText {
  get letters(): string {
    this.measure();
    return String.fromCodePoint(...this.paragraph.codes.slice(0, this.paragraph.letterCount));
  }
  styleAt(index: number) {
    this.measure();
    return this.paragraph.styles[index];
  }
}

/**
 * Unlike the getters above, these don't measure first. They show the last layout, so a test calls
 * engine.step after a change and before it reads them.
 */
class InspectableLabel extends Label {
  get lines(): number[] {
    return this.paragraph.lines.slice(0, this.paragraph.lineCount).map(({ start, end }) => end - start);
  }
  get lastLetter(): string {
    const { codes, lines, lineCount } = this.paragraph;
    return String.fromCodePoint(codes[lines[lineCount - 1].end - 1]);
  }
  get scale(): number {
    return this.paragraph.scale;
  }
}

afterEach(() => {
  Log.setSink(null);
  engine.root.destroyAllChildren();
  engine.step(0);
});

function addText<T extends Label | RichText>(type: new () => T, settings: Partial<T>): T {
  const node = new Node('text');
  engine.root.addChild(node);
  return node.addComponent(type, settings);
}

const sizeOf = ({ node }: Label | RichText) => [Math.round(node.width), Math.round(node.height)];

test('a label has the size of its text as soon as it is read, even outside the scene', () => {
  const label = new Node().addComponent(Label, { string: '狗粮', fontSize: 20 });
  expect(sizeOf(label)).toEqual([40, 26]);
  label.string = '狗\n粮 12';
  label.lineHeight = 30;
  // The second line is the wider one: 20 + 4.54 for the space + 2 × 11.8 = 48.14, rounded to 48.
  // Two lines of 30 give the height.
  expect(sizeOf(label)).toEqual([48, 60]);
  label.overflow = 'resize-height';
  label.node.width = 20;
  label.string = '一二三';
  expect(sizeOf(label)).toEqual([20, 90]);
});

test('letters shrink or are left out if the node keeps its size', () => {
  const label = addText(InspectableLabel, { string: '一二三四五六', fontSize: 20, overflow: 'shrink' });
  label.node.setSize(60, 20);
  engine.step(0);
  // Six letters need 120 pixels and the node has 60, so one line fits at half size.
  expect([sizeOf(label), label.lines, label.scale]).toEqual([[60, 20], [6], 0.5]);
  // Two lines would fit, but a number is never split.
  label.string = '1234567890';
  label.node.setSize(60, 60);
  engine.step(0);
  // The ten digits are 118 wide. The expected scale lies just below 60 / 118, about 0.508.
  expect([label.lines, label.scale]).toEqual([[10], 0.5]);
  label.string = '一二三四五六';
  label.overflow = 'clamp';
  label.node.setSize(60, 20);
  engine.step(0);
  expect([label.lines, label.scale]).toEqual([[3], 1]);
  label.node.setSize(40, 60);
  engine.step(0);
  // Each line holds two letters of 20. Two lines take 52 of the 60 pixels and a third would need
  // 78, so the last two letters are dropped.
  expect(label.lines).toEqual([2, 2]);
  label.overflow = 'ellipsis';
  engine.step(0);
  // The ellipsis takes the place of a letter, so the line lengths stay the same.
  expect([label.lines, label.lastLetter]).toEqual([[2, 2], '…']);
  label.node.setSize(120, 20);
  engine.step(0);
  // At 120 pixels all six letters fit exactly, and the ellipsis must be gone again.
  expect([label.lines, label.lastLetter]).toEqual([[6], '六']);
});

test('showNumber gives the same size and text as setting the number as text', () => {
  const label = new Node().addComponent(Label);
  const text = new Node().addComponent(Label);
  for (const number of [0, 7, 10, 12345, -908, 9007199254740991, 1.5, Number.NaN]) {
    label.showNumber(number);
    text.string = String(number);
    expect([label.node.width, label.string]).toEqual([text.node.width, text.string]);
  }
  label.showNumber(42);
  // A clone must carry over a text that was set as a number, too.
  expect(clone(label.node).getComponent(Label)!.string).toBe('42');
});

test('tags change the letters between them, even if closed in another order', () => {
  const text = new Node().addComponent(InspectableText, { color: 0x111111 });
  text.string = '<outline color=4d2d18 width=3><color=#ffdf99>甲<size=30>乙</c>丙</outline></size><b><u>丁';
  expect(text.letters).toBe('甲乙丙丁');
  // Closing "c" ends only the colour, since "c" is an alias of "color". The size opened inside it
  // lives on, so the third letter has the base colour but size 30.
  expect(text.styleAt(0)).toMatchObject({ color: 0xffdf99, outlineColor: 0x4d2d18, outlineWidth: 3, size: 24 });
  expect(text.styleAt(1)).toMatchObject({ color: 0xffdf99, size: 30 });
  expect(text.styleAt(2)).toMatchObject({ color: 0x111111, size: 30, outlineWidth: 3 });
  expect(text.styleAt(3)).toMatchObject({ size: 24, outlineWidth: 0, isUnderlined: true });
});

// The "constructor" tag checks the lookup of tag names: a Map has no inherited entries, whereas a
// plain object would find its own constructor there.
test.each([
  'a < b > c',
  '<color=red>x',
  '<color=#12345>x',
  '</color>x',
  '<constructor>x</constructor>',
  '<size=999999>x',
  '<on param="1">x',
  '<img width=3/>',
  '<img src="a" width=-3 height=9/>',
  '<color=#ffffff',
  '<on click="',
])('shows the invalid markup %s as plain text, also after escaping', (typed) => {
  const text = new Node().addComponent(InspectableText, { string: typed });
  expect(text.letters).toBe(typed);
  text.string = `<b>${escapeMarkup(`<b>${typed}</b> &amp; "`)}</b>`;
  expect(text.letters).toBe(`<b>${typed}</b> &amp; "`);
  // Placeholders are replaced in a single pass, so a value that reads "{name}" is not filled in
  // again. "{1}" has no value and stays.
  text.string = fillMarkup('<b>{name}</b>：{0}，{1}', { name: typed, 0: '{name}' });
  expect(text.letters).toBe(`${typed}：{name}，{1}`);
});

test('a tapped link reports its name and parameter', () => {
  const text = addText(RichText, { fontSize: 20 });
  const tappedLinks: unknown[] = [];
  text.node.on(LINK_TAPPED_EVENT, (...link) => tappedLinks.push(link));
  text.string = '加入<u><on click="onLinkJump" param="[2,7,4010]"><color=#37702a>联盟</color></on></u>吧';
  engine.step(0);
  // Five letters of 20 centred on the node span −50 to 50, and the link covers −10 to 30. So the
  // taps at −5 and 15 hit it and the outer two miss.
  for (const x of [-40, -5, 15, 40]) {
    pointer.down(x, 0);
    pointer.up(x, 0);
  }
  expect(tappedLinks).toEqual([
    ['onLinkJump', '[2,7,4010]'],
    ['onLinkJump', '[2,7,4010]'],
  ]);
  text.string = '加入';
  engine.step(0);
  expect(text.linkAt(0, 0)).toBeNull();
});

test('a missing picture keeps its space and is logged once', async () => {
  const lines: unknown[] = [];
  Log.setSink((_level, values) => lines.push(values[0]));
  const text = addText(RichText, { string: '<img src="chat/ui/x" width=26 height=40 />汪', fontSize: 20 });
  engine.step(0);
  await vi.waitFor(() => expect(lines).toHaveLength(1));
  // A new colour makes the text lay itself out again, which must not log the missing picture a
  // second time.
  text.color = 0;
  engine.step(0);
  expect(sizeOf(text)).toEqual([46, 40]);
  expect(lines).toEqual(['A text lacks its picture chat/ui/x:']);
});

test('a speech bubble that wraps only long texts gets its final size within one frame', () => {
  const text = addText(RichText, { fontSize: 20 });
  const bubble = new Node('bubble');
  text.node.on(NodeEvent.SizeChanged, () => {
    // The comparison includes 100 because the wrapped text is exactly 100 wide. With ">" the limit
    // would jump back to 0 and the two sizes would alternate.
    const limit = text.node.width >= 100 ? 100 : 0;
    if (text.maxWidth !== limit) text.maxWidth = limit;
    else bubble.setSize(text.node.width + 30, text.node.height + 15);
  });
  text.string = '一二三四五六七';
  engine.step(0);
  // Seven letters are 140 wide, so they wrap at 100 into two lines of 26: 100 + 30 and 52 + 15.
  expect([bubble.width, bubble.height]).toEqual([130, 67]);
  text.maxWidth = 0;
  text.string = '一二三';
  engine.step(0);
  expect([bubble.width, bubble.height]).toEqual([90, 41]);
});
