// Takes a screenshot of every view in the gallery, and lists the views that look different from last time.
// `npm run pictures -- Mail Bag` takes only views whose names start with one of these words, `npm run pictures --
// screen=390x844` uses the screen size of a tall phone.
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { openFilmPage, pngOf, urlOf } from './filmPage';

const wishes = process.argv.slice(3);
const starts = wishes.filter((wish) => !wish.includes('='));
const [screen = '720x1280'] = wishes.flatMap((wish) => wish.match(/^screen=(.*)/)?.[1] ?? []);

const folder = `.cache/views/${screen}`;
/** Maximum number of screenshots per sheet. A browser can't lay out all of them at once. */
const SHEET = 40;

const page = await openFilmPage({ screen });
const isWanted = (view: string) => starts.length === 0 || starts.some((start) => view.startsWith(start));
const views = (await page.evaluate(() => window.film.listViews())).filter(isWanted);
mkdirSync(folder, { recursive: true });

const all: [caption: string, url: string][] = [];
const changed: [caption: string, url: string][] = [];
for (const view of views) {
  const file = `${folder}/${view}.png`;
  const url = await page.evaluate((name) => window.film.photograph(name), view);
  all.push([view, url]);
  const last = existsSync(file) ? urlOf(readFileSync(file)) : null;
  if (last && !(await page.evaluate((pair) => window.film.looksDifferent(...pair), [last, url] as const))) continue;
  writeFileSync(file, pngOf(url));
  console.log(last ? `${view} has changed.` : `${view} is new.`);
  if (last) changed.push([`${view} before`, last], ['now', url]);
}

console.log(`All ${views.length} views:`);
await layOut(all, 180, 10, folder);
if (changed.length > 0) {
  console.log('Changed views, before and now:');
  await layOut(changed, 360, 4, `${folder}-changed`);
}
process.exit(0);

async function layOut(pictures: typeof all, width: number, columns: number, name: string): Promise<void> {
  for (let start = 0; start < pictures.length; start += SHEET) {
    const part = pictures.slice(start, start + SHEET);
    const url = await page.evaluate((args) => window.film.layOut(...args), [part, width, columns] as const);
    const file = `${name}-${start / SHEET + 1}.png`;
    writeFileSync(file, pngOf(url));
    console.log(file);
  }
}
