// Draws public/yard.svg, the background beside the game on wide screens. Run with `node tools/run.mjs` and the name of
// this file.
import { writeFileSync } from 'node:fs';
import { at, gradient, path, svg } from '#content/art/core';
import { cheeringFigure } from '#content/art/heads';
import type { GradientColors } from '#content/art/palette';
import { castle, pine, type ScenerySpot, scatter } from '#content/art/scenery';
import { sticker } from '#content/art/stickers';
import { characterOf } from '#content/characters/roster';

/** Size of the picture in the game's design pixels. The game, 720 wide and 1280 high, covers its middle. */
const [WIDTH, HEIGHT] = [3200, 720];

const drawHill = (outline: string, colors: GradientColors) =>
  path(`M-1600 ${HEIGHT}V${outline}V${HEIGHT}Z`, gradient(colors));
const drawCastle = (x: number, scale: number) =>
  at(x, 365, castle(['#D8EFE6', '#A6D3C6'], ['#E58A72', '#C4635A']), [scale, Math.abs(scale)]);
const drawPines = (colors: GradientColors, spots: ScenerySpot[]) => scatter(spots, () => pine(colors));

const CHARACTERS: [x: number, id: string, thing: string][] = [
  [-1240, 'corgi_rookie', 'bone'],
  [-960, 'shiba_flame', 'star'],
  [-700, 'bulldog_wall', 'crown'],
  [-492, 'poodle_sweet', 'bone'],
  [502, 'husky_frost', 'bone'],
  [710, 'collie_star', 'star'],
  [970, 'husky_wrecker', 'crown'],
  [1250, 'samoyed_snow', 'bone'],
];

const drawing =
  drawHill(
    '440C-1400 320 -1200 300 -1000 370C-800 290 -560 320 -400 400H400C600 290 800 290 960 370C1180 280 1420 320 1600 420',
    ['#4DB29A', '#2F917F'],
  ) +
  drawCastle(-830, 1.4) +
  drawCastle(860, -1.2) +
  drawPines(
    ['#3FA58F', '#2C8C7C'],
    [
      [-1180, 360, 1.2],
      [-1090, 360, 0.9],
      [-580, 375, 1],
      [-500, 395, 1.3],
      [560, 370, 1.2],
      [640, 355, 0.9],
      [1080, 360, 1],
      [1170, 360, 1.3],
    ],
  ) +
  drawHill('570C-1300 450 -900 490 -400 540H400C800 470 1250 460 1600 560', ['#57B56A', '#2F8A5A']) +
  // Characters on both sides look towards the game.
  CHARACTERS.map(([x, id, itemName], i) =>
    at(x, 640 + 16 * (i % 2), cheeringFigure(characterOf(id), sticker(itemName, 56)), [x < 0 ? 1 : -1, 1]),
  ).join('');

writeFileSync(
  'public/yard.svg',
  svg(WIDTH, HEIGHT, drawing, -WIDTH / 2, 0).replace('<defs>', '<title>The castle hills</title><defs>'),
);
