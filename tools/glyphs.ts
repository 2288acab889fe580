// Cuts outlines of single characters out of the lettering font and adds them to content/art/glyphs.json,
// so that pictures with words can be drawn on a machine without any Chinese font:
// node tools/run.mjs glyphs 胜利
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';

const FONT = '/usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc';
const FILE = 'content/art/glyphs.json';

if (!existsSync(FONT)) throw new Error(`${FONT} is missing: install the package fonts-noto-cjk.`);

const glyphs: Record<string, string> = JSON.parse(readFileSync(FILE, 'utf8'));
for (const char of process.argv.slice(3).join('')) glyphs[char] = cut(char);
const sorted = Object.fromEntries(Object.entries(glyphs).sort(([a], [b]) => (a < b ? -1 : 1)));
writeFileSync(FILE, `${JSON.stringify(sorted, null, 2)}\n`);

/** Returns width and outline of a character at font size 1000, with its baseline at 0. */
function cut(char: string) {
  // The character is drawn twice: the distance between the two outlines is its width.
  const text = `&#${char.codePointAt(0)};`.repeat(2);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1"><text font-size="1000" font-weight="700" font-family="Noto Sans CJK SC">${text}</text></svg>`;
  const outline = new Resvg(svg, { font: { loadSystemFonts: false, fontFiles: [FONT] } })
    .toString()
    .match(/ d="([^"]+)"/);
  if (!outline) throw new Error(`The font has no "${char}".`);
  const steps = outline[1].match(/[A-Z][^A-Z]*/g) ?? [];
  const first = steps.slice(0, steps.length / 2);
  const advance = startOf(steps[first.length]) - startOf(steps[0]);
  return `${advance} ${first.map((step) => step[0] + step.slice(1).trim()).join('')}`;
}

function startOf(step = '') {
  return Number(step.split(' ')[1]);
}
