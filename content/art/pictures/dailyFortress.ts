import { characterOf } from '../../characters/roster';
import { at, ellipse } from '../core';
import { fullFigureOf } from '../heads';
import * as nightmares from '../nightmares';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture } from '../picture';
import { sticker } from '../stickers';

const uiPath = (name: string) => `daily_fortress/ui/${name}`;

const SLEEPING_HEROES = ['shiba_flame', 'bulldog_wall', 'retriever_guard', 'corgi_rookie', 'poodle_sweet'];

/** Names of the enemies that appear in the nightmares. */
const DREAMED_ENEMIES = [
  'foe_foam',
  'foe_storm',
  'foe_vacuum',
  'foe_flea',
  'foe_storm_dark',
  'foe_cat',
  'foe_foam_pink',
  'foe_flea_ember',
  'foe_flea_moss',
  'foe_cat_ginger',
  'foe_cat_red',
  'foe_foam_ice',
  'foe_flea_glow',
  'foe_vacuum_green',
  'foe_cat_night',
];

/** Picture of an enemy in a nightmare. It is mirrored, so that the enemy looks to the left, at its name. */
const dreamedEnemy = (name: string, drawing: string, size: number) =>
  centeredPicture(
    uiPath(name),
    260,
    260,
    at(0, 90, ellipse(0, 2, 56, 9, '#3A2E7A', { opacity: 0.2 }) + at(0, 0, drawing, [-size, size])),
  );

const { width, height, edge } = nightmares.DREAM_SIZE;

export default [
  ...placeOnPage('night', [picture(uiPath('night'), 720, 1280, nightmares.night(720, 1280))]),
  ...placeOnPage('bed', [
    picture(uiPath('mist'), 720, 64, nightmares.mist(720, 64)),
    picture(uiPath('headboard'), 720, 330, nightmares.headboard()),
    picture(uiPath('blanket'), 720, 270, nightmares.blanket(280)),
    centeredPicture(uiPath('pillow'), 166, 120, nightmares.pillow()),
    centeredPicture(uiPath('bubbles'), 80, 160, at(0, -40, nightmares.dreamBubbles())),
    centeredPicture(uiPath('zzz'), 80, 80, sticker('zzz', 56, 2)),
    ...SLEEPING_HEROES.map((id, i) =>
      centeredPicture(uiPath(`sleeper${i + 1}`), 210, 220, at(0, 10, nightmares.sleepingHead(id), 0.82)),
    ),
  ]),
  ...placeOnPage('dreams', [
    ...['#D9E6FF', '#E6DCFF', '#E4E2EA'].map((tint, i) =>
      picture(uiPath(`dream${i + 1}`), width, height, nightmares.dreamCloud(tint), edge),
    ),
    stretchedPicture(uiPath('chapter'), [34, 0, 34, 0], nightmares.chapterBackground(false), [4, 98]),
    stretchedPicture(uiPath('chapter_chosen'), [34, 0, 34, 0], nightmares.chapterBackground(true), [4, 98]),
    centeredPicture(uiPath('ghost'), 68, 68, sticker('ghost', 56, 2)),
    centeredPicture(uiPath('feast'), 68, 68, sticker('poultry-leg', 56, 2)),
    centeredPicture(uiPath('cat'), 68, 68, sticker('cat-face', 56, 2)),
    centeredPicture(uiPath('locked'), 64, 64, sticker('locked', 54, 2)),
    centeredPicture(uiPath('passed'), 44, 44, sticker('check-mark-button', 34, 2)),
  ]),
  ...placeOnPage(
    'foes',
    DREAMED_ENEMIES.flatMap((id) => [
      dreamedEnemy(id, fullFigureOf(characterOf(id)), 0.92),
      dreamedEnemy(`${id}_tame`, nightmares.friendlyEnemy(id), 0.74),
    ]),
  ),
] satisfies Picture[];
