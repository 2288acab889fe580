// Saves the frames of an animation side by side in one picture: `npm run film -- view=MailMainPanel tap=back_btn`.
import { writeFileSync } from 'node:fs';
import type { FilmRequest } from '../test/film/page';
import { openFilmPage, pngFromDataUrl } from './filmPage';

const OUTPUT_FILE = '.cache/film.png';

const options = { frames: '24', every: '1', width: '180', near: '', screen: '720x1280' };
const acts: FilmRequest['acts'] = [];
let isGame = false;
for (const argument of process.argv.slice(3)) {
  const [name, value = ''] = argument.split(/=(.*)/s);
  if (name === 'game') isGame = true;
  else if (name in options) Object.assign(options, { [name]: value });
  else acts.push([name, value]);
}

const { frames, every, width, near, screen } = options;
const page = await openFilmPage({ isGame, screen });
try {
  const request = { acts, near, frames: Number(frames), every: Number(every), width: Number(width) };
  writeFileSync(OUTPUT_FILE, pngFromDataUrl(await page.evaluate((film) => window.film.recordFilm(film), request)));
  console.log(`The film is in ${OUTPUT_FILE}.`);
  process.exit(0);
} catch (error) {
  console.error(String(error).split('\n')[0]);
  process.exit(1);
}
