/*
 * Builds the wardrobe scene and the small parts around the costume cards as strings of SVG markup,
 * joined with +, so whatever comes later in a sum is painted over what comes before. Both doors
 * come from one builder, which works out a skewed outline and hands its inner panel to a callback
 * that fills it. Frame and doors take their heights from the same edges of the opening.
 */
import { HATS } from '../characters/draw/hats';
import { CLOTH_COLORS, GOLD_GRADIENT } from '../characters/draw/materials';
import { at, circle, clip, gradient, INK, ink, line, path, rect } from './core';
import { paw } from './marks';
import { BRASS, type GradientColors } from './palette';
import { sticker } from './stickers';

// This file draws the wardrobe in which costumes are chosen. The drawings use screen coordinates.

const WOOD_COLORS: GradientColors = ['#E3A468', '#A8683C'];
const DARK_WOOD: GradientColors = ['#96583A', '#5A2E1C'];

/** Edges of the wardrobe's opening, which lies between the doors. */
export const WARDROBE_OPENING = { left: 134, right: 586, top: 150, floor: 664 } as const;
const { left, right, top, floor } = WARDROBE_OPENING;

/**
 * Closed rectangle as one subpath. wardrobeFrame puts two of them in a single path, and the
 * even-odd rule leaves the area they share unpainted, so the opening stays see-through.
 */
const boxPath = (x: number, y: number, w: number, h: number) => `M${x} ${y}h${w}v${h}h${-w}Z`;

/** Walls and cornice around the opening. */
export const wardrobeFrame = () =>
  path(
    `${boxPath(left - 18, top - 20, right - left + 36, floor - top + 40)}${boxPath(left, top, right - left, floor - top + 40)}`,
    gradient(DARK_WOOD),
    { ...ink(), 'fill-rule': 'evenodd' },
  ) +
  at(156, 74, sticker('luggage', 78)) +
  at(566, 84, sticker('top-hat', 58), 1, 6) +
  path(
    `M${left - 44} 152V128Q${left - 40} 112 ${left - 20} 110H${right + 20}Q${right + 40} 112 ${right + 44} 128V152Z`,
    gradient(WOOD_COLORS),
    ink(),
  ) +
  rect(left - 30, 118, right - left + 60, 4, 2, '#fff', { opacity: 0.4 });

/** The left door, opened towards the player. Its hinge is at (0, 0), level with the upper edge of the opening. */
function openDoor(colors: GradientColors, inside: (outline: string) => string) {
  // Turns shares of the door's width and height into a point. The hinge side runs from y = 4 to
  // 554, but corner(1, 0) gives -110.0 -36.0 and corner(1, 1) gives -110.0 594.0. The free edge is
  // thus 40 longer at both ends and seems nearer.
  const corner = (across: number, down: number) => {
    const y = (floor + 36 - top) * down + (down ? 40 : -40) * across;
    return `${(-110 * across).toFixed(1)} ${(4 + y).toFixed(1)}`;
  };
  // The corners go round in order, so the outline doesn't cross itself. A share may pass 1: the
  // first board reaches 1.07, or 117.7, and its last 7.7 stay visible as the door's edge.
  const board = (from: number, to: number, upper: number, lower: number) =>
    `M${corner(from, upper)}L${corner(to, upper)}L${corner(to, lower)}L${corner(from, lower)}Z`;
  const panel = board(0.16, 0.82, 0.045, 0.94);
  return (
    path(board(0, 1.07, 0, 1), '#7A4229', ink()) +
    path(board(0, 1, 0, 1), gradient(colors, 'right'), ink()) +
    inside(panel) +
    circle(-100, 320, 7.5, gradient(BRASS), ink(3.6))
  );
}

export const mirrorDoor = () =>
  openDoor(
    WOOD_COLORS,
    (glass) =>
      path(glass, gradient(['#E9FBFF', '#8FD0F0']), ink(4)) +
      clip(
        glass,
        path('M-108 180L2 50V110L-108 240ZM-108 280L2 150V172L-108 302Z', '#fff', { opacity: 0.75 }) +
          at(-66, 390, paw('#FFFFFFBF'), 0.62, -14) +
          at(-36, 362, paw('#FFFFFFBF'), 0.62, 10),
      ),
  );

/** The right door, with a uniform that hangs on its inside. */
export const closetDoor = () =>
  at(
    0,
    0,
    openDoor([WOOD_COLORS[1], WOOD_COLORS[0]], (panel) => path(panel, gradient(['#A0613D', '#7A4229']), ink(4))),
    [-1, 1],
  ) + at(54, 0, uniform());

const COAT_OUTLINE =
  'M-25 -94C-30 -92 -52 -82 -62 -52L-44 -42L-40 -56C-44 -42 -48 -28 -48 -14C-32 -6 34 -6 50 -14C50 -28 46 -42 42 -56L46 -42L64 -52C54 -82 32 -92 27 -94Z';

const coatHook = (y: number) => circle(0, y, 6, gradient(BRASS), ink(3.4));

/**
 * closetDoor adds this outside the mirrored group, so the uniform isn't flipped. Its offset of 54
 * is the middle of the mirrored panel, (17.6 + 90.2) / 2 = 53.9. The scaled coat has its collar at
 * 332 - 94 * 0.66 = 270, just where the bone is laid over it.
 */
function uniform() {
  // The trimmings are wider than the coat and get cut by its outline, but they still cover the
  // inner half of the first stroke. Hence the outline is drawn again, without a fill.
  const coat =
    path(COAT_OUTLINE, gradient(['#45C9B8', '#157B74']), ink(6)) +
    clip(
      COAT_OUTLINE,
      path('M-8 -50L16 -50L26 0L-16 0Z', '#FFF6DC') +
        rect(-60, -23, 120, 24, 0, gradient(BRASS)) +
        rect(-42, -52, 86, 13, 0, '#B42A1D') +
        line('M-60 -23H60M-42 -52H44M-42 -39H44', INK, 4),
    ) +
    path(COAT_OUTLINE, 'none', ink(6)) +
    circle(2, -45, 12, GOLD_GRADIENT, ink(4.6));
  const baton = path(boneOutline(104, 24), gradient(BRASS), ink(4)) + rect(26, -8.5, 12, 17, 3, '#E5482D', ink(3.4));
  return (
    coatHook(100) +
    at(-1, 162, HATS.general(CLOTH_COLORS.support).front, 0.52) +
    coatHook(242) +
    line('M0 242V262', INK, 5) +
    at(-1, 332, coat, 0.66) +
    at(0, 270, path(boneOutline(50, 13), '#FFFBEF', ink(3.6))) +
    at(8, 416, baton, 1, -80)
  );
}

/** Outline of a bone centred on (0, 0). `width` doesn't include the knobs at its ends. */
export function boneOutline(width: number, height: number) {
  // boneOutline(50, 13) gives 25 and 6.5: the shaft runs from -18.5 to 18.5, and the notch between
  // two knobs is at 28.25. The width must exceed the height, or no shaft is left.
  const [x, k] = [width / 2, height / 2];
  return (
    `M${k - x} ${-k * 0.62}C${k * 0.6 - x} ${-k * 1.9} ${-x - k} ${-k * 1.5} ${-x - k * 0.5} 0` +
    `C${-x - k} ${k * 1.5} ${k * 0.6 - x} ${k * 1.9} ${k - x} ${k * 0.62}H${x - k}` +
    `C${x - k * 0.6} ${k * 1.9} ${x + k} ${k * 1.5} ${x + k * 0.5} 0` +
    `C${x + k} ${-k * 1.5} ${x - k * 0.6} ${-k * 1.9} ${x - k} ${-k * 0.62}Z`
  );
}

/** Bone-shaped plate for a text of two letters. */
export function bonePlate(colors: GradientColors) {
  // The shapes have no strokes, since those would show where circles and bar overlap. The outline
  // is a copy grown by the margin and painted below.
  const drawBone = (margin: number, fill: string) =>
    [-42, 42].flatMap((x) => [-8.5, 8.5].map((y) => circle(x, y, 11.5 + margin, fill))).join('') +
    rect(-40 - margin, -13 - margin, 80 + 2 * margin, 26 + 2 * margin, 5, fill);
  const top = `#${colors[0].slice(1)}`;
  return (
    drawBone(3.6, INK) +
    drawBone(0, top) +
    rect(-52, 2, 104, 10, 5, colors[1], { opacity: 0.55 }) +
    rect(-34, -10, 68, 3.4, 1.7, '#fff', { opacity: 0.6 })
  );
}

export const clothesHanger = () => {
  const wire = 'M0 24V10C0 1 13 1 13 -10C13 -21 -4 -21 -6 -9';
  return line(wire, INK, 11) + line(wire, '#DCE6F4', 4.6);
};

/** Card that shows a costume. It is white, so that the game can tint it in any colour. */
export const costumeCard = () =>
  rect(0, 5, 138, 230, 20, INK, { opacity: 0.25 }) +
  rect(2, 2, 134, 226, 18, gradient(['#FFFFFF', '#C4C4C4']), ink(4)) +
  rect(9, 9, 120, 212, 12, gradient(['#FFFFFF', '#DCDCDC']), {
    stroke: INK,
    'stroke-opacity': 0.35,
    'stroke-width': 2.5,
  });

/**
 * Both strokes are centred on the same edge, so 2.5 of ink shows on either side of the yellow.
 */
export const cardSelectionRing = () =>
  rect(0, 0, 146, 238, 24, 'none', { stroke: INK, 'stroke-width': 10 }) +
  rect(0, 0, 146, 238, 24, 'none', { stroke: '#FFF07A', 'stroke-width': 5 });

/**
 * The inset of 2 is half the outline's thickness, so the bar ends exactly at 0 and w.
 */
export const clothesRail = (w: number) =>
  rect(2, 10, w - 4, 20, 8, INK, { opacity: 0.14 }) +
  rect(2, 2, w - 4, 18, 8, gradient(BRASS), ink(4)) +
  rect(14, 6, w - 28, 4, 2, '#fff', { opacity: 0.8 });
