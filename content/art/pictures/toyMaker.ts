/*
 * Builds the pictures of the toy maker from shared shapes and puts them on one page. Two helpers
 * take a name and colours, so that the window backgrounds differ only in colour and light, and the
 * field backgrounds only in colour.
 */
import { bar, roundButtonFace } from '../boxes';
import { at, boxOutline, clip, gradient, ink, path, rect, type Stop } from '../core';
import { paw } from '../marks';
import { COCOA, type GradientColors, TEAL } from '../palette';
import { centeredPicture, type Picture, placeOnPage, stretchedPicture, tiledPicture } from '../picture';
import { rays } from '../scenery';
import { sticker } from '../stickers';

const uiPath = (name: string) => `toyMaker/ui/${name}`;

/**
 * Pairs of position and colour, from 0 at the top to 1 at the bottom. The positions must rise.
 */
const SKY_COLORS: readonly Stop[] = [
  [0, '#2C67C8'],
  [0.4, '#6A5BD0'],
  [0.7, '#A86FD6'],
  [1, '#7A48CF'],
];

/** Background of the window in which the player buys tokens for a claw machine. Each type of machine has its own. */
const windowBackground = (name: string, colors: GradientColors, light: string) =>
  centeredPicture(
    uiPath(`bg/${name}`),
    556,
    250,
    clip(
      boxOutline(-278, -125, 556, 250, 22),
      rect(-278, -125, 556, 250, 0, gradient(colors)) +
        at(0, -10, rays(340, 16, light, 0.5)) +
        [-200, 200].map((x) => at(x, -40, paw('#FFFFFF38'), 1.7, x / 12)).join(''),
    ) + rect(-276, -123, 552, 246, 20, 'none', ink(4)),
  );

/**
 * Bar with round corners of 18. The insets of at least 20 keep these corners out of the part that
 * is stretched.
 */
const fieldBackground = (name: string, colors: GradientColors) =>
  stretchedPicture(uiPath(`mainUI/${name}`), [20, 20, 20, 24], (w, h) => bar(w, h, 18, colors), [4, 4]);

/** Speech bubble of the toy machine. Its tail points at the button for the senior machine. */
const speechBubble = (w: number, h: number) =>
  path(`M${w - 98} ${h - 20}h32l-16 18Z`, COCOA[1]) + rect(0, 0, w, h - 18, (h - 18) / 2, gradient(COCOA));

/**
 * The insets of the bubble are left, top, right and bottom, and depend on `speechBubble`. At a
 * height of 60, its body is 42 high with ends of radius 21, which is the top inset; the bottom
 * inset of 39 adds 18 for the tail. The tail starts 98 from the right edge, so the right inset of
 * 104 keeps it from being stretched.
 */
export default placeOnPage('toyMaker', [
  tiledPicture(uiPath('sky'), 8, 256, rect(0, 0, 8, 256, 0, gradient(SKY_COLORS))),
  centeredPicture(
    uiPath('preview'),
    84,
    88,
    roundButtonFace(36, TEAL, 4.5) + sticker('magnifying-glass-tilted-left', 50),
  ),
  stretchedPicture(uiPath('bubble'), [24, 21, 104, 39], speechBubble),
  windowBackground('wj_img_ptzqdi', ['#8FB4E6', '#4D74C4'], '#FFFFFF'),
  windowBackground('wj_img_gjzqdi', ['#FFC56E', '#E2702A'], '#FFF6C4'),
  fieldBackground('wj_img_zongdi', ['#8F5633', '#5E341E']),
  fieldBackground('wj_img_zidi', ['#9457E0', '#5B3398']),
]) satisfies Picture[];
