import { cake, cream } from './cakeTrap';
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { dressed, without } from './heads';
import { paw } from './marks';
import { sticker } from './stickers';
import { basket, JOBS, room, TABLE } from './workshops';

// What hosts and guests do to one another. Each picture is 560 × 300; the floor lies at 270.

const FLOOR = 270;
const GUEST = 'husky_page';

const host = (x: number, ...moods: string[]) =>
  stand(x, dressed('summoner_marshal', without('weapon', 'pennants'), ...moods), 1);
const guest = (x: number, ...moods: string[]) => stand(x, dressed(GUEST, without('weapon'), ...moods), -1);
const stand = (x: number, figure: string, side: 1 | -1, size = 1.06) =>
  at(x, FLOOR, ellipse(0, 0, 62, 9, INK, { opacity: 0.24 }) + at(0, 0, figure, [side * size, size]));

const BOARDS: readonly Stop[] = [
  [0, '#8A4B2E'],
  [0.08, '#8A4B2E'],
  [0.09, '#D99A5E'],
  [1, '#A8683A'],
];

/** The bakery after work. */
const scene = (things: string, job = 'qingjing_02') =>
  clip(
    boxOutline(0, 0, 560, 300, 22),
    at(-60, FLOOR - TABLE + 10, room(JOBS[job], 0)) + rect(0, FLOOR - 28, 560, 58, 0, gradient(BOARDS)),
  ) +
  things +
  path(boxOutline(2, 2, 556, 296, 20), 'none', ink(4));

const hearts = (x: number, y: number) =>
  at(x, y, sticker('red-heart', 30, 2.4), 1, -12) + at(x + 34, y - 26, sticker('red-heart', 22, 2), 1, 14);
const bubble = (x: number, y: number, r: number) =>
  circle(x, y, r, '#CFF3FF', { opacity: 0.7, stroke: '#fff', 'stroke-width': 3 }) +
  ellipse(x - r * 0.35, y - r * 0.4, r * 0.26, r * 0.16, '#fff');
const puff = (x: number, y: number, r: number) => circle(x, y, r, '#FFFFFF', { opacity: 0.85 });
const chefHat = () =>
  path(
    'M-46 0C-50 -28 -84 -34 -78 -66C-74 -92 -40 -96 -30 -84C-20 -108 24 -108 32 -84C46 -96 80 -88 78 -62C78 -34 48 -28 46 0Z',
    gradient(['#FFFFFF', '#E3EAF6']),
    ink(4.6),
  ) + rect(-50, -14, 100, 26, 8, '#F4F7FC', ink(4.4));
const blanket = () =>
  path('M-96 6C-92 -34 -40 -44 10 -38C62 -34 98 -22 100 6Z', gradient(['#8FDCFF', '#3D86D6']), ink(4.6)) +
  [-60, -18, 26, 66].map((x, i) => at(x, -14 + (i % 2) * 8, paw('#FFF6DC'), 0.5)).join('');
const lying = (x: number, ...moods: string[]) =>
  at(x, FLOOR - 44, dressed(GUEST, without('weapon'), ...moods), 1.02, -82);
const zs = (x: number, y: number) =>
  [0, 1, 2]
    .map((i) => {
      const shape = `M${x + i * 24} ${y - i * 26}h${12 + i * 4}l${-12 - i * 4} ${14 + i * 4}h${12 + i * 4}`;
      return line(shape, INK, 12 + i) + line(shape, '#FFF6DC', 5 + i);
    })
    .join('');

/** By the names that rows give them. */
export const PRANKS: Readonly<Record<string, string>> = {
  cake: scene(
    host(150, 'happy', 'shout') +
      at(282, FLOOR - 4, cake(), 0.9) +
      guest(412, 'happy', 'shout') +
      at(404, 142, cream(), 0.9) +
      hearts(470, 70),
  ),
  belly: scene(
    host(150, 'happy', 'shout') +
      lying(478, 'happy', 'shout') +
      hearts(300, 96) +
      line('M258 176q12 -12 24 0M262 196q12 -12 24 0', '#FFF6DC', 5),
  ),
  hat: scene(
    host(150, 'happy', 'shout') +
      guest(392, 'closed', 'oh') +
      at(388, 142, chefHat(), 1.1, 8) +
      puff(470, 250, 26) +
      puff(500, 262, 20) +
      puff(320, 262, 18) +
      puff(452, 228, 12),
  ),
  bubble: scene(
    host(140, 'happy', 'oh') +
      at(396, -18, guest(0, 'open', 'shout'), 1) +
      bubble(250, 120, 26) +
      bubble(300, 74, 20) +
      bubble(330, 160, 16) +
      bubble(480, 70, 24) +
      bubble(510, 150, 14) +
      bubble(262, 200, 12),
  ),
  flour: scene(
    host(180, 'closed', 'oh') +
      puff(190, 150, 15) +
      puff(206, 158, 9) +
      zs(232, 90) +
      guest(380, 'happy', 'shout') +
      puff(322, 206, 13) +
      puff(306, 190, 7) +
      puff(300, 214, 9),
  ),
  slipper: scene(
    host(160, 'open', 'oh') +
      at(
        440,
        FLOOR - 2,
        at(-20, -74, sticker('thong-sandal', 62, 3), 1, -20) +
          at(30, -80, sticker('thong-sandal', 62, 3), 1, 26) +
          basket(0),
        0.9,
      ) +
      guest(330, 'happy', 'rest'),
  ),
  heart: scene(
    host(140, 'happy', 'shout') +
      guest(400, 'happy', 'shout') +
      at(
        270,
        150,
        sticker('red-heart', 96, 4, '#8E4A1C') + circle(40, -22, 15, '#F7C98A') + at(-4, 2, paw('#FFE3D0'), 1.1),
      ) +
      hearts(478, 84),
  ),
  nap: scene(
    host(130, 'happy', 'rest') +
      rect(250, FLOOR - 30, 270, 34, 16, gradient(['#FFF9E8', '#F0D7A4']), ink(4.4)) +
      at(0, -24, lying(490, 'closed', 'oh')) +
      at(404, FLOOR - 36, blanket(), 0.96) +
      zs(262, 130),
  ),
};
