import type { LetterStyle, Paragraph } from './Paragraph';

type StyleChange = Partial<LetterStyle>;

/**
 * Returns the changes of style that a tag makes, or null if its values are invalid. `tagValue` is the value after the
 * tag's name.
 */
type TagReader = (tagValue: string, attributes: Record<string, string>) => StyleChange | null;

const pairedTags = new Map<string, TagReader>([
  ['color', (tagValue) => parseColorChange('color', tagValue)],
  ['size', (tagValue) => parseNumberChange('size', tagValue, 200)],
  ['b', () => ({ bold: true })],
  ['u', () => ({ isUnderlined: true })],
  ['on', (_tagValue, { click, param = '' }) => (click ? { link: { name: click, param } } : null)],
  [
    'outline',
    (_tagValue, attributes) => {
      const color = parseColorChange('outlineColor', attributes.color ?? '000000');
      const width = parseNumberChange('outlineWidth', attributes.width ?? '2', 20);
      return color && width && { ...color, ...width };
    },
  ],
]);

/** Tags without a closing tag. Each one inserts a letter. */
const singleTags = new Map<string, { letter: string; read: TagReader }>([
  ['br', { letter: '\n', read: () => ({}) }],
  ['img', { letter: '\ufffc', read: (_tagValue, attributes) => parsePictureChange(attributes) }],
]);

const TAG_ALIASES = new Map([['c', 'color']]);

const TAG_PATTERN = /<(\/?)([a-z]+)(?:=([^\s<>"]+))?((?:\s+\w+=(?:"[^"]*"|[^\s<>"]+))*)\s*\/?>/g;
const ATTRIBUTE_PATTERN = /(\w+)=(?:"([^"]*)"|(\S+))/g;

/**
 * Reads markup into `paragraph`. Invalid tags are shown as plain text. A tag that is never closed applies to the end of
 * the text.
 */
export function readMarkup(text: string, base: LetterStyle, paragraph: Paragraph): void {
  const openTags: { name: string; change: StyleChange }[] = [];
  let style = base;
  let from = 0;
  for (const match of text.matchAll(TAG_PATTERN)) {
    const [tagText, slash, typedName, tagValue = '', values] = match;
    const name = TAG_ALIASES.get(typedName) ?? typedName;
    const singleTag = slash ? undefined : singleTags.get(name);
    const openIndex = slash ? openTags.findLastIndex((entry) => entry.name === name) : -1;
    const change = slash ? null : (singleTag?.read ?? pairedTags.get(name))?.(tagValue, readAttributes(values));
    if (!change && openIndex < 0) continue;

    paragraph.add(unescapeMarkup(text.slice(from, match.index)), style);
    from = match.index + tagText.length;
    if (singleTag) {
      paragraph.add(singleTag.letter, { ...style, ...change });
      continue;
    }
    if (change) openTags.push({ name, change });
    else openTags.splice(openIndex, 1);
    style = Object.assign({}, base, ...openTags.map((entry) => entry.change));
  }
  paragraph.add(unescapeMarkup(text.slice(from)), style);
}

const ENTITY_OF_CHARACTER: Record<string, string> = { '<': '&lt;', '>': '&gt;', '"': '&quot;', '&': '&amp;' };
const CHARACTER_OF_ENTITY = Object.fromEntries(
  Object.entries(ENTITY_OF_CHARACTER).map(([character, code]) => [code, character]),
);

/** Escapes a text for use in markup, also as the quoted value of a tag. */
export const escapeMarkup = (text: string): string =>
  text.replace(/[<>"&]/g, (character) => ENTITY_OF_CHARACTER[character]);

type PlaceholderValue = string | number;

/**
 * Fills placeholders such as `{0}` or `{name}` in markup. Values are escaped, since players have typed some of them.
 * Placeholders without a value stay.
 */
export function fillMarkup(
  template: string,
  values: readonly PlaceholderValue[] | Readonly<Record<string, PlaceholderValue>>,
): string {
  const valuesByName = new Map(Object.entries<PlaceholderValue>(values));
  return template.replace(/\{(\w+)\}/g, (placeholder, key) =>
    valuesByName.has(key) ? escapeMarkup(String(valuesByName.get(key))) : placeholder,
  );
}

/** Returns the text of markup without its tags, for places that don't support them. */
export const stripMarkup = (markup: string): string => unescapeMarkup(markup.replace(TAG_PATTERN, ''));

const unescapeMarkup = (text: string): string =>
  text.replace(/&(?:lt|gt|quot|amp);/g, (code) => CHARACTER_OF_ENTITY[code]);

function readAttributes(values: string): Record<string, string> {
  const attributes: Record<string, string> = {};
  for (const [, name, quoted, unquoted] of values.matchAll(ATTRIBUTE_PATTERN))
    attributes[name] = unescapeMarkup(quoted ?? unquoted);
  return attributes;
}

function parseColorChange(name: 'color' | 'outlineColor', value: string): StyleChange | null {
  const [, digits] = value.match(/^#?([0-9a-f]{6})$/i) ?? [];
  return digits ? { [name]: Number.parseInt(digits, 16) } : null;
}

function parseNumberChange(name: 'size' | 'outlineWidth', value: string, max: number): StyleChange | null {
  const number = Number.parseFloat(value);
  return number > 0 && number <= max ? { [name]: number } : null;
}

/** Reads the attributes of a picture tag. A missing width or height is taken from the loaded picture. */
function parsePictureChange({ src, width = '0', height = '0' }: Record<string, string>): StyleChange | null {
  const size = [Number.parseFloat(width), Number.parseFloat(height)];
  if (!src || !size.every((side) => side >= 0 && side <= 1024)) return null;
  return { picture: { path: src, width: size[0], height: size[1], frame: null }, isUnderlined: false };
}
