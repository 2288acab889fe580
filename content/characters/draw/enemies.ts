/*
 * Draws the foam, storm, vacuum and flea enemies, and the angry eyes and fanged mouth for such
 * faces. The enemy functions take a light and a dark colour, with a default pair, and return their
 * parts as separate strings, so the caller decides the paint order and can move parts on their
 * own. Faces aren't included in the bodies; `enemyEyes` and `enemyMouth` return one string for
 * each expression and are placed by coordinates.
 */
import { circle, clip, ellipse, gradient, INK, ink, line, path, rect } from '../../art/core';
import type { ColorPair } from '../looks';
import { furTufts } from './head';

// This file draws enemies that aren't built like dogs: round bodies with a face. Their feet are at (0, 0), and they
// look to the right.

interface EnemyFace {
  /**
   * Horizontal centre of the nearer eye.
   */
  left: number;
  /**
   * Horizontal centre of the farther eye, drawn at 0.88 of the width.
   */
  right: number;
  /**
   * Height of both eye centres; smaller values are higher up.
   */
  y: number;
  /** Horizontal radius of the nearer eye. The farther eye is slightly narrower. */
  rx: number;
  /** Vertical radius of the nearer eye. */
  ry: number;
  color?: string;
  /** Colour of the eyelids, which are visible when the eyes are closed. */
  lid?: string;
}

/**
 * The brows slope down towards the middle of the face, which gives the angry look.
 */
const frowningBrows = ({ left, right, y, ry }: EnemyFace) => {
  // Taller eyes push the brows up. With y -6 and ry 12 this is -23, so the brows run from -33 at
  // the outer ends to -19 at the inner ends.
  const top = y - ry - 5;
  return line(
    `M${left - 17} ${top - 10}L${left + 11} ${top + 4}M${right + 15} ${top - 10}L${right - 9} ${top + 4}`,
    INK,
    7,
  );
};

/**
 * The pupil is shifted 2.5 to the right, so the enemy looks that way. Pupil and shine scale with
 * the radii, but the shift doesn't, so very small eyes would look off.
 */
function angryEye(x: number, y: number, rx: number, ry: number, color: string) {
  return (
    ellipse(x, y, rx, ry, color, ink(4)) +
    ellipse(x + 2.5, y + 1, rx * 0.36, ry * 0.52, '#2A130D') +
    circle(x + 0.5, y - ry * 0.34, rx * 0.2, '#fff')
  );
}

/** Angry eyes, one drawing for each expression; the farther eye is a little narrower. */
export function enemyEyes(face: EnemyFace) {
  const { left, right, y, rx, ry, color = '#FFE14A', lid = INK } = face;
  // The middle of a quadratic curve moves by half the distance of its control point. A bend of 9
  // lowers the lid by 4.5, and -11 raises it by 5.5.
  const lidsPath = (bend: number) =>
    [left, right].map((x) => `M${x - rx} ${y}Q${x} ${y + bend} ${x + rx} ${y}`).join('');
  // The hurt eyes are two chevrons pointing at each other. They have no brows and a fixed size, so
  // rx and ry don't affect them.
  return {
    open: angryEye(left, y, rx, ry, color) + angryEye(right, y, rx * 0.88, ry * 0.97, color) + frowningBrows(face),
    closed: line(lidsPath(9), lid, 5.4) + frowningBrows(face),
    happy: line(lidsPath(-11), lid, 5.4) + frowningBrows(face),
    hurt: line(
      `M${left - 10} ${y - 9}L${left + 9} ${y}L${left - 10} ${y + 9}M${right + 10} ${y - 9}L${right - 9} ${y}L${right + 10} ${y + 9}`,
      lid,
      5.4,
    ),
  };
}

/** A mouth with two small fangs, one drawing for each expression. */
export function enemyMouth(x: number, y: number, width: number) {
  const half = width / 2;
  // The fangs have a fixed size and start 5 inside the corners. They end 12.5 from the corners, so
  // a mouth narrower than 25 would make them overlap.
  const teeth = path(`M${x - half + 5} ${y + 3}l3.5 8l4 -6ZM${x + half - 5} ${y + 3}l-3.5 8l-4 -6Z`, '#fff');
  // The lower lip drops by half of `depth` in the middle and the upper lip by 3. The opening is
  // therefore 8 high at 22 and 17 high at 40. The teeth come last to lie on the dark mouth.
  const open = (depth: number) =>
    path(`M${x - half} ${y}Q${x} ${y + depth} ${x + half} ${y}Q${x} ${y + 6} ${x - half} ${y}Z`, '#5B1C3B', ink(4)) +
    teeth;
  // The round mouth ignores `width` and has no fangs.
  return { rest: open(22), shout: open(40), oh: ellipse(x, y + 6, 8, 9, '#5B1C3B', ink(4)) };
}

const FOAM_BODY =
  'M-58 0C-72 -2 -72 -20 -64 -30C-64 -74 -34 -100 2 -100C40 -100 66 -74 66 -30C74 -18 72 -2 58 0C44 4 34 -4 22 0C8 4 -4 -4 -18 0C-32 4 -44 -2 -58 0Z';

/**
 * The clipped shade darkens the left side, and the pale circles are bubbles near the lower edge.
 * The cap is a separate string in the same coordinates, sitting across the top of the body.
 */
export const foamEnemy = ([light, dark]: ColorPair = ['#9FE3FF', '#4E9FE6']) => ({
  body:
    path(FOAM_BODY, gradient([light, dark]), ink()) +
    clip(
      FOAM_BODY,
      path('M-80 -110L-40 -110C-58 -70 -58 -30 -30 10L-90 10Z', INK, { opacity: 0.13 }) +
        circle(-36, -22, 9, '#fff', { opacity: 0.35 }) +
        circle(48, -16, 7, '#fff', { opacity: 0.4 }) +
        circle(36, -30, 4, '#fff', { opacity: 0.5 }),
    ),
  cap:
    furTufts(
      [
        [-40, -88, 20],
        [-14, -102, 24],
        [18, -104, 21],
        [44, -86, 18],
      ],
      '#fff',
    ) +
    ellipse(2, -88, 46, 12, '#fff') +
    line('M-50 -80Q-38 -72 -26 -79Q-12 -70 4 -78Q18 -70 30 -78Q42 -72 52 -78', '#BFE6FA', 5),
});

export const stormEnemy = ([light, dark]: ColorPair = ['#9C86E8', '#5C49A8']) => {
  const bolt = (d: string) => path(d, gradient(['#FFF08A', '#FFB11F']), ink(4.4));
  // Centre and radius of the circles that form the cloud. They are painted twice: first dark with
  // a thick outline, then with the gradient. The second pass covers the outlines inside the cloud,
  // so one common border remains.
  const lumps = [
    [-44, -54, 28],
    [-14, -82, 32],
    [26, -78, 28],
    [50, -50, 26],
    [4, -46, 40],
  ];
  // The bolts begin at y -44, well inside the cloud, whose lowest circle ends at -6. Painting them
  // before the body hides their upper ends.
  return {
    boltNear: bolt('M-34 -44L-50 -10L-36 -16L-42 12L-16 -24L-30 -20L-18 -44Z'),
    boltFar: bolt('M26 -44L14 -12L27 -17L22 10L46 -24L33 -21L44 -44Z'),
    body:
      lumps.map(([x, y, r]) => circle(x, y, r, dark, ink(10))).join('') +
      lumps.map(([x, y, r]) => circle(x, y, r, gradient([light, dark]))).join('') +
      ellipse(4, -44, 56, 24, dark, { opacity: 0.55 }) +
      ellipse(-18, -96, 14, 7, '#fff', { opacity: 0.3, transform: 'rotate(-18 -18 -96)' }),
  };
};

/**
 * Ends at (92, -58), the middle of the nozzle's top edge. Change the two together, or the hose
 * comes loose.
 */
const HOSE_PATH = 'M-30 -104C-60 -170 20 -190 56 -150C84 -118 96 -90 92 -58';
const VACUUM_BODY = 'M-70 -22C-78 -74 -48 -118 0 -118C48 -118 76 -78 70 -22C68 -8 -68 -8 -70 -22Z';

/**
 * The hose is one path drawn three times: ink, colour and rings. The rings are 3 long with gaps of
 * 13 and need butt ends; round ends would add 9.5 to both sides and close the gaps. The wheel is
 * centred on (0, 0), so unlike the other parts it has to be moved into place.
 */
export const vacuumEnemy = ([light, dark]: ColorPair = ['#F0607A', '#B42C55']) => ({
  hose:
    line(HOSE_PATH, INK, 30) +
    line(HOSE_PATH, '#7E6BD0', 19) +
    line(HOSE_PATH, '#5846A6', 19, { 'stroke-dasharray': '3 13', 'stroke-linecap': 'butt' }),
  nozzle:
    path('M66 -58L118 -58L134 -10C136 0 128 4 120 4L64 4C56 4 48 0 50 -10Z', gradient(['#4B3E86', '#2F2760']), ink()) +
    path('M60 -12L124 -12L124 -2L60 -2Z', '#FFE14A', ink(3.4)) +
    line('M72 -12V-2M84 -12V-2M96 -12V-2M110 -12V-2', INK, 3),
  body:
    path(VACUUM_BODY, gradient([light, dark]), ink()) +
    clip(
      VACUUM_BODY,
      path('M-90 -130L-30 -130C-58 -80 -60 -30 -34 10L-90 10Z', INK, { opacity: 0.18 }) +
        rect(-90, -38, 180, 16, 0, '#FFD04A') +
        line('M-90 -38H90M-90 -22H90', INK, 3.6) +
        ellipse(-20, -104, 26, 9, '#fff', { opacity: 0.4, transform: 'rotate(-14 -20 -104)' }),
    ) +
    path(VACUUM_BODY, 'none', ink()),
  wheel:
    circle(0, 0, 20, '#3A3060', ink()) + line('M-13 0H13M0 -13V13', '#6B5CA6', 4) + circle(0, 0, 8, '#B9AEE0', ink(3)),
});

const FLEA_BODY = 'M-46 -18C-58 -60 -28 -92 6 -92C42 -92 62 -62 56 -24C52 0 -38 2 -46 -18Z';

export const fleaEnemy = ([light, dark]: ColorPair = ['#C77BD8', '#84429A']) => {
  // Ink 13 under colour 5 leaves a border of 4 on both sides.
  const leg = (d: string) => line(d, INK, 13) + line(d, dark, 5);
  // The legs start inside the body outline and end close to y 0, so the body has to be painted
  // after them to hide the joints.
  return {
    legNear: leg('M-26 -20L-48 -34L-60 0'),
    legMiddle: leg('M0 -14L-10 2'),
    legFar: leg('M30 -16L52 -34L64 0'),
    body:
      path(FLEA_BODY, gradient([light, dark]), ink()) +
      clip(
        FLEA_BODY,
        path('M-80 -100L-24 -100C-40 -60 -40 -30 -20 10L-80 10Z', INK, { opacity: 0.16 }) +
          line('M-50 -34Q-36 -44 -22 -38M-44 -18Q-32 -26 -20 -22', INK, 4),
      ) +
      path(FLEA_BODY, 'none', ink()),
    cap:
      path('M8 -110L2 -134L18 -128L16 -109Z', '#FFD04A', ink(4)) +
      path(
        'M-40 -60C-44 -96 -14 -112 10 -110C40 -108 58 -88 54 -58C30 -72 -14 -74 -40 -60Z',
        gradient(['#A9B8D0', '#66789A']),
        ink(),
      ) +
      ellipse(-12, -92, 12, 5, '#fff', { opacity: 0.5, transform: 'rotate(-24 -12 -92)' }),
  };
};
