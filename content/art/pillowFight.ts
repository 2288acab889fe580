import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { paw } from './marks';
import type { GradientColors } from './palette';
import { feather, pillow, type TeamColor } from './pillows';
import { halos } from './scenery';

// This file draws the bed on which two guilds fight with pillows. Positions on the quilt are relative to its centre,
// with y pointing down.

export const FLAG_COLORS: Record<TeamColor, GradientColors> = {
  blue: ['#8FC4FF', '#3D78D6', '#2450A8'],
  red: ['#FFA08C', '#E2503C', '#A92A20'],
};

/** Distance by which the pictures of towers and crystals extend below the point where these stand, in pixels. */
export const FOOT_MARGIN = 20;

const shadow = (x: number, y: number, radius: number) =>
  ellipse(x, y, radius, radius * 0.2, '#1B2450', { opacity: 0.34 });

/** Tower of three pillows, with a guild's flag. */
export const pillowTower = (team: TeamColor) =>
  shadow(0, 6, 60) +
  [0, 1, 2]
    .map((i) => at(i % 2 ? 3 : -3, -18 - i * 36, pillow(team), [1.08 - i * 0.12, 0.7 - i * 0.02], i % 2 ? 3 : -4))
    .join('') +
  rect(-2.5, -158, 6, 50, 3, '#8A4B2E', ink(3)) +
  path('M3 -156l36 11l-36 13Z', gradient(FLAG_COLORS[team]), ink(4));

/** Remains of a destroyed tower. */
export const destroyedTower = (team: TeamColor) =>
  shadow(0, 6, 66) +
  at(34, -20, pillow(team), [0.96, 0.62], 16) +
  at(-26, -6, pillow(team), [0.9, 0.6], -18) +
  at(-8, -52, feather(), 0.9, 30) +
  at(-58, -34, feather(), 0.7, 70);

const CRYSTAL_SPIKES = [
  [-18, 11, 42, -18],
  [19, 11, 42, 18],
  [0, 16, 74, 0],
] as const;

function crystalSpike(width: number, height: number, light: string, dark: string) {
  const shoulder = width * 1.1 - height;
  return (
    path(`M0 ${-height}L${width} ${shoulder}V0L0 ${width * 0.5}L${-width} 0V${shoulder}Z`, light, ink(4.4)) +
    path(`M0 ${-height}L${width} ${shoulder}V0L0 ${width * 0.5}Z`, dark)
  );
}

const pillowBase = (team: TeamColor) =>
  shadow(0, 8, 92) + at(-44, -16, pillow(team), [1, 0.66], -5) + at(42, -16, pillow(team), [1, 0.66], 4);

/** Crystal that a guild defends. */
export const pillowCrystal = (team: TeamColor) =>
  pillowBase(team) +
  at(0, -48, pillow(team), [1.3, 0.66]) +
  CRYSTAL_SPIKES.map(([x, width, height, angle], i) =>
    at(
      x,
      -70,
      crystalSpike(width, height, i === 2 ? '#F4FCFF' : FLAG_COLORS[team][0], FLAG_COLORS[team][i === 2 ? 0 : 1]),
      1,
      angle,
    ),
  ).join('');

export const brokenPillowCrystal = (team: TeamColor) =>
  pillowBase(team) +
  at(0, -40, pillow(team), [1.2, 0.5], 6) +
  at(-52, -34, crystalSpike(10, 34, FLAG_COLORS[team][0], FLAG_COLORS[team][1]), 1, -74) +
  at(54, -38, crystalSpike(10, 34, FLAG_COLORS[team][0], FLAG_COLORS[team][1]), 1, 62) +
  path('M-18 -58L-16 -78L-8 -70L0 -84L8 -68L16 -76L18 -58L0 -50Z', '#F4FCFF', ink(4.4)) +
  path('M0 -84L8 -68L16 -76L18 -58L0 -50Z', FLAG_COLORS[team][0]);

export const QUILT_SIZE = { width: 700, height: 764 };
/** Width of the quilt's border. */
const HEM_WIDTH = 16;
const PATCH_SIZE = 66;

/**
 * Colours of the quilt's patches, from the blue guild's corner (lower left) to the red guild's corner (upper right).
 * Each row starts with the position on this diagonal up to which its colours are used.
 */
const PATCH_COLORS = [
  [-170, '#6E9BE8', '#8DB4F2'],
  [0, '#A9C4F0', '#C6D8F6'],
  [170, '#F4B8B0', '#F8D0C6'],
  [Number.POSITIVE_INFINITY, '#E8766C', '#F2938A'],
] as const;

function quiltPatches() {
  const { width, height } = QUILT_SIZE;
  const rows = Array.from({ length: 14 }, (_, i) => i - 1);
  const columns = Array.from({ length: 8 }, (_, i) => i - 1);
  return rows
    .flatMap((row) =>
      columns.map((column) => {
        const x = (column * 2 + (row % 2 ? 2 : 1)) * PATCH_SIZE - width / 2;
        const y = (row + 0.4) * PATCH_SIZE - height / 2;
        const diagonalPosition = (x - (y + 12) * 0.9) * 0.8;
        const [, ...colors] = PATCH_COLORS.find(([until]) => diagonalPosition < until)!;
        const patch = path(
          `M${x} ${y - PATCH_SIZE}L${x + PATCH_SIZE} ${y}L${x} ${y + PATCH_SIZE}L${x - PATCH_SIZE} ${y}Z`,
          colors[(row + column) % 2 ? 0 : 1],
          { stroke: '#fff', 'stroke-width': 3, 'stroke-dasharray': '9 7' },
        );
        return patch + ((row * 3 + column) % 4 === 0 ? at(x, y, paw('#FFFFFF66'), 0.8) : '');
      }),
    )
    .join('');
}

/** Scale of the map on the quilt. The layout of the guild war's main view uses the same number. */
export const MAP_SCALE = 0.94;

/** The three lanes on which soldiers walk, from the blue crystal to the red one. */
const LANE_PATHS = [
  'M-278 251L-288 -120Q-284 -246 -160 -250L274 -217',
  'M-278 251L274 -217',
  'M-278 251L190 290Q296 280 296 150L274 -217',
];

const LANE_STROKES = [
  ['#8C7AA0', 82, 0.35],
  ['#FFF3D6', 72, 1],
  ['#E2BE86', 60, 0.35],
  ['#FFF9EA', 52, 1],
] as const;

export function quilt() {
  const { width, height } = QUILT_SIZE;
  const inner = [HEM_WIDTH - width / 2, HEM_WIDTH - height / 2, width - 2 * HEM_WIDTH, height - 2 * HEM_WIDTH] as const;
  const lanes = LANE_STROKES.map(([color, thickness, opacity]) =>
    LANE_PATHS.map((lane) => line(lane, color, thickness, { opacity })).join(''),
  );
  return (
    rect(-width / 2 - 2, 16 - height / 2, width + 4, height, 54, '#0B1030', { opacity: 0.5 }) +
    rect(-width / 2, -height / 2, width, height, 54, gradient(['#FFFFFF', '#C9D6F2']), ink(5.4)) +
    clip(boxOutline(...inner, 40), quiltPatches() + at(0, 0, lanes.join(''), MAP_SCALE)) +
    rect(...inner, 40, 'none', { stroke: '#7C8FBE', 'stroke-width': 4 })
  );
}

const patchwork = (width: number, height: number, scale: number, overlay = '') =>
  rect(-width / 2, -height / 2, width, height, 24, '#FFFFFF', ink(4)) +
  clip(
    boxOutline(5 - width / 2, 5 - height / 2, width - 10, height - 10, 19),
    at(0, 0, quiltPatches() + overlay, scale),
  );

/** Strip of the quilt, as the background for two opposing guilds. */
export const quiltStrip = (width: number, height: number) => patchwork(width, height, 0.9);

/** Small picture of the whole quilt with one lane in gold. */
export const laneMap = (selectedLane: number) =>
  patchwork(
    164,
    178,
    0.24,
    LANE_PATHS.map((way) => line(way, '#FFF9EA', 44, { opacity: 0.7 })).join('') +
      line(LANE_PATHS[selectedLane], '#8A3D0C', 92) +
      line(LANE_PATHS[selectedLane], '#FFD34A', 66) +
      at(-278, 251, circle(0, 0, 62, FLAG_COLORS.blue[1], ink(16))) +
      at(274, -217, circle(0, 0, 62, FLAG_COLORS.red[1], ink(16))),
  );

/** Two pennants on one pole, one in each guild's colour. The view writes the result on them. */
export const pennants = () =>
  ([-1, 1] as const)
    .map((side) =>
      path(
        `M0 -26H${68 * side}L${54 * side} 0L${68 * side} 26H0Z`,
        gradient(side < 0 ? FLAG_COLORS.blue : FLAG_COLORS.red),
        ink(3.6),
      ),
    )
    .join('') + rect(-4.5, -34, 9, 76, 4.5, gradient(['#FFE88A', '#F7A823']), ink(3.4));

/** Head of the bed. Its upper edge is at y = 0, and its posts reach down to 110. */
export const headboard = () =>
  path(
    'M26 104V36C26 14 60 12 90 20C200 -10 520 -10 630 20C660 12 694 14 694 36V104Z',
    gradient(['#C98A4B', '#7D4A25']),
    ink(5.4),
  ) +
  line('M60 36C200 10 520 10 660 36', '#FFE0A8', 5, { opacity: 0.6 }) +
  [2, 678].map((x) => rect(x, 0, 40, 110, 14, gradient(['#D89A58', '#8A5426']), ink())).join('');

/** Mattress, visible on tall screens between the quilt and the head of the bed. */
export const mattress = (width: number, height: number) =>
  rect(2.7, 2.7, width - 5.4, height - 5.4, 40, gradient(['#FFFFFF', '#DCE5F7']), ink(5.4));

/** Background of a guild's name. The guild's flag hangs at the outer end. */
export const guildNamePlate = (team: TeamColor) =>
  rect(-131, -36, 262, 82, 22, INK, { opacity: 0.3 }) +
  rect(-131, -41, 262, 82, 22, gradient(FLAG_COLORS[team].slice(1)), ink(4.5)) +
  rect(-125, -35, 250, 70, 17, 'none', { stroke: FLAG_COLORS[team][0], 'stroke-width': 3, opacity: 0.7 });

/** Soft light in a guild's colour. */
export const guildGlow = (team: TeamColor) =>
  halos(
    [
      [70, 0.1],
      [52, 0.16],
      [36, 0.24],
    ],
    team === 'red' ? '#FFD0A8' : '#BFF0FF',
  );

export const versusDisc = () =>
  circle(0, 5, 40, INK, { opacity: 0.3 }) + circle(0, 0, 38, gradient(['#FFE98A', '#F59C26']), ink());

const STAR_POSITIONS = [
  [40, 40, 2.6],
  [120, 24, 2],
  [540, 110, 2.4],
  [190, 120, 2],
  [500, 30, 2.6],
  [30, 120, 2],
] as const;

export const nightStars = () =>
  STAR_POSITIONS.map(([x, y, radius]) => circle(x, y, radius, '#fff', { opacity: 0.8 })).join('');

/** Background for the two opponents of a duel. */
export const duelPlate = (width: number, height: number) =>
  rect(2, 6, width - 4, height - 8, height / 2 - 4, INK, { opacity: 0.3 }) +
  rect(2, 2, width - 4, height - 8, height / 2 - 4, gradient(['#34508F', '#1C2C66']), ink(4));

/** Background of the controls at the bottom. */
export const controlsBackground = (width: number, height: number) =>
  rect(-10, 2.5, width + 20, height + 20, 0, gradient(['#4D74C4', '#2A4689']), ink(5)) +
  rect(0, 7, width, 4, 0, '#A9C6FF');
