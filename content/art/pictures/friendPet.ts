import { bar } from '../boxes';
import * as trap from '../cakeTrap';
import { at, gradient, ink, rect } from '../core';
import { label } from '../lettering';
import type { GradientColors } from '../palette';
import { centered, onPage, type Picture, picture, stretched, tile } from '../picture';
import { bakery, PRANKS } from '../pranks';
import { sticker } from '../stickers';
import { roundIcon, type TokenColor } from '../tokens';
import * as work from '../workshops';

const ui = (name: string) => `friendPet/ui/${name}`;
const auto = (name: string) => ui(`auto/mengchong_${name}`);

const BUTTONS = {
  help: ['open-book', 'blue'],
  record: ['scroll', 'teal'],
  revenge: ['crossed-swords', 'red'],
  harvest: ['basket', 'gold'],
} as const satisfies Record<string, readonly [icon: string, color: TokenColor]>;

const red = (text: string, size: number) => label(text, size, '#D23A25', '#D23A25', 0);

/** Label for a player's role in this feature. */
const badge = (name: string, word: string, colors: GradientColors) =>
  centered(auto(`img_${name}`), 64, 36, at(-32, -18, bar(64, 36, 14, colors)) + at(0, -2, label(word, 22, '#FFFFFF')));

const tab = (name: string, colors: GradientColors) =>
  stretched(auto(`btn_${name}`), [22, 22, 22, 26], (w, h) => bar(w, h, 18, colors));

/** Pictures of each job. Every job has a page of its own, so only the one that a pet does is loaded. */
const WORKSHOPS = Object.entries(work.JOBS).flatMap(([name, job]) =>
  onPage(name, [
    picture(ui(`${name}/room`), 720, 720 + work.EXTRA_WALL_HEIGHT, at(0, work.EXTRA_WALL_HEIGHT, work.room(job))),
    picture(ui(`${name}/counter`), 720, work.COUNTER, work.counter(job)),
    centered(ui(`${name}/raw`), 84, 84, job.raw),
    centered(ui(`${name}/done`), 84, 84, job.done),
  ]),
);

const HOME = onPage('pets', [
  ...([0, 1, 2] as const).map((fullness) =>
    centered(auto(`img_gouliang${fullness + 1}`), 200, 140, at(0, 66, work.basket(fullness))),
  ),
  centered(ui('den'), 136, 156, at(0, 74, work.kennelPicture(false))),
  centered(ui('den_shut'), 136, 156, at(0, 74, work.kennelPicture(true))),
  ...work.ROOFS.map((colors, i) => centered(ui(`roof${i}`), 148, 84, at(0, 106, work.roof(colors)))),
  centered(ui('roof_shut'), 148, 84, at(0, 106, work.roof(work.SHUT))),
  centered(ui('ring'), 172, 200, at(0, 66, work.kennelRing())),
  centered(auto('img_txzhuabu'), 60, 60, work.free()),
  centered(auto('img_txweizhi'), 40, 40, sticker('locked', 26, 2.2)),
  centered(ui('promise'), 110, 120, at(0, -54, work.promise(at(0, 52, red('包吃', 25)) + at(0, 83, red('包住', 25))))),
  picture(ui('grass'), 720, 22, rect(-10, 3, 740, 30, 0, gradient(['#A8DF63', '#5FAE40']), ink(4.4))),
  centered(ui('full'), 76, 76, work.full(label('满', 38, '#FFF6D8', '#6E1710', 4))),
  ...Object.entries(BUTTONS).map(([name, [icon, color]]) =>
    centered(ui(`btn_${name}`), 88, 88, roundIcon(icon, color)),
  ),
  badge('bqzr', '主人', ['#FF9C7D', '#D9382A']),
  badge('bqmc', '萌宠', ['#5FD3C6', '#1F8A85']),
  badge('bqzys', '自由', ['#9BDB62', '#4E9E3C']),
]);

/** Trap for catching pets, and the party after a catch. */
const CAPTURE = onPage('petTrap', [
  picture(ui('garden'), 720, 580 + trap.LOFT, at(0, trap.LOFT, trap.garden() + trap.edge(578))),
  ...trap.sniffingHeads().map((head, i) => centered(ui(`nose${i}`), 140, 170, at(0, 20, head, i ? 0.52 : 0.66))),
  centered(ui('bush_left'), 280, 110, trap.bush(trap.LEFT_BUSH)),
  centered(ui('bush_right'), 250, 110, trap.bush(trap.RIGHT_BUSH)),
  centered(ui('bait'), 400, 160, at(0, 30, trap.bait())),
  centered(ui('crate'), 360, 306, at(99, 143, trap.crate(), 1, 22)),
  centered(ui('prop'), 190, 70, trap.prop()),
  picture(ui('string'), 370, 170, at(-196, -438, trap.string())),
  centered(ui('mitten'), 46, 46, trap.mitten()),
  centered(ui('leaf'), 50, 70, at(0, 26, trap.leaf('#6CBF4C'))),
  tile(ui('smell'), 170, 117, trap.smell(117)),
]);

const PARTY = onPage('petParty', [
  picture(ui('party'), 636, 512, trap.party()),
  centered(ui('bunting'), 500, 130, trap.bunting()),
  centered(ui('table'), 410, 150, at(0, -64, trap.table())),
  centered(ui('cake'), 180, 130, at(0, 44, trap.cake(), 0.84)),
  centered(ui('bib'), 100, 64, trap.bib()),
  centered(ui('fork'), 60, 100, at(0, 0, trap.fork())),
  centered(ui('cream'), 60, 44, at(0, -10, trap.cream())),
  centered(ui('plate'), 110, 44, at(0, 8, trap.cleanPlate(), 0.7)),
]);

const PLAY = onPage('petPlay', [
  picture(ui('bakery'), 560, 300, bakery()),
  ...Object.entries(PRANKS).map(([name, prank]) => picture(ui(`interactImg/${name}`), 560, 300, prank)),
  tab('wxz', ['#A0613D', '#7A4229']),
  tab('dq', ['#FFE98A', '#FDB93A']),
  centered(auto('btn_qiujiu'), 64, 64, sticker('sos-button', 48, 2.8)),
  centered(auto('icon_zan1'), 56, 56, sticker('thumbs-up', 38, 2.6, '#9A7A5C')),
  centered(auto('icon_zan2'), 56, 56, sticker('thumbs-up', 42, 2.8)),
]);

export default [...WORKSHOPS, ...HOME, ...CAPTURE, ...PARTY, ...PLAY] satisfies Picture[];
