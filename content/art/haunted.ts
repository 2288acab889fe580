/*
 * Builds a night scene as SVG markup by joining strings, where whatever is joined later is painted
 * over what comes before. The attic is laid out in coordinates of a 720 wide screen, while the
 * ghost's sheet, eyes and crown, the torch and its light are separate pieces with their own
 * origins, so the caller can place, stack and move them independently. The frightened dogs instead
 * start from existing characters, lose some parts and get a new face on top. No state is shared,
 * so the order of calls doesn't matter, but the order of joining does.
 */
import { at, circle, clip, ellipse, gradient, gradientBetween, INK, ink, line, path, rect } from './core';
import { dressed, withoutParts } from './heads';
import { paw } from './marks';
import { BRASS } from './palette';
import { glow } from './scenery';
import { backdrop, EXTRA_HEIGHT } from './tallScene';

// This file draws an attic at night. The boss in it is a dog that is dressed up as a ghost.

const DARK_BLUE = '#0F0C33';

/** Attic down to y = 960. */
export const attic = () =>
  backdrop(960, ['#15123F', '#34256E', '#4C3184']) +
  Array.from({ length: 9 }, (_, i) =>
    rect(i * 84 - 20, -EXTRA_HEIGHT, 4, EXTRA_HEIGHT + 812, 0, '#120E36', { opacity: 0.35 }),
  ).join('') +
  path('M0 250L360 120L720 250V226L360 92L0 226Z', '#221A56') +
  rect(0, 700, 720, 20, 0, '#221A56', { opacity: 0.5 }) +
  at(150, 372, glow(190, '#9FB4FF', 0.5, 24)) +
  circle(150, 372, 82, DARK_BLUE) +
  circle(150, 372, 72, gradient(['#3F55B8', '#7E8CE6'])) +
  circle(168, 358, 34, '#FFF6CF') +
  circle(158, 350, 7, '#F0DC9C') +
  circle(178, 370, 9, '#F0DC9C') +
  line('M150 300V444M78 372H222', DARK_BLUE, 9) +
  path('M0 762H720V960H0Z', gradient(['#5B3F92', '#33205F'])) +
  Array.from({ length: 9 }, (_, i) =>
    line(`M${360 + (i - 4) * 74} 762L${360 + (i - 4) * 170} 960`, '#21154A', 4, { opacity: 0.5 }),
  ).join('') +
  at(430, 600, glow(320, '#FFF0B8', 0.5, 36));

/**
 * Starts at x = -10 and ends at x = 730, so that both ends lie outside the 720 wide screen. The
 * cord sags unevenly, from y = 218 to about 244 near x = 288 and up to 214, so whatever hangs on
 * it needs a y that suits its x.
 */
export const lanternCord = () => line('M-10 218Q180 250 360 242T730 214', DARK_BLUE, 6);

/**
 * Faces around the lantern's centre. The keys are also the possible states: a new key extends the
 * parameter type of `lantern` and the exported list.
 */
const LANTERN_FACES = {
  beaten:
    line('M-15 -2q5 -8 10 0M5 -2q5 -8 10 0', '#7A2208', 3.6) +
    path('M-13 6Q0 10 13 6Q8 17 0 17Q-8 17 -13 6Z', '#FFF08A', { stroke: '#7A2208', 'stroke-width': 2.6 }),
  present: path('M-17 -8L-4 -1L-15 3ZM17 -8L4 -1L15 3ZM-15 9L-9 6L-4 10L0 6L4 10L9 6L15 9L9 17H-9Z', '#FFF08A', {
    stroke: '#7A2208',
    'stroke-width': 2.4,
  }),
  asleep: line('M-14 -1h9M5 -1h9M-7 10h14', '#1F1744', 3.6),
} as const;
/**
 * `Object.keys` returns plain strings, hence the cast. The order is that of the literal: beaten,
 * present, asleep.
 */
export const LANTERN_STATES = Object.keys(LANTERN_FACES) as (keyof typeof LANTERN_FACES)[];

/**
 * Pumpkin lantern that shows the state of a boss. It laughs if the boss is beaten, looks angry for the current boss,
 * and sleeps for later ones.
 */
export function lantern(state: keyof typeof LANTERN_FACES) {
  // Beaten and present bosses both have a lit lantern; they differ in the glow's colour and the
  // face.
  const isLit = state !== 'asleep';
  const skin = gradient(isLit ? ['#FFB04A', '#E0661C'] : ['#5A4C86', '#3A2E62']);
  // The glow comes first, so that it stays behind the pumpkin, and the middle segment comes last,
  // so that it overlaps the outer two. The stalk begins 38 above the origin: at x = 360, where the
  // cord is at y = 242, an unscaled lantern belongs at y = 280.
  return (
    (isLit ? at(0, 4, glow(54, state === 'present' ? '#FF7A3C' : '#FFC04A', 0.75, 16)) : '') +
    line('M0 -38V-22', DARK_BLUE, 5) +
    [-13, 13, 0].map((x) => ellipse(x, 0, 16, 22, skin, ink(3.6))).join('') +
    path('M-5 -20C-5 -30 4 -32 8 -28L5 -19Z', '#5DA83E', ink(3)) +
    LANTERN_FACES[state]
  );
}

const SHEET_OUTLINE =
  'M-196 -6C-214 -160 -186 -330 -96 -392C-50 -420 54 -420 100 -388C184 -326 206 -160 190 -10C170 -30 146 -34 128 -12C104 8 82 -26 56 -16C30 -4 14 8 -10 -10C-36 -28 -56 -2 -82 2C-110 4 -120 -26 -146 -18C-168 -12 -180 -2 -196 -6Z';

/** Sheet of the ghost. Origin: middle of the lower edge. */
export const ghostSheet = () =>
  path(SHEET_OUTLINE, gradient(['#FFFFFF', '#E2DEFA', '#AFA4E2']), ink(6)) +
  clip(
    SHEET_OUTLINE,
    `<g opacity="0.3">${Array.from({ length: 22 }, (_, i) => {
      const row = Math.floor(i / 5);
      return at((i % 5) * 84 + (row % 2) * 42 - 170, row * 84 - 360, paw('#6E82DC'), 0.74);
    }).join('')}</g>` +
      path('M-220 -420H-90C-190 -300 -190 -120 -150 10H-220Z', '#5A4AB0', { opacity: 0.18 }) +
      line(
        'M-128 -20C-134 -90 -122 -140 -110 -170M-20 -16C-26 -60 -22 -90 -12 -120M96 -14C104 -80 98 -130 88 -164',
        '#7A6CC8',
        6,
        { opacity: 0.5 },
      ),
  ) +
  line('M-126 -314L-34 -282M104 -310L22 -282', '#5A4AB0', 12) +
  path('M-76 -150Q-10 -116 60 -152Q46 -92 -8 -92Q-62 -92 -76 -150Z', '#1A1240', ink()) +
  path('M-50 -140l11 22l13 -15ZM38 -142l-10 22l-14 -14Z', '#fff');

/** Holes in the sheet with the dog's eyes. */
export const ghostEyes = () => {
  // `w` is half the width, but `h` is the distance of the curve's control points, of which the
  // outline reaches about three quarters. With h = 44 the hole extends some 33 up and down, which
  // leaves room for the yellow ellipse's 24.6.
  const hole = (x: number, w: number, h: number, angle: number) =>
    at(
      x,
      0,
      path(`M${-w} 4C${-w} ${-h} ${w} ${-h} ${w} 0C${w + 3} ${h} ${-w - 4} ${h} ${-w} 4Z`, '#1A1240', ink()) +
        ellipse(3, 0, w * 0.66, h * 0.56, '#FFE14A') +
        ellipse(-w * 0.12, 2, w * 0.24, h * 0.34, '#2A130D') +
        circle(-w * 0.2, -h * 0.2, 4.6, '#fff'),
      1,
      angle,
    );
  // Sizes and tilts differ, so the holes look cut by hand. The pupils' offset isn't mirrored, so
  // both eyes look to the left.
  return hole(-62, 46, 44, -6) + hole(62, 40, 42, 8);
};

/**
 * Origin: slightly above the lower edge, so nearly the whole crown rises above the point where it
 * is placed. The balls follow the body because they cover its tips.
 */
export const crown = () =>
  path('M-62 16L-74 -46L-38 -18L0 -68L38 -18L74 -46L62 16Q0 -2 -62 16Z', gradient(['#FFF3A0', '#F7A823']), ink(6)) +
  circle(0, -16, 11, '#E5482D', ink(4)) +
  circle(-74, -50, 9, '#FFE88A', ink(4)) +
  circle(74, -50, 9, '#FFE88A', ink(4)) +
  circle(0, -72, 9, '#FFE88A', ink(4));

/** Light cone of the torch. Origin: the front of the torch. */
export const torchLight = () =>
  path(
    'M0 0L40 -350Q260 -340 380 -160L8 14Z',
    gradientBetween(0, 0, 230, -230, [
      [0, '#FFF6B0', 0.75],
      [0.6, '#FFF6B0', 0.28],
      [1, '#FFF6B0', 0.06],
    ]),
  );

/**
 * Points to the right, with its front at about x = 35, whereas `torchLight` spreads diagonally up
 * to the right. To match, the torch has to be turned by about -45 degrees and the light placed at
 * its front.
 */
export const torch = () =>
  rect(-46, -11, 58, 22, 8, gradient(['#F2583C', '#B42A1D']), ink(4.6)) +
  path('M10 -13L34 -21V21L10 13Z', gradient(BRASS), ink(4.6)) +
  ellipse(35, 0, 7, 20, '#FFFDE0', ink(4)) +
  circle(-14, 6, 14, '#FFF6E8', ink());

/**
 * Centre x, horizontal and vertical radius of each eye. The height is fixed at 138 above the feet,
 * so the face suits only figures whose head is at that place.
 */
const WIDE_EYES = [
  [-16, 13, 15],
  [38, 11.5, 14.5],
] as const;

/** Chattering teeth. */
export const chatteringTeeth = () =>
  path('M-6 -108H32V-92H-6Z', '#fff', ink(4)) +
  line('M-6 -100l6 4l6 -7l6 7l7 -7l6 7l7 -5M4 -108v5M14 -108v5M23 -108v5M4 -92v-3M14 -92v-3M23 -92v-3', INK, 3);

/** Wide-open, frightened eyes and chattering teeth. */
const frightenedFace = () =>
  WIDE_EYES.map(
    ([x, rx, ry]) =>
      ellipse(x, -138, rx, ry, '#fff', ink(4.4)) +
      circle(x + 5, -136, 6.4, '#2A130D') +
      circle(x + 3, -139, 2.2, '#fff'),
  ).join('') +
  line('M-34 -158Q-24 -168 -10 -164M52 -160Q44 -168 32 -165', INK, 5.2) +
  chatteringTeeth();

/** Frightened dog that looks for the ghost. Origin: the feet. */
export const frightenedCook = () =>
  dressed('shiba_chef', withoutParts('weapon', 'eyes', 'mouth', 'pawFar')) + frightenedFace();
/**
 * The face is added after the whole figure and therefore covers all its parts. Names passed to
 * `withoutParts` must equal the part names, since an unknown name is ignored without an error.
 */
export const frightenedRookie = () =>
  dressed('corgi_rookie', withoutParts('weapon', 'eyes', 'mouth', 'pawFar')) + frightenedFace();
