import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { inflateSync } from 'node:zlib';
import { afterAll, expect, test } from 'vitest';
import { circle, rect } from '../art/core';
import { picture, stretchedPicture } from '../art/picture';
import { makeLayouts } from './layouts';
import { removeBundles } from './modules';
import { Output } from './Output';
import { makePictures, namesOf } from './pictures';
import { encodePng, renderSvg } from './raster';
import { startWorkers } from './workerPool';

const folder = mkdtempSync(join(tmpdir(), 'pictures-'));
afterAll(() => {
  rmSync(folder, { recursive: true });
  removeBundles();
});

const redRectangle = (w: number, h: number) => rect(0, 0, w, h, 0, '#ff0000');

test('packs pictures without their transparent edges, but keeps their original size and borders', async () => {
  const output = new Output(folder);
  const bundles = await makePictures(
    [
      picture('one/ui/framed', 20, 20, rect(-3, 5, 10, 10, 0, '#00ff00'), 8),
      picture('one/ui/framed_again', 20, 20, rect(-3, 5, 10, 10, 0, '#00ff00'), 8),
      stretchedPicture('one/ui/box', [4, 4, 4, 4], (w, h) => rect(2, 2, w - 4, h - 4, 0, '#0000ff')),
      picture('one/ui/sky', 20, 20, redRectangle(20, 20)),
      picture('shuzhi/apple', 10, 10, redRectangle(10, 10)),
      { ...picture('shuzhi/pear', 10, 10, redRectangle(5, 5)), page: 'shuzhi/fruit' },
    ],
    output,
    startWorkers(),
    { first: ['one/ui/sky'] },
  );
  const { pages = [], pictures = {} } = bundles.one;
  expect(pages).toEqual(['page.png', 'first.svg']);
  expect(pictures['ui/sky'].page).toBe(1);
  expect(pictures['ui/framed']).toMatchObject({ w: 10, h: 10, trim: [-3, 5, 20, 20] });
  expect(pictures['ui/framed_again']).toEqual(pictures['ui/framed']);
  expect(pictures['ui/box']).toMatchObject({ w: 12, h: 12, border: [4, 4, 4, 4] });
  expect(pictures['ui/box']).not.toHaveProperty('trim');
  const { files = {}, ...externalIndex } = bundles['ext-res'];
  expect(Object.keys(files)).toEqual(['shuzhi/apple.png', 'shuzhi/fruit.png', 'shuzhi/fruit@2x.png']);
  expect(externalIndex.pictures?.['shuzhi/pear']).toMatchObject({ w: 5, h: 5, trim: [0, 0, 10, 10] });
  const widths = ['fruit', 'fruit@2x'].map((name) =>
    readFileSync(join(folder, 'ext-res', files[`shuzhi/${name}.png`])).readUInt32BE(16),
  );
  expect(widths[1]).toBe(widths[0] * 2);

  const duplicates = [picture('one/a', 4, 4, redRectangle(4, 4)), picture('one/a', 4, 4, redRectangle(2, 2))];
  await expect(makePictures(duplicates, output, startWorkers())).rejects.toThrow('one/a');
});

test('a draft has no double-size pages, but the same picture names as a full build', async () => {
  const pictures = [
    picture('one/ui/sky', 20, 20, redRectangle(20, 20)),
    { ...picture('shuzhi/pear', 9, 9, redRectangle(5, 5)), page: 'a' },
  ];
  const buildPictures = (isDraft: boolean) => makePictures(pictures, new Output(folder), startWorkers(), { isDraft });
  const [draft, full] = [await buildPictures(true), await buildPictures(false)];
  expect([draft, full].map(({ one }) => Object.keys(one.files ?? {}))).toEqual([
    ['page.png'],
    ['page.png', 'page@2x.png'],
  ]);
  const names = namesOf({ bundles: draft, missing: [] });
  expect(names).toContain('shuzhi/pear');
  expect(namesOf({ bundles: full, missing: [] })).toEqual(names);
});

test('packs the pictures that are needed first into one SVG, and repeats the edge pixels of backgrounds', async () => {
  const pictures = [
    picture('one/ui/ball', 20, 20, circle(13, 10, 4, '#0000ff')),
    picture('one/ui/sky', 20, 20, redRectangle(20, 20), 5),
  ];
  const first = ['one/ui/ball', 'one/ui/sky'];
  const { one } = await makePictures(pictures, new Output(folder), startWorkers(), { first });
  expect(Object.keys(one.files ?? {})).toEqual(['first.svg']);
  const page = renderSvg(readFileSync(join(folder, 'one', one.files!['first.svg']), 'utf8'), 2);
  const colorAt = (x: number, y: number) => [...page.pixels.subarray((y * 2 * page.width + x * 2) * 4).subarray(0, 4)];
  const { 'ui/ball': ball, 'ui/sky': sky } = one.pictures!;
  expect([ball.w, sky.w, page.width]).toEqual([8, 20, 2 * (20 + 8 + 3 * 2)]);
  expect(colorAt(ball.x + 4, ball.y + 4)).toEqual([0, 0, 255, 255]);
  expect([sky.x - 2, sky.x - 1, sky.x + 20, sky.x + 21].map((x) => colorAt(x, sky.y + 5)[0])).toEqual([0, 255, 255, 0]);
});

test('a half-transparent colour keeps its brightness in the PNG file', () => {
  const png = encodePng(
    renderSvg(
      `<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1">${rect(0, 0, 1, 1, 0, '#ff8000', { opacity: 0.5 })}</svg>`,
    ),
    true,
  );
  const data = Buffer.from(png);
  const contentOf = (chunk: string) => {
    const start = data.indexOf(chunk) + 4;
    return [...data.subarray(start, start + data.readUInt32BE(start - 8))];
  };
  // The image data contains one row: its filter byte, and the palette index of its only pixel. The palette contains the
  // pixel's colour.
  expect([...inflateSync(Uint8Array.from(contentOf('IDAT')))]).toEqual([0, 0]);
  expect([...contentOf('PLTE'), ...contentOf('tRNS')]).toEqual([255, 128, 0, 128]);
});

test('reports a missing picture together with the layout that refers to it', () => {
  const root = {
    name: 'root',
    components: [{ type: 'Sprite' as never, props: { spriteFrame: { asset: 'SpriteFrame', path: 'one/ui/known' } } }],
    children: [
      {
        name: 'a',
        components: [{ type: 'SpriteLoader' as never, props: { source: 'one/ui/lost.png', text: 'one / ui' } }],
      },
      { name: 'b', components: [{ type: 'Spine' as never, props: { path: 'one/ui/spine/glow/glow' } }] },
    ],
  };
  const exists = (path: string) => path === 'one/ui/known';
  const { missing, bundles } = makeLayouts([{ path: 'one/prefabs/view', root }], new Output(folder), exists);
  expect(missing).toEqual(['one/ui/lost.png (layout one/prefabs/view)']);
  expect(bundles.one.layouts).toMatch(/^layouts_/);
});
