// Cuts outlines of single characters out of the lettering font and adds them to content/art/glyphs.json,
// so that pictures with words can be drawn on a machine without any Chinese font:
// node tools/run.mjs glyphs 胜利
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';

const FONT_FILE = '/usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc';
const GLYPHS_FILE = 'content/art/glyphs.json';

if (!existsSync(FONT_FILE)) throw new Error(`${FONT_FILE} is missing: install the package fonts-noto-cjk.`);

const glyphs: Record<string, string> = JSON.parse(readFileSync(GLYPHS_FILE, 'utf8'));
for (const char of process.argv.slice(3).join('')) glyphs[char] = readOutline(char);
const sortedGlyphs = Object.fromEntries(Object.entries(glyphs).sort(([a], [b]) => (a < b ? -1 : 1)));
writeFileSync(GLYPHS_FILE, `${JSON.stringify(sortedGlyphs, null, 2)}\n`);

/** Returns width and outline of a character at font size 1000, with its baseline at 0. */
function readOutline(char: string) {
  // The character is drawn twice: the distance between the two outlines is its width.
  const text = `&#${char.codePointAt(0)};`.repeat(2);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1"><text font-size="1000" font-weight="700" font-family="Noto Sans CJK SC">${text}</text></svg>`;
  const outline = new Resvg(svg, { font: { loadSystemFonts: false, fontFiles: [FONT_FILE] } })
    .toString()
    .match(/ d="([^"]+)"/);
  if (!outline) throw new Error(`The font has no "${char}".`);
  const pathCommands = outline[1].match(/[A-Z][^A-Z]*/g) ?? [];
  const firstOutline = pathCommands.slice(0, pathCommands.length / 2);
  const advance = startXOf(pathCommands[firstOutline.length]) - startXOf(pathCommands[0]);
  return `${advance} ${firstOutline.map((command) => command[0] + command.slice(1).trim()).join('')}`;
}

function startXOf(command = '') {
  return Number(command.split(' ')[1]);
}
