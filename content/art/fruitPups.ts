import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import * as scenery from './scenery';
import { rays } from './scenery';

// This file draws puppies in fruit costumes, and the basket into which the player drops them.

/** Radius at which all pups are drawn. They are scaled to their size afterwards. */
const PUP_RADIUS = 100;
const PUP_OUTLINE = `M${-PUP_RADIUS} 0a${PUP_RADIUS} ${PUP_RADIUS} 0 1 0 ${2 * PUP_RADIUS} 0a${PUP_RADIUS} ${PUP_RADIUS} 0 1 0 ${-2 * PUP_RADIUS} 0Z`;
const drawBothSides = (draw: (side: 1 | -1) => string) => draw(-1) + draw(1);

const star = (radius: number) => {
  const corner = (i: number) => {
    const [angle, length] = [(i * Math.PI) / 5, i % 2 ? radius / 2 : radius];
    return `${(Math.sin(angle) * length).toFixed(1)} ${(-Math.cos(angle) * length).toFixed(1)}`;
  };
  return `M${Array.from({ length: 10 }, (_, i) => corner(i)).join('L')}Z`;
};

const leaf = () =>
  path('M0 -88C14 -112 42 -110 52 -96C36 -84 14 -80 0 -88Z', '#7CCB4E', ink()) + line('M0 -86V-100', INK, 7);
const drawAroundCircle = (count: number, draw: () => string) =>
  Array.from({ length: count }, (_, i) => at(0, 0, at(0, -82, draw()), 1, (360 / count) * i)).join('');
const stripes = (color: string) =>
  [-66, -24, 24, 66]
    .map((x) =>
      path(
        `M${x * 0.35} -100Q${x * 1.5} -10 ${x * 0.5} 100L${x * 0.5 + 15} 100Q${x * 1.5 + 26} -10 ${x * 0.35 + 11} -100Z`,
        color,
        { opacity: 0.75 },
      ),
    )
    .join('');
const hairs = () =>
  Array.from({ length: 18 }, (_, i) => {
    const [x, y] = [((i * 61) % 170) - 85, ((i * 97) % 170) - 85];
    return line(`M${x} ${y}l8 14`, '#E0B489', 4, { opacity: 0.5 });
  }).join('');

interface FruitCostume {
  readonly colors: readonly [string, string];
  readonly ear: string;
  /** Draws the leaf, stripes or other features of the fruit. */
  readonly marks: () => string;
}

/** Fruit costumes from the smallest to the largest. */
const COSTUMES: readonly FruitCostume[] = [
  { colors: ['#8FA0FF', '#4250C4'], ear: '#3642A4', marks: () => at(0, -82, path(star(30), '#2F3A94')) },
  {
    colors: ['#C46AB4', '#7A2E76'],
    ear: '#5E1F5C',
    marks: () => path('M-50 -84Q0 -118 50 -84Q30 -58 0 -68Q-30 -58 -50 -84Z', '#8ED062', ink(6)),
  },
  { colors: ['#FFF48C', '#F6C21C'], ear: '#E29F0E', marks: leaf },
  {
    colors: ['#FFE2A0', '#E6A94E'],
    ear: '#C98530',
    marks: () =>
      line(
        'M-90 -30Q0 -64 90 -30M-98 14Q0 -14 98 14M-40 -92Q-64 0 -40 92M40 -92Q64 0 40 92',
        ...(['#FFF6DC', 6] as const),
        { opacity: 0.65 },
      ),
  },
  {
    colors: ['#CBE868', '#7DAE2E'],
    ear: '#8A5A36',
    marks: () => drawAroundCircle(14, () => ellipse(0, 0, 3.4, 8, '#33431A')),
  },
  {
    colors: ['#FFC98A', '#F0803C'],
    ear: '#D2602A',
    marks: () =>
      ellipse(-52, -30, 44, 52, '#FF7F7A', { opacity: 0.35 }) +
      line('M-2 -98Q-20 -70 -8 -48', '#C4521E', 5, { opacity: 0.7 }) +
      leaf(),
  },
  { colors: ['#B98058', '#6E4528'], ear: '#4F2E1A', marks: hairs },
  { colors: ['#A6E06A', '#459E3C'], ear: '#2A7434', marks: () => stripes('#2A7434') },
  { colors: ['#C9F07A', '#4FA83E'], ear: '#1F6A34', marks: () => stripes('#1F6A34') },
];

/** Pup of the given width, without its face, which is a separate picture. Origin: the centre. */
export function fruitPup(kind: number, width: number) {
  const { colors, ear, marks } = COSTUMES[kind];
  const scale = width / 2 / PUP_RADIUS;
  const edge = Math.min(9, 4.4 / scale);
  const flap = drawBothSides((side) =>
    path(
      `M${30 * side} -94C${70 * side} -98 ${100 * side} -60 ${96 * side} -14C${94 * side} 18 ${76 * side} 24 ${68 * side} 4C${62 * side} -30 ${56 * side} -60 ${30 * side} -94Z`,
      ...([ear, ink(edge * 0.9)] as const),
    ),
  );
  const skin =
    marks() +
    ellipse(0, 56, 62, 46, '#FFF6E2', { opacity: 0.92 }) +
    path('M-110 -110H-60C-96 -40 -90 50 -40 110H-110Z', INK, { opacity: 0.08 });
  const body =
    path(PUP_OUTLINE, gradient(colors), ink(edge)) +
    clip(PUP_OUTLINE, skin) +
    flap +
    path(PUP_OUTLINE, 'none', ink(edge));
  const light = line('M-62 -62A88 88 0 0 1 -34 -80', '#fff', 9, { opacity: 0.65 });
  return at(0, 0, body + light, scale - edge * scale * 0.005);
}

const EYES = {
  bold: (x: number) =>
    ellipse(x, 0, 14, 18, '#2A130D') + ellipse(x - 4, -7, 6, 7, '#fff') + circle(x + 5, 8, 2.8, '#fff'),
  happy: (x: number) => line(`M${x - 15} 6Q${x} -16 ${x + 15} 6`, INK, 9),
  sleep: (x: number) => line(`M${x - 15} 0Q${x} 12 ${x + 15} 0`, INK, 9),
} as const;
export type PupMood = keyof typeof EYES;
export const PUP_MOODS = Object.keys(EYES) as PupMood[];

/** Face of a pup, drawn for a radius of 100. */
export function pupFace(mood: PupMood) {
  const mouth =
    mood === 'sleep'
      ? line('M-12 46Q0 56 12 46', INK, 7)
      : path('M-18 42Q0 52 18 42C18 72 -18 72 -18 42Z', '#8E2B2B', ink(6)) +
        line('M-26 38Q-12 50 0 38Q12 50 26 38', INK, 7);
  return (
    drawBothSides((side) => ellipse(46 * side, 30, 14, 9, '#FF7F6B', { opacity: 0.5 }) + EYES[mood](32 * side)) +
    ellipse(0, 26, 15, 11, '#2A130D') +
    ellipse(-4, 22, 5, 3, '#fff', { opacity: 0.8 }) +
    mouth
  );
}

/** Orchard behind the basket. Exceeds the shortest supported screen by `extraHeight` above and below. */
export const orchard = (extraHeight: number) =>
  rect(
    ...([0, -extraHeight, 720, 1280 + 2 * extraHeight, 0] as const),
    gradient([
      [0, '#3AA9EE'],
      [0.4, '#A9E3FB'],
      [0.62, '#FFF3CE'],
      [1, '#FFE6B0'],
    ]),
  ) +
  at(360, 560, rays(900, 22, '#FFFBE0', 0.4)) +
  at(120, 420, scenery.cloud(), 0.7) +
  at(580, 500, scenery.cloud(), 0.8) +
  path('M0 900L110 800L200 870L320 770L440 880L560 790L650 850L720 810V1280H0Z', gradient(['#C9D5F6', '#E6EFFA']), {
    opacity: 0.8,
  }) +
  at(190, 930, scenery.castle(), 0.8) +
  path('M0 930C160 890 300 900 400 920C520 890 640 900 720 916V1280H0Z', gradient(['#C9EBA8', '#A5DC86'])) +
  at(560, 930, scenery.pine(['#8FD0A8', '#7ABF96']), 0.8) +
  at(610, 934, scenery.pine(['#8FD0A8', '#7ABF96']), 0.6);

/** Wickerwork texture. */
function wicker(x: number, y: number, width: number, height: number) {
  const columns = Array.from({ length: Math.ceil(width / 40) + 1 }, (_, c) =>
    rect(x + c * 40 - 6, y, 12, height, 5, '#C98F50'),
  );
  const strands = Array.from({ length: Math.ceil(height / 24) }, (_, r) =>
    Array.from({ length: Math.ceil(width / 40) + 1 }, (_, c) =>
      (r + c) % 2 ? '' : rect(x + (c - 1) * 40 + 17, y + r * 24 + 1.5, 46, 21, 10, gradient(['#F3CB93', '#CB9254'])),
    ).join(''),
  );
  const ground = rect(x, y, width, height, 0, gradient(['#8F5630', '#7A4527']));
  return clip(boxOutline(x, y, width, height, 0), ground + columns.join('') + strands.join(''));
}

const WOOD = ['#E3A468', '#A8683C'] as const;
/** x of the basket's inner edges, and y of the beam and the ground. The screen is 720 wide. */
const [LEFT, RIGHT, BEAM_Y, GROUND_Y] = [52, 668, 316, 1150];

/** Sides and bottom of the basket, with `extraHeight` below for tall screens. */
export const basket = (extraHeight: number) =>
  wicker(-20, BEAM_Y + 40, 72, GROUND_Y - BEAM_Y) +
  wicker(RIGHT, BEAM_Y + 40, 72, GROUND_Y - BEAM_Y) +
  rect(LEFT - 9, BEAM_Y + 30, 12, GROUND_Y - BEAM_Y, 6, gradient(WOOD), ink(4)) +
  rect(RIGHT - 3, BEAM_Y + 30, 12, GROUND_Y - BEAM_Y, 6, gradient(WOOD), ink(4)) +
  wicker(-20, GROUND_Y, 760, 140 + extraHeight) +
  rect(-12, GROUND_Y - 2, 744, 34, 17, gradient(['#F0C48A', '#B87842']), ink()) +
  rect(20, GROUND_Y + 4, 620, 5, 2.5, '#fff', { opacity: 0.5 });

/** Beam above the basket. The character that drops the fruits leans on it. */
export const beam = () =>
  rect(-12, 0, 744, 40, 14, gradient(WOOD), ink()) + rect(14, 5, 690, 5, 2.5, '#fff', { opacity: 0.4 });

/** Two arms that hold a fruit below the beam. Origin: upper edge of the beam. */
export const holdingArms = () =>
  drawBothSides(
    (side) =>
      path(
        `M${62 * side} -6C${84 * side} 30 ${78 * side} 66 ${54 * side} 88L${36 * side} 74C${48 * side} 52 ${46 * side} 24 ${32 * side} -2Z`,
        ...(['#F3C569', ink(4.6)] as const),
      ) +
      circle(45 * side, 88, 16, '#FFF0CB', ink(4.6)) +
      line(`M${40 * side} 92h${-8 * side}M${40 * side} 84h${-8 * side}`, INK, 3),
  );

/** Red thread that marks the maximum height of the fruits. */
export const heightLimit = () => line('M-308 0Q0 26 308 0', INK, 8) + line('M-308 0Q0 26 308 0', '#FF6A55', 4);
/** Pennant. Origin: middle of the upper edge. */
export const pennant = (color: string) => path('M-17 0H17L0 29Z', color, ink(3.4));

/** Dotted line that shows where the fruit will fall. */
export const dropLine = () => line('M0 0V260', '#fff', 6, { 'stroke-dasharray': '2 18', opacity: 0.9 });

/** Drop of juice, shown when two fruits merge. */
export const juiceDrop = () => path('M0 -16C10 -4 12 4 8 10C4 16 -4 16 -8 10C-12 4 -10 -4 0 -16Z', '#FFFFFF');
