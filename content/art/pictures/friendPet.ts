import { bar } from '../boxes';
import * as trap from '../cakeTrap';
import { at, gradient, ink, rect } from '../core';
import { label } from '../lettering';
import type { GradientColors } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture, tiledPicture } from '../picture';
import { bakery, PRANK_PICTURES } from '../pranks';
import { type RoundIconColor, roundIcon } from '../roundIcons';
import { sticker } from '../stickers';
import * as work from '../workshops';

const uiPath = (name: string) => `friendPet/ui/${name}`;
const petPicturePath = (name: string) => uiPath(`auto/mengchong_${name}`);

const BUTTONS = {
  help: ['open-book', 'blue'],
  record: ['scroll', 'teal'],
  revenge: ['crossed-swords', 'red'],
  harvest: ['basket', 'gold'],
} as const satisfies Record<string, readonly [icon: string, color: RoundIconColor]>;

const redLabel = (text: string, size: number) => label(text, size, '#D23A25', '#D23A25', 0);

/** Label that shows whether a player is a master, a pet or free. */
const roleBadge = (name: string, word: string, colors: GradientColors) =>
  centeredPicture(
    petPicturePath(`img_${name}`),
    64,
    36,
    at(-32, -18, bar(64, 36, 14, colors)) + at(0, -2, label(word, 22, '#FFFFFF')),
  );

const tab = (name: string, colors: GradientColors) =>
  stretchedPicture(petPicturePath(`btn_${name}`), [22, 22, 22, 26], (w, h) => bar(w, h, 18, colors));

/**
 * Pictures of the workshops. Each job has an atlas page of its own, so only the pictures of the pet's current job are
 * loaded.
 */
const WORKSHOP_PICTURES = Object.entries(work.PET_JOBS).flatMap(([name, job]) =>
  placeOnPage(name, [
    picture(uiPath(`${name}/room`), 720, 720 + work.EXTRA_WALL_HEIGHT, at(0, work.EXTRA_WALL_HEIGHT, work.room(job))),
    picture(uiPath(`${name}/counter`), 720, work.COUNTER_HEIGHT, work.counter(job)),
    centeredPicture(uiPath(`${name}/raw`), 84, 84, job.rawPiece),
    centeredPicture(uiPath(`${name}/done`), 84, 84, job.finishedPiece),
  ]),
);

const PET_PICTURES = placeOnPage('pets', [
  ...([0, 1, 2] as const).map((fullness) =>
    centeredPicture(petPicturePath(`img_gouliang${fullness + 1}`), 200, 140, at(0, 66, work.basket(fullness))),
  ),
  centeredPicture(uiPath('den'), 136, 156, at(0, 74, work.kennelPicture(false))),
  centeredPicture(uiPath('den_shut'), 136, 156, at(0, 74, work.kennelPicture(true))),
  ...work.ROOF_COLORS.map((colors, i) =>
    centeredPicture(uiPath(`roof${i}`), 148, 84, at(0, 106, work.kennelRoof(colors))),
  ),
  centeredPicture(uiPath('roof_shut'), 148, 84, at(0, 106, work.kennelRoof(work.CLOSED_KENNEL_COLORS))),
  centeredPicture(uiPath('ring'), 172, 200, at(0, 66, work.kennelSelection())),
  centeredPicture(petPicturePath('img_txzhuabu'), 60, 60, work.freeKennelMark()),
  centeredPicture(petPicturePath('img_txweizhi'), 40, 40, sticker('locked', 26, 2.2)),
  centeredPicture(
    uiPath('promise'),
    110,
    120,
    at(0, -54, work.careSign(at(0, 52, redLabel('包吃', 25)) + at(0, 83, redLabel('包住', 25)))),
  ),
  picture(uiPath('grass'), 720, 22, rect(-10, 3, 740, 30, 0, gradient(['#A8DF63', '#5FAE40']), ink(4.4))),
  centeredPicture(uiPath('full'), 76, 76, work.fullBasketSeal(label('满', 38, '#FFF6D8', '#6E1710', 4))),
  ...Object.entries(BUTTONS).map(([name, [icon, color]]) =>
    centeredPicture(uiPath(`btn_${name}`), 88, 88, roundIcon(icon, color)),
  ),
  roleBadge('bqzr', '主人', ['#FF9C7D', '#D9382A']),
  roleBadge('bqmc', '萌宠', ['#5FD3C6', '#1F8A85']),
  roleBadge('bqzys', '自由', ['#9BDB62', '#4E9E3C']),
]);

/** Trap for catching pets, and the party after a catch. */
const CAPTURE_PICTURES = placeOnPage('petTrap', [
  picture(
    uiPath('garden'),
    720,
    580 + trap.EXTRA_SKY_HEIGHT,
    at(0, trap.EXTRA_SKY_HEIGHT, trap.garden() + trap.horizonLine(578)),
  ),
  ...trap
    .sniffingHeads()
    .map((head, i) => centeredPicture(uiPath(`nose${i}`), 140, 170, at(0, 20, head, i ? 0.52 : 0.66))),
  centeredPicture(uiPath('bush_left'), 280, 110, trap.bush(trap.LEFT_BUSH)),
  centeredPicture(uiPath('bush_right'), 250, 110, trap.bush(trap.RIGHT_BUSH)),
  centeredPicture(uiPath('bait'), 400, 160, at(0, 30, trap.bait())),
  centeredPicture(uiPath('crate'), 360, 306, at(99, 143, trap.crate(), 1, 22)),
  centeredPicture(uiPath('prop'), 190, 70, trap.supportBone()),
  picture(uiPath('string'), 370, 170, at(-196, -438, trap.triggerString())),
  centeredPicture(uiPath('mitten'), 46, 46, trap.roundPaw()),
  centeredPicture(uiPath('leaf'), 50, 70, at(0, 26, trap.leaf('#6CBF4C'))),
  tiledPicture(uiPath('smell'), 170, 117, trap.smellTrail(117)),
]);

const PARTY_PICTURES = placeOnPage('petParty', [
  picture(uiPath('party'), 636, 512, trap.partyBackground()),
  centeredPicture(uiPath('bunting'), 500, 130, trap.bunting()),
  centeredPicture(uiPath('table'), 410, 150, at(0, -64, trap.table())),
  centeredPicture(uiPath('cake'), 180, 130, at(0, 44, trap.cake(), 0.84)),
  centeredPicture(uiPath('bib'), 100, 64, trap.bib()),
  centeredPicture(uiPath('fork'), 60, 100, at(0, 0, trap.fork())),
  centeredPicture(uiPath('cream'), 60, 44, at(0, -10, trap.creamOnNose())),
  centeredPicture(uiPath('plate'), 110, 44, at(0, 8, trap.cleanPlate(), 0.7)),
]);

const PET_PLAY_PICTURES = placeOnPage('petPlay', [
  picture(uiPath('bakery'), 560, 300, bakery()),
  ...Object.entries(PRANK_PICTURES).map(([name, prank]) => picture(uiPath(`interactImg/${name}`), 560, 300, prank)),
  tab('wxz', ['#A0613D', '#7A4229']),
  tab('dq', ['#FFE98A', '#FDB93A']),
  centeredPicture(petPicturePath('btn_qiujiu'), 64, 64, sticker('sos-button', 48, 2.8)),
  centeredPicture(petPicturePath('icon_zan1'), 56, 56, sticker('thumbs-up', 38, 2.6, '#9A7A5C')),
  centeredPicture(petPicturePath('icon_zan2'), 56, 56, sticker('thumbs-up', 42, 2.8)),
]);

export default [
  ...WORKSHOP_PICTURES,
  ...PET_PICTURES,
  ...CAPTURE_PICTURES,
  ...PARTY_PICTURES,
  ...PET_PLAY_PICTURES,
] satisfies Picture[];
