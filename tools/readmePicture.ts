import type { Page } from 'playwright-core';
import sharp, { type OverlayOptions } from 'sharp';
import { pngFromDataUrl } from './filmPage';

/** Screens from left to right. `delay` is the time of the best moment, in seconds after the view has opened. */
const screens = [
  { view: 'CanyonBattleView?wave=20', delay: 3.47 },
  { view: 'NewHeroGetView?hero=41002901' },
  { view: 'ToyMakerView' },
  { view: 'ChampionView' },
  { view: 'ActMidAutumnEntrance' },
];
const width = 324;
const height = 576;
const gap = 20;
const cornerRadius = 24;
const outputFile = 'docs/screens.webp';

/** Puts screenshots side by side. Gaps and corners are transparent, because code hosts have light and dark pages. */
export async function saveReadmePicture(page: Page): Promise<void> {
  const pictures: OverlayOptions[] = [];
  let corners = '';
  for (const { view, delay } of screens) {
    const url = await page.evaluate((args) => window.film.takeScreenshot(...args), [view, delay] as const);
    const left = pictures.length * (width + gap);
    pictures.push({ input: await sharp(pngFromDataUrl(url)).resize(width, height).toBuffer(), left, top: 0 });
    corners += `<rect x="${left}" width="${width}" height="${height}" rx="${cornerRadius}"/>`;
  }
  const size = { width: screens.length * (width + gap) - gap, height };
  const mask = Buffer.from(`<svg width="${size.width}" height="${height}">${corners}</svg>`);
  await sharp({ create: { ...size, channels: 4, background: 'transparent' } })
    .composite([...pictures, { input: mask, blend: 'dest-in' }])
    .webp({ quality: 90, smartSubsample: true })
    .toFile(outputFile);
  console.log(`The picture is in ${outputFile}.`);
}
