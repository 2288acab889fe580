/*
 * Collects the pictures of the boss trial in groups, each on a page of its own: one background for
 * `field`, one for `world`, the parts of the hose with its buttons and tabs, and the portraits of
 * the bosses. `placeOnPage` returns a list, which is spread into the exported one. The hose is
 * made of separate parts, some of which are stretched or tiled, so that its length isn't fixed by
 * a picture. The list of portraits follows `BOSS_CHARACTERS`.
 */
import { BOSS_CHARACTERS } from '../../characters/roster';
import { roundButtonFace } from '../boxes';
import { at, boxOutline, circle, clip, gradient, ink, rect, stroke } from '../core';
import { FEATURE_ICONS } from '../features';
import { portraitOf } from '../heads';
import * as hose from '../hose';
import type { GradientColors } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture, tiledPicture } from '../picture';
import { sticker } from '../stickers';
import { tallScene } from '../tallScene';

const uiPath = (name: string) => `trial_boss/ui/${name}`;
/**
 * Adds a second `ui` folder: `chosen` would become `trial_boss/ui/ui/chosen`, while `uiPath` gives
 * `trial_boss/ui/chosen`.
 */
const innerUiPath = (name: string) => uiPath(`ui/${name}`);

/** Height of the background on the lowest screen. Its lower part is behind the panel. */
const HEIGHT = 1316;

/** Background of a tab. It has the colours of the sky on the page that the tab opens. */
const tabBackground = (colors: GradientColors) => (w: number, h: number) =>
  rect(2.5, 2.5, w - 5, h - 5, 24, gradient(colors), ink()) + rect(18, 9, w - 36, 4, 2, '#fff', { opacity: 0.4 });
/**
 * Lies inside the outline of a tab: the tab's box starts at 2.5, and this line of width 5 covers
 * 4.5 to 9.5 from the edge. It has the same insets of 28 as the tabs, so that its corners stay
 * unstretched like theirs.
 */
const selectionFrame = (w: number, h: number) => rect(7, 7, w - 14, h - 14, 19, 'none', stroke('#FFE98A', 5));

/**
 * The portrait is cut off at the rounded edge of the canvas, so that a large head can't stick out.
 * The id of the boss is the file name and must therefore be unique.
 */
const avatar = (id: string, body: string) =>
  centeredPicture(innerUiPath(id), 88, 80, clip(boxOutline(-44, -40, 88, 80, 6), at(0, 2, body, 0.9)));

/**
 * `HEIGHT` goes both to the canvas and to the drawing of each background, so that they fit. The
 * gifts are numbered from 1 in the file names but from 0 in `wrappedGift`: `present1` shows gift
 * 0.
 */
export default [
  ...placeOnPage('boss_field', [tallScene(uiPath('sjbs_bg_sjbscj'), HEIGHT, hose.duskBackground('field', HEIGHT))]),
  ...placeOnPage('boss_world', [tallScene(uiPath('sjbs_bg_sjbscj2'), HEIGHT, hose.duskBackground('world', HEIGHT))]),
  ...placeOnPage('hose', [
    picture(uiPath('bend'), 360, 350, at(0, -450, hose.hoseBend(false)), 4),
    picture(uiPath('bend_full'), 360, 350, at(0, -450, hose.hoseBend(true)), 4),
    stretchedPicture(uiPath('tube'), [2, 0, 2, 0], hose.straightHose, [4, 80]),
    stretchedPicture(uiPath('filling'), [4, 0, 26, 0], hose.damageBar, [4, 44]),
    tiledPicture(uiPath('ribs'), 26, 70, hose.hoseRib()),
    picture(uiPath('nozzle'), 92, 136, at(0, 68, hose.nozzle())),
    centeredPicture(uiPath('bulge'), 118, 114, hose.hoseBulge()),
    centeredPicture(uiPath('drips'), 50, 50, at(0, -12, hose.dripLines())),
    centeredPicture(uiPath('got'), 42, 42, hose.claimedMark()),
    centeredPicture(uiPath('poster'), 150, 410, hose.poster()),
    ...Array.from({ length: hose.GIFT_COUNT }, (_, i) =>
      centeredPicture(uiPath(`present${i + 1}`), 76, 80, at(0, 6, hose.wrappedGift(i))),
    ),
    stretchedPicture(innerUiPath('sjbs_img_xk1'), [28, 28, 28, 28], tabBackground(['#8A5BD0', '#46317F'])),
    stretchedPicture(innerUiPath('sjbs_img_xk2'), [28, 28, 28, 28], tabBackground(['#1C5F78', '#0F3343'])),
    stretchedPicture(uiPath('chosen'), [28, 28, 28, 28], selectionFrame),
    centeredPicture(uiPath('field'), 66, 66, FEATURE_ICONS.TrialBoss),
    centeredPicture(uiPath('world'), 66, 66, FEATURE_ICONS.ServerBoss),
    centeredPicture(
      uiPath('btn_reward'),
      88,
      88,
      roundButtonFace(36, ['#FF9A6B', '#DE432E']) +
        circle(0, 0, 31, 'none', { ...stroke('#fff', 2.5), opacity: 0.5 }) +
        at(0, -4, sticker('wrapped-gift', 50, 2.8)),
    ),
    centeredPicture(uiPath('hurt'), 50, 50, sticker('collision', 40, 2)),
    centeredPicture(uiPath('rank'), 50, 50, sticker('1st-place-medal', 40, 2)),
    centeredPicture(uiPath('time'), 40, 44, sticker('hourglass-not-done', 30, 2)),
  ]),
  ...placeOnPage(
    'posters',
    BOSS_CHARACTERS.map((boss) => avatar(boss.id, portraitOf(boss))),
  ),
] satisfies Picture[];
