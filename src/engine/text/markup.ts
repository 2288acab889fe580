import type { LetterStyle, Paragraph } from './Paragraph';

type Change = Partial<LetterStyle>;

/**
 * Returns the changes of style that a tag makes, or null if its values are invalid. `tagValue` is the value after the
 * tag's name.
 */
type TagReader = (own: string, named: Record<string, string>) => Change | null;

const pairs = new Map<string, TagReader>([
  ['color', (own) => withColor('color', own)],
  ['size', (own) => withNumber('size', own, 200)],
  ['b', () => ({ bold: true })],
  ['u', () => ({ isUnderlined: true })],
  ['on', (_own, { click, param = '' }) => (click ? { link: { name: click, param } } : null)],
  [
    'outline',
    (_own, named) => {
      const color = withColor('outlineColor', named.color ?? '000000');
      const width = withNumber('outlineWidth', named.width ?? '2', 20);
      return color && width && { ...color, ...width };
    },
  ],
]);

/** Tags that insert a letter. */
const singles = new Map<string, { letter: string; read: TagReader }>([
  ['br', { letter: '\n', read: () => ({}) }],
  ['img', { letter: '\ufffc', read: (_own, named) => withPicture(named) }],
]);

const shortNames = new Map([['c', 'color']]);

const tag = /<(\/?)([a-z]+)(?:=([^\s<>"]+))?((?:\s+\w+=(?:"[^"]*"|[^\s<>"]+))*)\s*\/?>/g;
const namedValue = /(\w+)=(?:"([^"]*)"|(\S+))/g;

/** Reads markup into `paragraph`. Invalid tags are shown as typed. A tag that is never closed applies to the end. */
export function readMarkup(text: string, base: LetterStyle, paragraph: Paragraph): void {
  const open: { name: string; change: Change }[] = [];
  let style = base;
  let from = 0;
  for (const match of text.matchAll(tag)) {
    const [whole, slash, written, own = '', values] = match;
    const name = shortNames.get(written) ?? written;
    const single = slash ? undefined : singles.get(name);
    const opened = slash ? open.findLastIndex((entry) => entry.name === name) : -1;
    const change = slash ? null : (single?.read ?? pairs.get(name))?.(own, readValues(values));
    if (!change && opened < 0) continue;

    paragraph.add(unescapeMarkup(text.slice(from, match.index)), style);
    from = match.index + whole.length;
    if (single) {
      paragraph.add(single.letter, { ...style, ...change });
      continue;
    }
    if (change) open.push({ name, change });
    else open.splice(opened, 1);
    style = Object.assign({}, base, ...open.map((entry) => entry.change));
  }
  paragraph.add(unescapeMarkup(text.slice(from)), style);
}

const codeOf: Record<string, string> = { '<': '&lt;', '>': '&gt;', '"': '&quot;', '&': '&amp;' };
const signOf = Object.fromEntries(Object.entries(codeOf).map(([sign, code]) => [code, sign]));

/** Escapes a text for use in markup, also as the quoted value of a tag. */
export const escapeMarkup = (text: string): string => text.replace(/[<>"&]/g, (sign) => codeOf[sign]);

type Value = string | number;

/**
 * Fills placeholders such as `{0}` or `{name}` in markup. Values are escaped, since players have typed some of them.
 * Placeholders without a value stay.
 */
export function fillMarkup(sentence: string, values: readonly Value[] | Readonly<Record<string, Value>>): string {
  const filled = new Map(Object.entries<Value>(values));
  return sentence.replace(/\{(\w+)\}/g, (place, key) =>
    filled.has(key) ? escapeMarkup(String(filled.get(key))) : place,
  );
}

/** Returns the text of markup without its tags, for places that don't support them. */
export const plainText = (markup: string): string => unescapeMarkup(markup.replace(tag, ''));

const unescapeMarkup = (text: string): string => text.replace(/&(?:lt|gt|quot|amp);/g, (code) => signOf[code]);

function readValues(values: string): Record<string, string> {
  const named: Record<string, string> = {};
  for (const [, name, quoted, bare] of values.matchAll(namedValue)) named[name] = unescapeMarkup(quoted ?? bare);
  return named;
}

function withColor(name: 'color' | 'outlineColor', value: string): Change | null {
  const [, digits] = value.match(/^#?([0-9a-f]{6})$/i) ?? [];
  return digits ? { [name]: Number.parseInt(digits, 16) } : null;
}

function withNumber(name: 'size' | 'outlineWidth', value: string, most: number): Change | null {
  const number = Number.parseFloat(value);
  return number > 0 && number <= most ? { [name]: number } : null;
}

/** Without a width or height, that of the loaded picture is used. */
function withPicture({ src, width = '0', height = '0' }: Record<string, string>): Change | null {
  const size = [Number.parseFloat(width), Number.parseFloat(height)];
  if (!src || !size.every((side) => side >= 0 && side <= 1024)) return null;
  return { picture: { path: src, width: size[0], height: size[1], frame: null }, isUnderlined: false };
}
