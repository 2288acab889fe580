// Takes a screenshot of every view in the gallery, and lists the views that look different from last time.
// `npm run pictures -- Mail Bag` takes only views whose names start with one of these words, `npm run pictures --
// screen=390x844+47` uses the screen of a tall phone with a notch. `npm run pictures -- readme` renews the picture in
// README.md.
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dataUrlOfPng, openFilmPage, pngFromDataUrl } from './filmPage';
import { saveReadmePicture } from './readmePicture';

const toolArguments = process.argv.slice(3);
const wantedPrefixes = toolArguments.filter((argument) => !argument.includes('='));
const [screen = '720x1280'] = toolArguments.flatMap((argument) => argument.match(/^screen=(.*)/)?.[1] ?? []);

const outputFolder = `.cache/views/${screen}`;
/** Maximum number of screenshots per sheet. A browser can't lay out all of them at once. */
const MAX_PER_SHEET = 40;

const page = await openFilmPage({ screen });
if (wantedPrefixes.includes('readme')) {
  await saveReadmePicture(page);
  process.exit(0);
}
const isWanted = (view: string) =>
  wantedPrefixes.length === 0 || wantedPrefixes.some((prefix) => view.startsWith(prefix));
const views = (await page.evaluate(() => window.film.listViews())).filter(isWanted);
mkdirSync(outputFolder, { recursive: true });

const allPictures: [caption: string, url: string][] = [];
const changedPictures: [caption: string, url: string][] = [];
for (const view of views) {
  const file = `${outputFolder}/${view}.png`;
  const url = await page.evaluate((name) => window.film.takeScreenshot(name), view);
  allPictures.push([view, url]);
  const previousUrl = existsSync(file) ? dataUrlOfPng(readFileSync(file)) : null;
  if (previousUrl && !(await page.evaluate((pair) => window.film.looksDifferent(...pair), [previousUrl, url] as const)))
    continue;
  writeFileSync(file, pngFromDataUrl(url));
  console.log(previousUrl ? `${view} has changed.` : `${view} is new.`);
  if (previousUrl) changedPictures.push([`${view} before`, previousUrl], ['now', url]);
}

console.log(`All ${views.length} views:`);
await saveSheets(allPictures, 180, 10, outputFolder);
if (changedPictures.length > 0) {
  console.log('Changed views, before and now:');
  await saveSheets(changedPictures, 360, 4, `${outputFolder}-changed`);
}
process.exit(0);

async function saveSheets(pictures: typeof allPictures, width: number, columns: number, name: string): Promise<void> {
  for (let offset = 0; offset < pictures.length; offset += MAX_PER_SHEET) {
    const sheetPictures = pictures.slice(offset, offset + MAX_PER_SHEET);
    const url = await page.evaluate((args) => window.film.arrangeOnSheet(...args), [
      sheetPictures,
      width,
      columns,
    ] as const);
    const file = `${name}-${offset / MAX_PER_SHEET + 1}.png`;
    writeFileSync(file, pngFromDataUrl(url));
    console.log(file);
  }
}
