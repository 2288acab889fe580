/*
 * Builds each object as a string of vector markup by joining simple shapes. Later pieces cover
 * earlier ones, so the order of the terms matters: several objects are drawn first with a wide ink
 * line and then again with a narrower line or none, which leaves an even border. Heights grow
 * downwards, and most objects are centred near (0, 0), so that they turn and grow around their
 * middle.
 */
import { type Attributes, at, circle, ellipse, gradient, INK, ink, line, path, rect, stroke } from '../../../art/core';
import { flame as flameOf, paw, star as starOf } from '../../../art/marks';

// This file draws solid objects with an ink outline. Effects tint the objects that are white or grey.

const WHITE = '#FFFFFF';
/**
 * Runs from white to light grey, so that shading remains visible after an effect has tinted the
 * object.
 */
const SHADED_WHITE = gradient([WHITE, '#DADADA']);

export const star = starOf(13);
export const flame = flameOf();

const boneShape = (edge: Attributes) =>
  [-17, 17].map((x) => circle(x, -5, 6, '#FFFBEF', edge) + circle(x, 5, 6, '#FFFBEF', edge)).join('') +
  rect(-17, -4.5, 34, 9, 3, '#FFFBEF', edge);
/**
 * The first pass outlines the four knobs and the shaft separately. The second has no edge and
 * covers the lines where they overlap, so only the outer contour keeps its ink.
 */
export const bone = boneShape(ink(8)) + boneShape({});

/**
 * The shaft is a line of 3.6 over one of 9, which leaves 2.7 of ink on either side. The head and
 * the feathers come last and cover its ends.
 */
export const arrow =
  line('M-34 0H18', INK, 9) +
  line('M-34 0H18', '#C98A4B', 3.6) +
  path('M16 -9L38 0L16 9L21 0Z', '#E9F1FF', ink(3.6)) +
  path('M-40 -9L-26 -9L-20 0L-26 9L-40 9L-34 0Z', '#F2573B', ink(3.4));

export const pellet =
  circle(0, 0, 14, gradient(['#C9D3E6', '#6F7E9E']), ink(4)) + ellipse(-5, -5, 4.4, 3, WHITE, { opacity: 0.9 });

export const orb = circle(0, 0, 15, SHADED_WHITE, ink(3.6)) + ellipse(-5, -5, 5, 3.6, WHITE) + circle(5, 6, 2, WHITE);

/**
 * Only the fill is half transparent. Plain opacity would make the ink outline fade as well.
 */
export const bubble =
  circle(0, 0, 15, WHITE, { ...ink(3.2), 'fill-opacity': 0.5 }) +
  line('M-8 -4C-7 -8 -4 -10 0 -10', WHITE, 3.6) +
  circle(6, 6, 1.8, WHITE);

/** Splinter of ice or crystal that points up from (0, 0). */
export const shard =
  path('M0 -58L13 -40L10 0L0 6L-10 0L-13 -40Z', WHITE, ink(4)) +
  path('M0 -58L13 -40L10 0L0 6Z', '#D0D0D0') +
  line('M-6 -38V-14', WHITE, 3);

/** Ice around a unit that stands on (0, 0). */
export const iceBlock =
  path('M-52 4L-60 -58L-40 -118L-6 -136L38 -122L60 -70L54 2L18 12L-26 12Z', gradient(['#E6FAFF', '#7CCBF2']), {
    ...stroke('#2F77C4', 4.5),
    'fill-opacity': 0.58,
  }) +
  path('M-40 -118L-18 -70L-52 4L-60 -58Z', WHITE, { opacity: 0.42 }) +
  line('M-6 -136L-18 -70L60 -70M-18 -70L-26 12', WHITE, 3, { opacity: 0.75 });

/**
 * Points up. Effects that show a loss turn it by 180.
 */
export const chevron = path('M0 -14L20 4V16L0 0L-20 16V4Z', SHADED_WHITE, ink(4));

export const plus = path('M-5 -15H5V-5H15V5H5V15H-5V5H-15V-5H-5Z', SHADED_WHITE, ink(4));

export const heart = path('M0 15C-30 -6 -16 -24 0 -9C16 -24 30 -6 0 15Z', SHADED_WHITE, ink(4));

export const leaf =
  path('M-18 12C-20 -10 -2 -20 20 -16C22 4 6 20 -18 12Z', SHADED_WHITE, ink(3.6)) + line('M-15 9L8 -7', INK, 2.6);

export const shield =
  path(
    'M0 -32C10 -26 20 -24 29 -24C30 6 22 24 0 35C-22 24 -30 6 -29 -24C-20 -24 -10 -26 0 -32Z',
    SHADED_WHITE,
    ink(4.6),
  ) +
  line('M-21 -17C-15 -17 -8 -19 0 -23', WHITE, 3.4) +
  at(0, 0, paw(WHITE), 0.72);

/**
 * The white stem is drawn after the outlined head and crosses its ink, so that both join. The
 * smaller ellipse without outline then covers the end of the stem inside the head.
 */
export const musicNote =
  line('M7 8V-18L20 -12', INK, 9) +
  ellipse(0, 10, 9, 7, SHADED_WHITE, ink(4)) +
  line('M7 8V-18L20 -12', WHITE, 3.6) +
  ellipse(0, 10, 7, 5, SHADED_WHITE);

/** Cloud of smoke or dust. */
export const smokeCloud =
  path(
    'M-24 12C-38 8 -36 -10 -22 -11C-20 -27 4 -30 11 -18C26 -22 36 -4 26 6C26 18 8 20 2 14C-4 22 -20 22 -24 12Z',
    SHADED_WHITE,
    stroke('#8A7A72', 3),
  ) + line('M-12 -10C-8 -16 -2 -18 3 -16', WHITE, 3.4);

/** Comic symbol for anger. */
const ANGER_PATH = 'M-6 -20C-6 -10 -10 -6 -20 -6M6 -20C6 -10 10 -6 20 -6M-6 20C-6 10 -10 6 -20 6M6 20C6 10 10 6 20 6';
/**
 * The same path with widths 12 and 6 leaves a border of 3 on either side.
 */
export const angerSymbol = line(ANGER_PATH, INK, 12) + line(ANGER_PATH, '#F2422B', 6);

/** Speech bubble with a cross, for silenced units. */
export const silenceBubble =
  path('M-26 -18C-26 -30 26 -30 26 -18V6C26 16 10 17 2 17L-6 28L-8 17C-20 16 -26 14 -26 6Z', '#FFFDF4', ink(4)) +
  line('M-9 -14L9 4M9 -14L-9 4', '#D4413A', 5.4);

/** Upper fangs. The lower ones are the same drawing, rotated. */
export const fangs = path(
  'M-50 -4C-40 -42 40 -42 50 -4C47 10 42 20 35 28C28 14 25 4 21 -7L11 8L0 -8L-11 8L-21 -7C-25 4 -28 14 -35 28C-42 20 -47 10 -50 -4Z',
  gradient(['#E9D9C0', '#FFFDF4']),
  ink(4.6),
);

/** Upper jaw of a huge mouth. The lower one is the same drawing, rotated. */
export const upperJaw =
  [-70, -36, 0, 36, 70]
    .map((x, i) => {
      // Pairs each tooth with its length by index, so both lists need the same number of entries.
      // The tooth at x -70 is a triangle from (-87, -28) and (-53, -28) down to (-70, 34). The jaw
      // is drawn afterwards and hides the upper edges at -28.
      const tip = [34, 12, 20, 12, 34][i];
      return path(`M${x - 17} -28H${x + 17}L${x} ${tip}Z`, gradient(['#E9D9C0', '#FFFDF4']), ink(5));
    })
    .join('') +
  path('M-96 -14C-98 -78 98 -78 96 -14C64 -30 -64 -30 -96 -14Z', gradient(['#A64BD6', '#6A2CA3']), ink(6)) +
  line('M-70 -42C-50 -56 -22 -61 8 -60', WHITE, 6, { opacity: 0.4 });

/**
 * The yellow ring of width 6 lies on an ink ring of 13, so ink shows along its inner and outer
 * rim.
 */
export const halo =
  ellipse(0, 0, 30, 9, 'none', stroke(INK, 13)) +
  ellipse(0, 0, 30, 9, 'none', stroke('#FFDF6B', 6)) +
  line('M-24 -4C-16 -8 -8 -9 2 -9', '#FFFBD8', 3);

const crosshairShape = (color: string, width: number) =>
  circle(0, 0, 24, 'none', stroke(color, width)) + line('M0 -36V-14M0 36V14M-36 0H-14M36 0H14', color, width);
/**
 * The ink pass must come first. The white pass above it takes the tint of the effect, such as the
 * yellow of buff_focus.
 */
export const crosshair = crosshairShape(INK, 11) + crosshairShape(WHITE, 5);
