import { BOSSES } from '../../characters/roster';
import { at, boxOutline, clip, rect } from '../core';
import { bustOf } from '../heads';
import * as hose from '../hose';
import { centered, onPage, type Picture, picture, stretched } from '../picture';
import { sticker } from '../stickers';

const ui = (name: string) => `trial_boss/ui/${name}`;
const own = (name: string) => ui(`ui/${name}`);

/** The scene goes on below the lowest screen. */
const [WIDTH, HEIGHT] = [720, 1100];

/** Both tabs lie on the lower edge of the screen, the field's under an evening sky and the world's under its own. */
const tabGround = (colors: readonly [string, string]) => (w: number, h: number) =>
  rect(0, 0, w, h, 22, colors[0]) + rect(0, h / 2, w, h / 2, 22, colors[1], { opacity: 0.4 });

const avatar = (id: string, body: string) =>
  centered(own(id), 88, 80, clip(boxOutline(-44, -40, 88, 80, 6), at(0, 2, body, 0.9)));

export default [
  ...onPage('boss_field', [picture(ui('sjbs_bg_sjbscj'), WIDTH, HEIGHT, hose.dusk('field', WIDTH, HEIGHT))]),
  ...onPage('boss_world', [picture(ui('sjbs_bg_sjbscj2'), WIDTH, HEIGHT, hose.dusk('world', WIDTH, HEIGHT))]),
  ...onPage('hose', [
    picture(ui('bend'), 290, 330, at(0, -470, hose.bend(false)), 4),
    picture(ui('bend_full'), 290, 330, at(0, -470, hose.bend(true)), 4),
    stretched(ui('tube'), [2, 0, 2, 0], hose.straight, [4, 80]),
    stretched(ui('filling'), [4, 0, 26, 0], hose.filling, [4, 44]),
    picture(ui('rib'), 5, 70, hose.ribbing()),
    picture(ui('nozzle'), 92, 136, at(0, 68, hose.nozzle())),
    centered(ui('bulge'), 118, 114, hose.bulge()),
    centered(ui('drips'), 50, 50, at(0, -12, hose.drips())),
    centered(ui('got'), 42, 42, hose.got()),
    centered(ui('poster'), 150, 360, hose.poster()),
    ...Array.from({ length: hose.PRESENTS }, (_, i) =>
      centered(ui(`present${i + 1}`), 76, 80, at(0, 6, hose.present(i))),
    ),
    stretched(own('sjbs_img_xk1'), [24, 24, 24, 24], tabGround(['#5B3A94', '#3B2468'])),
    stretched(own('sjbs_img_xk2'), [24, 24, 24, 24], tabGround(['#1F6F8E', '#123A48'])),
    centered(ui('field'), 66, 66, sticker('evergreen-tree', 56)),
    centered(ui('world'), 66, 66, sticker('globe-showing-asia-australia', 56)),
    centered(ui('hurt'), 50, 50, sticker('collision', 40, 2)),
    centered(ui('rank'), 50, 50, sticker('1st-place-medal', 40, 2)),
    centered(ui('time'), 40, 44, sticker('hourglass-not-done', 30, 2)),
  ]),
  ...onPage(
    'posters',
    BOSSES.map((boss) => avatar(boss.id, bustOf(boss))),
  ),
] satisfies Picture[];
