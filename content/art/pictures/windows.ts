import * as boxes from '../boxes';
import { at, gradient, INK, path, rect } from '../core';
import { ear, paw, ribbon, tail } from '../marks';
import { BRASS, COCOA, RED, TEAL } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPanelsPage, stretchedPicture, tiledPicture } from '../picture';

const commonPath = (name: string) => `resources/ui/common/${name}`;

/**
 * White strip that fades out downwards. It covers the edge of a list that can be scrolled further. Its corners are as
 * round as those of the panel.
 */
const repeatedStrip = (name: string, height: number, fill: string, extraAttributes = {}) =>
  tiledPicture(commonPath(name), 8, height, rect(0, 0, 8, height, 0, fill, extraAttributes));

/** Pictures from which windows, pages and their backgrounds are built. */
export default [
  stretchedPicture(commonPath('window/teal'), [46, 46, 46, 58], (w, h) => boxes.windowFrame(w, h, 'teal'), [4, 48]),
  stretchedPicture(
    commonPath('window/leather'),
    [46, 46, 46, 58],
    (w, h) => boxes.windowFrame(w, h, 'leather'),
    [4, 48],
  ),
  stretchedPicture(commonPath('window/navy'), [46, 46, 46, 58], (w, h) => boxes.windowFrame(w, h, 'navy'), [4, 48]),
  stretchedPicture(commonPath('window/brass'), [46, 46, 46, 58], (w, h) => boxes.windowFrame(w, h, 'brass'), [4, 48]),
  stretchedPicture(commonPath('window/corners'), [46, 46, 46, 0], boxes.windowCorners),
  stretchedPicture(commonPath('window/title'), [34, 34, 34, 40], boxes.titlePlate, [4, 9]),
  centeredPicture(commonPath('window/ear'), 120, 108, at(-10, 24, ear())),
  picture(commonPath('window/tail'), 60, 52, at(4, 40, tail(), 0.72)),

  stretchedPicture(commonPath('panel/biscuit'), [20, 20, 20, 20], boxes.panel),
  stretchedPicture(commonPath('panel/tabbed'), [22, 22, 22, 22], boxes.outlinedPanel),
  stretchedPicture(commonPath('panel/sheet'), [34, 34, 34, 39], boxes.creamPanel, [4, 48]),
  stretchedPicture(commonPath('panel/card'), [24, 24, 24, 29], boxes.card, [4, 60]),
  stretchedPicture(
    commonPath('panel/card_read'),
    [24, 24, 24, 29],
    (w, h) => boxes.card(w, h, ['#F3E4C6', '#EAD5AC'], '#CBA368'),
    [4, 60],
  ),
  stretchedPicture(
    commonPath('panel/card_chosen'),
    [24, 24, 24, 29],
    (w, h) => boxes.card(w, h, ['#FFF7CF', '#FFE08C'], '#E2922A'),
    [4, 60],
  ),
  stretchedPicture(commonPath('panel/paper'), [20, 20, 20, 20], (w, h) => boxes.whitePanel(w, h)),
  // White strip that fades out downwards, for the edge of a list that can be scrolled further. Its corners are rounded,
  // so that it doesn't cover the corners of the panel.
  stretchedPicture(
    commonPath('panel/fade'),
    [9, 9, 9, 14],
    (w, h) =>
      path(
        `M0 ${h}V9a9 9 0 0 1 9 -9H${w - 9}a9 9 0 0 1 9 9V${h}Z`,
        gradient([
          [0, '#ffffff', 1],
          [1, '#ffffff', 0],
        ]),
      ),
    [4, 1],
  ),
  // Wooden beam: a post, or a ledge when it is rotated.
  tiledPicture(
    commonPath('panel/beam'),
    24,
    8,
    [rect(0, 0, 24, 8, 0, INK), rect(3, 0, 18, 8, 0, '#B8733B'), rect(3, 0, 5, 8, 0, '#D99A5B')].join(''),
  ),
  stretchedPicture(commonPath('panel/value'), [16, 16, 16, 16], (w, h) => rect(0, 0, w, h, 14, '#FFF9EA')),
  stretchedPicture(commonPath('panel/leather'), [26, 26, 26, 30], (w, h) => boxes.bar(w, h, 18, COCOA, 0.16), [4, 12]),
  stretchedPicture(commonPath('panel/tip'), [20, 20, 20, 20], (w, h) => boxes.darkPlate(w, h, 18, '#2E1710', 0.86)),
  stretchedPicture(commonPath('panel/edit'), [18, 18, 18, 18], boxes.editBox),
  tiledPicture(commonPath('panel/caret'), 4, 28, rect(0, 0, 4, 28, 2, '#A0613D')),

  stretchedPicture(commonPath('bubble/speech'), [44, 20, 20, 31], (w, h) => boxes.bubble(w, h, ['#FFFEF8', '#FFF8E4'])),
  stretchedPicture(commonPath('bubble/call'), [44, 20, 20, 31], (w, h) => boxes.bubble(w, h, ['#F2583C', '#C4301F'])),
  // Border on both sides of the game, where the web page is wider than the game.
  tiledPicture(commonPath('window/post'), 8, 8, rect(0, 0, 8, 8, 0, INK) + rect(0, 0, 4, 8, 0, '#8FEBDD')),
  ...placeOnPanelsPage([
    centeredPicture(commonPath('ribbon/teal'), 400, 100, ribbon(300, 62, TEAL, '#125B58')),
    centeredPicture(commonPath('ribbon/red'), 400, 100, ribbon(300, 62, RED, '#7A1A12')),
    centeredPicture(commonPath('ribbon/grey'), 400, 100, ribbon(300, 62, ['#9AA6C4', '#5B678F'], '#363F63')),
  ]),

  repeatedStrip('scrim/night', 4, '#1A0E1C', { opacity: 0.66 }),
  repeatedStrip('scrim/sleep', 4, '#0E070F', { opacity: 0.96 }),
  repeatedStrip('scrim/joy', 128, gradient(['#2C67C8', '#1C4596', '#0D1F4C']), { opacity: 0.92 }),
  stretchedPicture(
    commonPath('scrim/band'),
    [1, 6, 1, 6],
    (w, h) =>
      rect(0, 0, w, h, 0, gradient(['#5A2E1C', '#3A1C12']), { opacity: 0.96 }) +
      rect(0, 0, w, 6, 0, gradient(BRASS)) +
      rect(0, h - 6, w, 6, 0, gradient(BRASS)),
    [6, 64],
  ),
  repeatedStrip('wall/teal', 128, gradient(['#2FA79B', '#136461'])),
  repeatedStrip('wall/leather', 128, gradient(['#A8623A', '#5A2E1C'])),
  repeatedStrip('wall/navy', 128, gradient(['#4D74C4', '#22386F'])),
  tiledPicture(commonPath('wall/paws'), 280, 248, pawPattern()),
] satisfies Picture[];

/** Faint paw prints. The picture can be repeated in both directions without a seam. */
function pawPattern() {
  const prints = [
    [70, 62, 14],
    [210, 62, -18],
    [0, 186, -18],
    [140, 186, 14],
    [280, 186, -18],
  ];
  return prints.map(([x, y, angle]) => at(x, y, paw('#FFFFFF12'), 1.3, angle)).join('');
}
