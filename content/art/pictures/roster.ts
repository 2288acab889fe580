import * as boxes from '../boxes';
import { at, boxOutline, clip, ellipse, gradient, INK, ink, line, path, rect, stroke } from '../core';
import { headOf } from '../heads';
import { inkedPaw, plus, sparkle } from '../marks';
import { QUALITIES } from '../palette';
import { centeredPicture, type Picture, picture, stretchedPicture } from '../picture';
import { rays } from '../scenery';
import { sticker } from '../stickers';

const [ROW_WIDTH, ROW_HEIGHT] = [692, 128];
const [TILE_WIDTH, TILE_HEIGHT] = [126, 112];

interface TileColors {
  frame: readonly [string, string, ...string[]];
  ground: readonly [string, string, ...string[]];
  line: string;
}

/** Background of a hero in the list. Ears, hats and weapons may exceed the frame. */
const heroTile = (name: string, { frame, ground, line: edge }: TileColors, light: string) =>
  picture(
    `hero/ui/tile_${name}`,
    TILE_WIDTH,
    TILE_HEIGHT,
    rect(0, 0, TILE_WIDTH, TILE_HEIGHT, 18, gradient(frame), ink(4)) +
      rect(7, 7, TILE_WIDTH - 14, TILE_HEIGHT - 14, 12, gradient(ground), stroke(edge, 2.5)) +
      clip(boxOutline(8, 8, TILE_WIDTH - 16, TILE_HEIGHT - 16, 11), light),
    4,
  );

const diagonalShine = path('M2 0h70l-50 140h-60Z', '#fff', { opacity: 0.2 });
const sparks = at(24, 26, sparkle(8)) + at(104, 84, sparkle(7)) + at(22, 80, sparkle(6));

/** Free place in the list. */
const freePlace = () =>
  rect(2, 2, TILE_WIDTH - 4, TILE_HEIGHT - 4, 18, '#E9CF9C', { ...stroke('#B98F5B', 4), 'stroke-dasharray': '13 10' }) +
  at(TILE_WIDTH / 2, TILE_HEIGHT / 2, plus(20, '#B98F5B', 12));

/** Row of the player's leader. No other row is red. */
const leaderRow = () =>
  rect(0, 6, ROW_WIDTH, ROW_HEIGHT, 24, INK, { opacity: 0.3 }) +
  rect(0, 0, ROW_WIDTH, ROW_HEIGHT, 24, gradient(['#F2583C', '#B42A1D']), ink(5)) +
  clip(boxOutline(3, 3, ROW_WIDTH - 6, ROW_HEIGHT - 6, 21), at(70, 70, rays(560, 22, '#FFE7A0', 0.36))) +
  rect(7, 7, ROW_WIDTH - 14, ROW_HEIGHT - 14, 18, 'none', stroke('#FFD76A', 3));

/** Pennants on a line, with socks between them. */
function bunting() {
  const rope = 'M0 22Q226 106 452 8';
  const colors = ['#F2583C', '#FFD04A', '#FFF6E2', '#8FEBDD'];
  const pennants = Array.from({ length: 9 }, (_, i) => {
    const t = 0.12 + i * 0.1;
    const x = Math.round(452 * t);
    const y = Math.round(22 * (1 - t) ** 2 + 212 * t * (1 - t) + 8 * t * t);
    if (i === 5) return at(x, y + 20, sticker('socks', 42, 3));
    return path(`M${x - 15} ${y}H${x + 15}L${x} ${y + 30}Z`, colors[i % 4], ink(3.4));
  });
  return line(rope, INK, 6) + line(rope, '#E3B27C', 2.6) + pennants.join('');
}

/** Hero list. */
export default [
  ...QUALITIES.map((colors, i) => heroTile(String(i + 1), colors, diagonalShine + (i === 6 ? sparks : ''))),
  heroTile(
    'leader',
    { frame: ['#FFF3A8', '#F2A020'], ground: ['#5CBDF2', '#D6F3FF'], line: '#B4641A' },
    at(62, 52, rays(90, 14, '#fff', 0.8)) + ellipse(62, 102, 80, 26, '#8CCB5C'),
  ),
  picture('hero/ui/tile_free', TILE_WIDTH, TILE_HEIGHT, freePlace(), 4),
  picture('hero/ui/row_leader', ROW_WIDTH, ROW_HEIGHT, leaderRow(), 6),
  stretchedPicture(
    'hero/ui/row_tinted',
    [24, 24, 24, 29],
    (w, h) => boxes.card(w, h, ['#FFF0CF', '#F9DB9E'], '#C9975A'),
    [4, 60],
  ),
  picture('hero/ui/bunting', 452, 110, bunting(), 4),
  centeredPicture('hero/ui/tap', 34, 34, inkedPaw(0.62)),
  centeredPicture('hero/ui/to_storage', 76, 64, at(0, 6, headOf('husky_page'), 0.34)),
  centeredPicture('hero/ui/to_formation', 60, 60, sticker('triangular-flag', 48)),
  centeredPicture('hero/ui/to_handbook', 60, 60, sticker('orange-book', 44)),
] satisfies Picture[];
