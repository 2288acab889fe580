import { at, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { armOf, dressed, withoutParts } from './heads';
import { BRASS, type GradientColors, PANEL_LINE } from './palette';

// This file draws a letter with bite marks, and a postman. He carried the letter between his teeth and now waits for a
// tip.

const BITTEN_EDGE = 'a16 16 0 0 0 28 10a18 18 0 0 0 32 11a17 17 0 0 0 21 27a15 15 0 0 0 12 25';

/** Sheet of paper with bite marks at the upper right. The marks keep their size when the sheet is stretched. */
export function bittenSheet(w: number, h: number): string {
  const outline = `M14 3H${w - 96}${BITTEN_EDGE}V${h - 7}H3V14a11 11 0 0 1 11 -11Z`;
  const toothMarks = [
    [-126, 22],
    [-98, 36],
    [-68, 48],
  ];
  return (
    at(2, 4, path(outline, INK, { opacity: 0.22 })) +
    path(outline, gradient(['#FFFFFF', '#FFF6E4']), ink(4)) +
    clip(outline, rect(36, 0, 2.6, h, 0, '#F2876A', { opacity: 0.7 })) +
    toothMarks.map(([x, y]) => ellipse(w + x, y, 4, 5, '#E2CDA2', { stroke: '#C9975A', 'stroke-width': 2.4 })).join('')
  );
}

/** A ruled line of the letter, to be repeated every `pitch` pixels. */
export const ruledLine = (w: number, pitch: number) => rect(0, pitch - 3, w, 2.4, 0, '#9CCBEA', { opacity: 0.5 });

const LEATHER_COLORS: GradientColors = ['#B8713F', '#7D4325'];

/** Leather bag that shows the items attached to a mail. */
export const mailBag = (w: number, h: number) =>
  rect(2.5, 8, w - 5, h - 8, 26, INK, { opacity: 0.25 }) +
  rect(2.5, 2.5, w - 5, h - 10, 26, gradient(LEATHER_COLORS), ink()) +
  rect(13, 13, w - 26, h - 31, 18, 'none', {
    stroke: '#F0C98F',
    'stroke-width': 3.4,
    'stroke-dasharray': '13 8',
  });

export const bagTag = (w: number, h: number) =>
  rect(2, 2, w - 4, h - 4, 12, gradient(['#FFF6E2', '#F0CE92']), ink(3.8)) +
  rect(7, 5, w - 14, 3, 2, PANEL_LINE, { opacity: 0.4 });

const postmanCap = () =>
  path(
    'M-58 -40C-62 -84 -26 -98 4 -98C36 -98 66 -84 62 -40C40 -52 -34 -52 -58 -40Z',
    gradient(['#5FD3C6', '#1F8A85']),
    ink(),
  ) +
  path('M-58 -44C-34 -56 38 -56 62 -44L62 -26C38 -38 -34 -38 -58 -26Z', gradient(BRASS), ink(4.4)) +
  path('M-10 -40C18 -46 66 -44 90 -24C64 -18 22 -22 -2 -28Z', '#2A5F5B', ink(4.4)) +
  at(6, -70, rect(-17, -12, 34, 24, 4, '#FFFDF4', ink(3.4)) + line('M-15 -10L0 3L15 -10', INK, 3));

const SLEEVE_PATH = 'M40 -76L84 -100L78 -140';
const SALUTING_ARM =
  line(SLEEVE_PATH, INK, 32) + line(SLEEVE_PATH, '#5DB74A', 22) + ellipse(74, -152, 15, 13, '#FFF1D2', ink());

const POSTMAN_ID = 'retriever_farmer';

/** The postman holds out his paw, or salutes after he was paid. Feet at (0, 0). */
export const postman = (isPaid: boolean) =>
  ellipse(4, 0, 66, 11, INK, { opacity: 0.2 }) +
  (isPaid ? '' : armOf(POSTMAN_ID, 'armFar', -82)) +
  dressed(POSTMAN_ID, withoutParts('weapon', 'hat', 'armFar', 'pawFar'), 'happy') +
  line('M-24 -84Q4 -62 38 -40', INK, 16) +
  line('M-24 -84Q4 -62 38 -40', '#A0613D', 8) +
  at(2, -136, postmanCap()) +
  (isPaid ? SALUTING_ARM : '');

/** Strap from the postman's shoulder down to his bag. It is drawn behind him, with his feet at (0, 0). */
export const bagStrap = () => {
  const strapPath = 'M-24 -84C-66 -58 -84 -24 -84 62';
  return line(strapPath, INK, 18) + line(strapPath, '#A0613D', 9.6);
};
