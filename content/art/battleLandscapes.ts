/*
 * Draws the layers of a battle background as SVG strings: mountains, hills, ground and the field
 * of the fight. Positions are fixed here, while a BattleTheme supplies the colours and the
 * functions that draw objects, so all themes share one layout. Mountains, hills and ground fill
 * one tile of REPEAT_WIDTH, and their outlines meet at the same height on both edges. The field is
 * a single piece that doesn't repeat. Theme functions run only when a layer is drawn.
 */
import { at, ellipse, gradient, path, type Stop } from './core';
import type { GradientColors } from './palette';
import * as scenery from './scenery';
import { type ScenerySpot, scatter } from './scenery';

/** Width in pixels after which all layers repeat, so that the scenery can scroll endlessly. */
export const REPEAT_WIDTH = 1000;
/** Lower end of the drawn ground, in pixels. It is below the lower edge of any screen. */
export const GROUND_DEPTH = 900;

/** Colours and objects of a battle scene. */
export interface BattleTheme {
  sky: readonly Stop[];
  mountains: GradientColors;
  snowColor: string;
  hills: GradientColors;
  ground: readonly Stop[];
  /** Colour of the lighter strip of ground near the horizon. */
  brightGroundColor: string;
  field: readonly Stop[];
  /** Colours on the field: `light` for its middle, `dark` for its edge and stains. */
  fieldShades: readonly [light: string, dark: string];
  grassColor: string;
  /**
   * Flowers take these colours in turn, so the list must not be empty. With three colours, the
   * flower at index 4 gets the colour at index 1.
   */
  flowers: readonly string[];
  drawHillObject: () => string;
  drawGroundObject: () => string;
  castle: () => string;
}

/**
 * Repeats a drawing to the left and to the right. So an object that crosses one edge continues at the opposite edge.
 */
const repeatAtBothSides = (body: string) => body + at(-REPEAT_WIDTH, 0, body) + at(REPEAT_WIDTH, 0, body);

/** Land below a wavy line. Both ends of the line have the same height, so the land can be repeated. */
function wavyLand(top: number, bottom: number, amplitude: number, phase: number, fill: string) {
  // 51 points make 50 steps of 20, which is exactly REPEAT_WIDTH. The 20 is written out below, so
  // a new width also needs a new step or number of points.
  const points = Array.from({ length: 51 }, (_, i) => {
    const angle = (i / 50) * Math.PI * 2;
    // Both waves complete whole periods across the tile, so the ends match for any phase. The
    // ground, with top 20, amplitude 6 and phase 1.6, starts and ends at 22.4. A factor such as
    // 1.5 instead of 2 would leave a step at the seam. The height stays within 1.6 times the
    // amplitude of `top`.
    const y = top + amplitude * (Math.sin(angle + phase) + 0.6 * Math.sin(angle * 2 + phase * 3));
    return `${i * 20} ${y.toFixed(1)}`;
  });
  return path(`M0 ${bottom}L${points.join('L')}L${REPEAT_WIDTH} ${bottom}Z`, fill);
}

/**
 * Summits and valleys alternate, and a smaller y is higher. The snow caps in `distantMountains`
 * repeat the coordinates of three summits, such as 300, 58, so a moved summit needs its cap moved
 * too.
 */
const MOUNTAIN_PEAKS = [
  [110, 96],
  [190, 124],
  [300, 58],
  [420, 138],
  [560, 92],
  [640, 128],
  [740, 70],
  [860, 132],
  [930, 112],
];

/** Mountains and a castle on the horizon. */
export const distantMountains = ({ mountains, snowColor, castle }: BattleTheme) =>
  path(
    `M0 220V148L${MOUNTAIN_PEAKS.map((point) => point.join(' ')).join('L')}L${REPEAT_WIDTH} 148V220Z`,
    gradient(mountains),
  ) +
  scatter(
    [
      [300, 58, 0.9],
      [740, 70, 0.75],
      [560, 92, 0.5],
    ],
    () => path('M0 0L36 31L16 28L2 42L-14 24L-34 30Z', snowColor, { opacity: 0.9 }),
  ) +
  at(500, 196, castle(), 0.8);

/**
 * The y values follow the wavy edge of the hills, which runs around 96, so that the objects stand
 * near the skyline.
 */
const HILL_OBJECTS: ScenerySpot[] = [
  [30, 98, 0.5],
  [74, 90, 0.64],
  [214, 96, 0.52],
  [256, 100, 0.66],
  [650, 94, 0.56],
  [700, 86, 0.7],
  [750, 92, 0.52],
  [890, 98, 0.64],
  [940, 102, 0.5],
];

export const hills = (theme: BattleTheme) =>
  wavyLand(96, 180, 7, 0, gradient(theme.hills)) + repeatAtBothSides(scatter(HILL_OBJECTS, theme.drawHillObject));

const GROUND_OBJECTS: ScenerySpot[] = [
  [172, 150, 0.95],
  [824, 142, 1],
];
/**
 * Tufts further down are mostly larger, from 0.8 at y = 130 to 1.3 at y = 660, because they are
 * nearer to the viewer.
 */
const TUFT_POSITIONS: ScenerySpot[] = [
  [150, 180, 0.9],
  [380, 130, 0.8],
  [640, 160, 0.9],
  [850, 190, 1],
  [30, 300, 1.1],
  [960, 310, 1.1],
  [90, 470, 1.3],
  [880, 480, 1.3],
  [260, 540, 1.2],
  [520, 520, 1.1],
  [700, 580, 1.2],
  [420, 660, 1.3],
  [980, 650, 1.2],
];
const FLOWER_POSITIONS: ScenerySpot[] = [
  [110, 210, 0.9],
  [800, 200, 1],
  [990, 370, 1.1],
  [40, 390, 1.1],
  [180, 520, 1.2],
  [620, 500, 1.1],
  [820, 560, 1.2],
  [340, 610, 1.2],
  [540, 690, 1.3],
];

/**
 * The bright strip isn't repeated, so its edges must match by themselves: both sides run from y =
 * 70 to y = 160. Objects near an edge need the copies; the flower at x = 990 also appears at -10
 * and continues there.
 */
export const ground = (theme: BattleTheme) =>
  wavyLand(20, GROUND_DEPTH, 6, 1.6, gradient(theme.ground)) +
  path('M0 70C160 40 300 62 500 58C680 48 840 52 1000 70V160C760 122 240 122 0 160Z', theme.brightGroundColor, {
    opacity: 0.5,
  }) +
  repeatAtBothSides(
    scatter(GROUND_OBJECTS, theme.drawGroundObject) +
      at(290, 124, scenery.tent(), 0.74) +
      at(378, 110, scenery.tent(['#E9F0FA', '#B5C6DE'], '#4D86C9'), 0.5) +
      at(640, 116, scenery.fence(4), 0.72) +
      scatter(TUFT_POSITIONS, () => scenery.grassTuft(theme.grassColor)) +
      scatter(FLOWER_POSITIONS, (i) => scenery.flower(theme.flowers[i % theme.flowers.length])),
  );

const FIELD_OUTLINE =
  'M362 0C380 22 330 62 200 106C40 158 0 282 80 372C170 452 600 462 700 372C790 286 740 162 590 110C470 68 418 22 422 -1Z';

/** Trodden ground on which a fight takes place; a path leads from it to the castle. */
export const field = ({ field: sand, fieldShades: [light, dark], grassColor }: BattleTheme) => {
  // Here the third number is the horizontal radius of an ellipse, not a scale. A value of 26 gives
  // radii of 26 and 6.76.
  const stains: ScenerySpot[] = [
    [240, 408, 26],
    [550, 192, 18],
    [370, 402, 22],
    [450, 102, 14],
    [120, 302, 18],
    [640, 302, 20],
    [410, 262, 16],
  ];
  // The dark copy lies 7 lower and is drawn first, so only a rim of it shows below the field.
  return (
    at(0, 7, path(FIELD_OUTLINE, dark, { opacity: 0.7 })) +
    path(FIELD_OUTLINE, gradient(sand)) +
    path(
      'M100 222C160 152 320 118 430 124C560 130 680 192 690 258C640 206 530 172 410 170C266 168 150 202 100 222Z',
      light,
      {
        opacity: 0.6,
      },
    ) +
    stains.map(([x, y, width]) => ellipse(x, y, width, width * 0.26, dark, { opacity: 0.5 })).join('') +
    scatter(
      [
        [52, 414, 1.3],
        [702, 418, 1.3],
        [270, 454, 1.1],
        [500, 462, 1.2],
      ],
      () => scenery.grassTuft(grassColor),
    ) +
    scatter(
      [
        [714, 382, 0.8],
        [60, 372, 0.7],
      ],
      () => scenery.stone(),
    )
  );
};

/**
 * `satisfies` checks each theme but keeps the exact keys in the type, so a misspelt theme name is
 * a compile error.
 */
export const BATTLE_THEMES = {
  meadow: {
    sky: [
      [0, '#43B4F2'],
      [0.55, '#9FE0FB'],
      [1, '#FFF0C6'],
    ],
    mountains: ['#B9C9F2', '#D6E6F6'],
    snowColor: '#FFFFFF',
    hills: ['#9BD9A2', '#7CC97F'],
    ground: [
      [0, '#B9E76C'],
      [0.28, '#93D457'],
      [0.72, '#6CB945'],
      [1, '#4A9639'],
    ],
    brightGroundColor: '#C6EE7C',
    field: [
      [0, '#F7EBB2'],
      [0.3, '#EFDB98'],
      [1, '#DFC179'],
    ],
    fieldShades: ['#FCF4CC', '#C0993F'],
    grassColor: '#57A53F',
    flowers: ['#FFFFFF', '#FF9DB0', '#FFD24A'],
    // Keep the arrow function. `scatter` passes an index to its callback, and `scenery.pine`
    // itself would take that index for its colours. The compiler would accept this, because the
    // parameter is optional.
    drawHillObject: () => scenery.pine(),
    drawGroundObject: () => scenery.tree(),
    castle: () => scenery.castle(),
  },
  canyon: {
    sky: [
      [0, '#F08A5A'],
      [0.5, '#FFC48A'],
      [1, '#FFEFC9'],
    ],
    mountains: ['#D98C78', '#F2C19C'],
    snowColor: '#F7D9B8',
    hills: ['#E0A26C', '#CC8552'],
    ground: [
      [0, '#F0C07A'],
      [0.3, '#E2A660'],
      [0.72, '#C98548'],
      [1, '#A3633A'],
    ],
    brightGroundColor: '#F9D79A',
    field: [
      [0, '#FBE3B4'],
      [0.3, '#F3CF98'],
      [1, '#DDA66C'],
    ],
    fieldShades: ['#FFF0CC', '#B0703C'],
    grassColor: '#A9853C',
    flowers: ['#FFE08A', '#FF8F6B'],
    drawHillObject: () => scenery.cactus(['#A9B06A', '#8C9452']),
    drawGroundObject: () => scenery.cactus(),
    castle: () => scenery.castle(['#F3D3BC', '#D6A08E'], ['#C8604A', '#9A3F3A']),
  },
  snow: {
    sky: [
      [0, '#5C93DE'],
      [0.55, '#A9D4F7'],
      [1, '#F3F6FF'],
    ],
    mountains: ['#9DB6E6', '#CFDFF6'],
    snowColor: '#FFFFFF',
    hills: ['#DCEBFA', '#B9D3EE'],
    ground: [
      [0, '#FFFFFF'],
      [0.28, '#E6F1FC'],
      [0.72, '#C3DAF1'],
      [1, '#93B7DC'],
    ],
    brightGroundColor: '#FFFFFF',
    field: [
      [0, '#DDEBF8'],
      [0.3, '#CADDF1'],
      [1, '#A9C5E2'],
    ],
    fieldShades: ['#F4FAFF', '#7D9FC4'],
    grassColor: '#8FB6CF',
    flowers: ['#FFFFFF', '#BFE2FF'],
    // Both layers use pines in this theme. The pair for the ground is darker, which sets the near
    // trees apart from those on the hills.
    drawHillObject: () => scenery.pine(['#8DB8C4', '#76A2B4']),
    drawGroundObject: () => scenery.pine(['#5F9DA6', '#47838F']),
    castle: () => scenery.castle(['#EEF3FC', '#B9C8E6'], ['#6F8FD6', '#4A67B0']),
  },
  dusk: {
    sky: [
      [0, '#3F5CC8'],
      [0.45, '#8C78DE'],
      [0.78, '#FFB58E'],
      [1, '#FFD9A0'],
    ],
    mountains: ['#9A86DA', '#C9A0CE'],
    snowColor: '#E9D3F2',
    hills: ['#7A86C0', '#5F78A8'],
    ground: [
      [0, '#7CBF6A'],
      [0.3, '#5FA562'],
      [0.72, '#3F8B58'],
      [1, '#2B6450'],
    ],
    brightGroundColor: '#9AD07A',
    field: [
      [0, '#D9C79A'],
      [0.3, '#C9B084'],
      [1, '#A98A66'],
    ],
    fieldShades: ['#EBDDB4', '#7A5F44'],
    grassColor: '#377A4C',
    flowers: ['#E0C3FF', '#FFC7A8'],
    drawHillObject: () => scenery.pine(['#6F62B8', '#5A4E9E']),
    drawGroundObject: () => scenery.tree(['#5C8F7E', '#3E6E68']),
    castle: () => scenery.castle(['#CDBCEB', '#A793D6'], ['#E0728A', '#B9527E']),
  },
} satisfies Record<string, BattleTheme>;
