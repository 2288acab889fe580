import { expect, test } from 'vitest';
import { defaultFont } from './fonts';
import { type LetterStyle, Paragraph } from './Paragraph';

const style: LetterStyle = {
  font: defaultFont,
  size: 10,
  bold: true,
  color: 0,
  outlineColor: 0,
  outlineWidth: 0,
  isUnderlined: false,
  link: null,
  picture: null,
};

/** Returns the lines of a text in font size 10 that is at most `maxWidth` wide. Latin letters are about 6 wide. */
function linesOf(text: string, maxWidth: number): string[] {
  const paragraph = new Paragraph();
  paragraph.add(text, style);
  paragraph.breakLines(maxWidth, 0, 10);
  return paragraph.lines
    .slice(0, paragraph.lineCount)
    .map(({ start, end }) => String.fromCodePoint(...paragraph.codes.slice(start, end)));
}

test.each([
  ['你好世界', 20, ['你好', '世界']],
  ['你好世，界', 30, ['你好', '世，界']],
  ['他说“你好”', 30, ['他说', '“你', '好”']],
  ['你好 world 3.14元', 45, ['你好 ', 'world ', '3.14元']],
  ['a\nb\r\n\nc', 100, ['a', 'b', '', 'c']],
  ['unbreakable', 30, ['unbre', 'akabl', 'e']],
  ['！！！！！', 20, ['！！', '！！', '！']],
  ['中', 0, ['中']],
  ['', 50, ['']],
])('breaks "%s" at width %i into %j', (text, maxWidth, lines) => expect(linesOf(text, maxWidth)).toEqual(lines));
