/*
 * Checks that a path without extension leads to the right kind of font: a bitmap font with its
 * picture, or a font file. The asset store reads from memory here, and label widths show which
 * letters each font can measure.
 */
import { expect, test } from 'vitest';
import { assets } from '../assets/AssetStore';
import type { BundleIndex } from '../assets/BundleIndex';
import { TextureSource } from '../render/pixi';
import { Node } from '../scene/Node';
import { Font } from './Font';
import { Label } from './Label';

const INDEX: BundleIndex = {
  pages: ['0.png'],
  // On its atlas page, the picture lacks 2 transparent columns at the left.
  pictures: { 'fonts/digits': { page: 0, x: 10, y: 20, w: 38, h: 20, trim: [2, 0, 40, 20] } },
  files: { '0.png': '0.png', 'fonts/digits.fnt': 'digits.fnt', 'fonts/stfont.ttf': 'stfont.ttf' },
  layouts: '',
};

const files: Record<string, string> = {
  'pack/index.json': JSON.stringify(INDEX),
  'pack/digits.fnt': `info face="digits" size=20 bold=0
common lineHeight=24 base=18 scaleW=40 scaleH=20
char id=49   x=20  y=0  width=10 height=20  xoffset=1 yoffset=2 xadvance=12  page=0
char id=32   x=0   y=0  width=0  height=0   xoffset=0 yoffset=0 xadvance=5   page=0`,
  'pack/stfont.ttf': 'not parsed without a DOM',
};

test('loads bitmap fonts and font files by a path without extension', async () => {
  // Every image is 100 pixels wide and high, so the texture coordinates below are atlas pixels
  // divided by 100.
  assets.files = {
    bytes: async (url) => new TextEncoder().encode(files[url]),
    image: async () => new TextureSource({ width: 100, height: 100 }),
  };
  const digits = await assets.load('pack', 'fonts/digits', Font);
  // The glyph starts at x 20 of the untrimmed picture, so u0 is (10 + 20 − 2) / 100 = 0.28. Its
  // top is base 18 − yoffset 2 = 16.
  expect(digits.getFace(40, 0, true)?.glyph(49)).toMatchObject({
    u0: 0.28,
    v0: 0.2,
    u1: 0.38,
    v1: 0.4,
    left: 1,
    top: 16,
  });
  // Size 40 doubles the advances: 24 + 10 + 24 = 58. The "x" has no glyph and adds nothing.
  const label = new Node().addComponent(Label, { font: digits, fontSize: 40, string: '1 1x' });
  expect(label.node.width).toBe(58);
  label.font = await assets.load('pack', 'fonts/stfont', Font);
  expect(label.node.width).toBeGreaterThan(58);
  for (const name of ['digits', 'stfont']) assets.cache.remove(assets.get('pack', `fonts/${name}`, Font)!);
});
