import { characterOf } from '../../characters/roster';
import { at, ellipse } from '../core';
import { fullFigureOf } from '../heads';
import * as nightmares from '../nightmares';
import { centered, onPage, type Picture, picture, stretched } from '../picture';
import { sticker } from '../stickers';

const ui = (name: string) => `daily_fortress/ui/${name}`;

const SLEEPERS = ['shiba_flame', 'bulldog_wall', 'retriever_guard', 'corgi_rookie', 'poodle_sweet'];

/** Enemies that appear in the nightmares. */
const DREAMT = [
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

/** Mirrored, so that the enemy looks at its name, to the left. */
const foe = (name: string, drawing: string, size: number) =>
  centered(
    ui(name),
    260,
    260,
    at(0, 90, ellipse(0, 2, 56, 9, '#3A2E7A', { opacity: 0.2 }) + at(0, 0, drawing, [-size, size])),
  );

const { width, height, edge } = nightmares.DREAM;

export default [
  ...onPage('night', [picture(ui('night'), 720, 1280, nightmares.night(720, 1280))]),
  ...onPage('bed', [
    picture(ui('mist'), 720, 64, nightmares.mist(720, 64)),
    picture(ui('headboard'), 720, 330, nightmares.headboard()),
    picture(ui('blanket'), 720, 270, nightmares.blanket(280)),
    centered(ui('pillow'), 166, 120, nightmares.pillow()),
    centered(ui('bubbles'), 80, 160, at(0, -40, nightmares.bubbles())),
    centered(ui('zzz'), 80, 80, sticker('zzz', 56, 2)),
    ...SLEEPERS.map((id, i) => centered(ui(`sleeper${i + 1}`), 210, 220, at(0, 10, nightmares.sleeper(id), 0.82))),
  ]),
  ...onPage('dreams', [
    ...['#D9E6FF', '#E6DCFF', '#E4E2EA'].map((tint, i) =>
      picture(ui(`dream${i + 1}`), width, height, nightmares.dream(tint), edge),
    ),
    stretched(ui('chapter'), [34, 0, 34, 0], nightmares.chapter(false), [4, 98]),
    stretched(ui('chapter_chosen'), [34, 0, 34, 0], nightmares.chapter(true), [4, 98]),
    centered(ui('ghost'), 68, 68, sticker('ghost', 56, 2)),
    centered(ui('feast'), 68, 68, sticker('poultry-leg', 56, 2)),
    centered(ui('cat'), 68, 68, sticker('cat-face', 56, 2)),
    centered(ui('locked'), 64, 64, sticker('locked', 54, 2)),
    centered(ui('passed'), 44, 44, sticker('check-mark-button', 34, 2)),
  ]),
  ...onPage(
    'foes',
    DREAMT.flatMap((id) => [
      foe(id, fullFigureOf(characterOf(id)), 0.92),
      foe(`${id}_tame`, nightmares.friendlyEnemy(id), 0.74),
    ]),
  ),
] satisfies Picture[];
