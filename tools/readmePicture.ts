import type { Page } from 'playwright-core';
import sharp, { type OverlayOptions } from 'sharp';
import { pngFromDataUrl } from './filmPage';

/** Screens from left to right. `delay` is the time of the best moment, in seconds after the view has opened. */
const SCREENS = [
  { view: 'CanyonBattleView?wave=20', delay: 3.47 },
  { view: 'NewHeroGetView?hero=41002901' },
  { view: 'ToyMakerView' },
  { view: 'ChampionView' },
  { view: 'ActMidAutumnEntrance' },
];
const WIDTH = 324;
const HEIGHT = 576;
const GAP = 20;
const CORNER_RADIUS = 24;
const OUTPUT_FILE = 'docs/screens.webp';

/** Puts screenshots side by side. Gaps and corners are transparent, because code hosts have light and dark pages. */
export async function saveReadmePicture(page: Page): Promise<void> {
  const pictures: OverlayOptions[] = [];
  let corners = '';
  for (const { view, delay } of SCREENS) {
    const url = await page.evaluate((args) => window.film.takeScreenshot(...args), [view, delay] as const);
    const left = pictures.length * (WIDTH + GAP);
    pictures.push({ input: await sharp(pngFromDataUrl(url)).resize(WIDTH, HEIGHT).toBuffer(), left, top: 0 });
    corners += `<rect x="${left}" width="${WIDTH}" height="${HEIGHT}" rx="${CORNER_RADIUS}"/>`;
  }
  const size = { width: SCREENS.length * (WIDTH + GAP) - GAP, height: HEIGHT };
  const mask = Buffer.from(`<svg width="${size.width}" height="${HEIGHT}">${corners}</svg>`);
  await sharp({ create: { ...size, channels: 4, background: 'transparent' } })
    .composite([...pictures, { input: mask, blend: 'dest-in' }])
    .webp({ quality: 90, smartSubsample: true })
    .toFile(OUTPUT_FILE);
  console.log(`The picture is in ${OUTPUT_FILE}.`);
}
