/*
 * Assembles the workshop pictures from strings of SVG markup, in which later parts cover earlier
 * ones. Small builders make the things for the window, the shelf and the counter; PET_JOBS calls
 * them once, when the module loads, and keeps the results per job. The functions for the room and
 * the counter then only place these finished strings and colours, so a new job needs a new entry
 * and no new scene code. Basket, kennel and signs don't depend on a job.
 */
import { at, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { sausage } from './fishing';
import { letter, paw, plus, spikedOutline } from './marks';
import type { GradientColors } from './palette';
import { castle, cloud, flower, halos, pine } from './scenery';
import { sticker } from './stickers';

// This file draws the workshops in which captured pets work. All workshops are the same room with a counter, decorated
// for one of six jobs. All pictures are 720 wide.

/** y of the counter's upper edge, in pixels. */
export const COUNTER_Y = 640;
export const COUNTER_HEIGHT = 104;

/**
 * Apart from the colours, the fields hold finished markup and not functions. room reads wall,
 * wood, windowView and shelf, and counter reads top. windowView must be in the room's coordinates,
 * while the shelf has its own (0, 0), which room puts at (330, 392).
 */
interface PetJob {
  readonly wall: GradientColors;
  readonly wood: string;
  readonly top: GradientColors;
  /** View from the window. */
  readonly windowView: string;
  /** Things on the shelf, 250 wide. The shelf's board is at y = 0. */
  readonly shelf: string;
  /** Workpiece before the pet's work. */
  readonly rawPiece: string;
  /** Workpiece after the pet's work. */
  readonly finishedPiece: string;
  /** Crumb that flies off when the pet hits the workpiece. */
  readonly crumb: string;
}

/**
 * Covers 100 to 300 by 290 to 510, more than the window's 116 to 276 by 310 to 500, so no gap
 * shows at the edge after room has clipped it.
 */
const windowSky = (colors: GradientColors) => rect(100, 290, 200, 220, 0, gradient(colors));
/**
 * What comes before the hills in a view sinks behind them, like the castle; what comes after
 * stands in front, like the pines.
 */
const windowHills = (color: string) => path('M100 470C150 440 230 444 300 470V520H100Z', color);
/**
 * Object i is moved by i * gap, and drawObject adds its own offset: three loaves with gap 71 and
 * offset 38 land at 38, 109 and 180. Some callers also pick a colour by i, so their lists need at
 * least count entries.
 */
const drawRow = (count: number, gap: number, drawObject: (i: number) => string) =>
  Array.from({ length: count }, (_, i) => at(i * gap, 0, drawObject(i))).join('');

const loaf = (color: string) =>
  ellipse(0, -18, 32, 20, color) + line('M-14 -32l8 14M0 -35l8 14M13 -32l6 12', '#FFF0C8', 4, { opacity: 0.8 });
/**
 * Stands on y = 0 and grows upwards, so a second box is stacked by moving it up by the first one's
 * height, as with -44 on the box 44 high.
 */
const box = ([light, dark]: GradientColors, w: number, h: number) =>
  rect(-w / 2, -h, w, h, 5, gradient([light, dark])) + rect(-w / 2, -h, w, 10, 4, '#fff', { opacity: 0.3 });
const pot = (color: string) => path('M-24 -30H24L18 0H-18Z', color) + rect(-28, -38, 56, 12, 5, color);

const biscuit = (colors: GradientColors, printColor: string) =>
  ellipse(0, 4, 34, 18, INK, { opacity: 0.2 }) +
  ellipse(0, 0, 34, 18, gradient(colors), ink(4)) +
  at(0, -1, paw(printColor), [0.84, 0.5]);
const dough =
  rect(-34, -15, 68, 40, 14, INK, { opacity: 0.2 }) +
  rect(-34, -20, 68, 40, 14, gradient(['#FFF9E8', '#F0D7A4']), ink(4)) +
  line('M-22 -12H10', '#fff', 5);

const envelope =
  rect(-31, -21, 62, 42, 6, gradient(['#FFFFFF', '#E8EEF8']), ink(4)) + line('M-29 -18L0 4L29 -18', '#9FB1CD', 3.6);

/**
 * The extra drawing comes last and lies on the rice. The sushi's band goes from -24 to 18 and so
 * ends level with the rice, whose bottom is at -8 + 26 = 18.
 */
const rice = (extraDrawing = '') =>
  ellipse(0, 16, 34, 10, INK, { opacity: 0.2 }) +
  rect(-30, -8, 60, 26, 12, gradient(['#FFFFFF', '#E6E9F2']), ink(4)) +
  line('M-16 4h3M-2 9h3M10 3h3M18 9h3', '#B9C4DC', 3) +
  extraDrawing;

/**
 * Here the extra drawing comes first, unlike in rice and ball, so that the pot hides its foot: a
 * stem from -8 to -22 seems to grow out of the rim, whose top is at -10.
 */
const flowerpot = (extraDrawing: string) =>
  extraDrawing +
  path('M-22 -4H22L16 22H-16Z', gradient(['#E8845A', '#B4502E']), ink(4)) +
  rect(-26, -10, 52, 12, 5, gradient(['#F59C72', '#C9613A']), ink(4));

const ball = (colors: GradientColors, extraDrawing: string) =>
  ellipse(0, 24, 28, 7, INK, { opacity: 0.2 }) + circle(0, 0, 25, gradient(colors), ink(4)) + extraDrawing;

/** Slipper seen from above. */
const slipper = (sole: string) =>
  path(sole, INK, { opacity: 0.2, transform: 'translate(0 5)' }) +
  path(sole, gradient(['#F8B4CE', '#D9709E']), ink(4)) +
  path(
    'M2 -16C12 -19 24 -18 29 -10C33 -3 33 4 29 10C24 18 12 18 2 15C8 5 8 -6 2 -16Z',
    gradient(['#F2685A', '#B42F3C']),
    ink(4),
  ) +
  at(19, 0, paw('#FFE3D0'), 0.44);
const SLIPPER_OUTLINE =
  'M-32 0C-32 -14 -18 -15 -6 -14C8 -16 20 -20 29 -12C36 -5 36 5 29 12C20 20 8 15 -6 13C-18 14 -32 13 -32 0Z';
/**
 * Shares its points with SLIPPER_OUTLINE from (-6, -14) round the toe to (-6, 13); only the heel
 * differs. The strap that slipper draws starts near x = 2 and so fits both. A change to the toe
 * has to be made in both outlines.
 */
const BITTEN_SLIPPER =
  'M-12 13C-14 6 -18 8 -20 2C-26 4 -26 -3 -32 -2C-31 -14 -18 -15 -6 -14C8 -16 20 -20 29 -12C36 -5 36 5 29 12C20 20 8 15 -6 13Z';

/** The jobs, by the folder names of their pictures. */
export const PET_JOBS: Readonly<Record<string, PetJob>> = {
  // Baking biscuits.
  qingjing_02: {
    wall: ['#B9553A', '#EE9A63', '#FFDDAA'],
    wood: '#8A4B2E',
    top: ['#FFE3B0', '#E3B070'],
    windowView: windowSky(['#6FC6F5', '#FFF3CE']) + circle(236, 372, 26, '#FFFDE6') + windowHills('#8FD07C'),
    shelf:
      drawRow(3, 71, (i) => at(38, 0, loaf(i % 2 ? '#B46A30' : '#C9803F'))) +
      path('M220 0c-8 -22 -6 -46 10 -46s20 24 12 46Z', '#D99450'),
    rawPiece: dough,
    finishedPiece: biscuit(['#F6BC62', '#CE7F30'], '#8E4A1C'),
    crumb: circle(0, 0, 9, '#FFFFFF', { opacity: 0.85 }),
  },
  // Sealing letters.
  qingjing_03: {
    wall: ['#2F63B8', '#6FA6E4', '#D8ECFA'],
    wood: '#4A5A86',
    top: ['#DCE6F6', '#9FB4D8'],
    windowView:
      windowSky(['#8FD4FF', '#F2FAFF']) +
      at(170, 380, cloud(), 0.7) +
      at(250, 430, cloud(), 0.5) +
      at(204, 420, sticker('bird', 46, 0)),
    shelf:
      at(34, 0, box(['#E9B885', '#B97F49'], 58, 44)) +
      at(34, -44, box(['#F6D3A6', '#C98F58'], 40, 26)) +
      at(104, 0, box(['#F2856A', '#B8402E'], 62, 34)) +
      at(176, 0, box(['#E9B885', '#B97F49'], 50, 56)) +
      at(230, 0, box(['#7FCFC6', '#2F8A85'], 40, 30)),
    rawPiece: envelope,
    finishedPiece: at(0, 0, letter(), 0.96),
    crumb: at(0, 0, paw('#E5482D'), 0.5),
  },
  // Making sausage sushi.
  qingjing_05: {
    wall: ['#8E2438', '#D95C50', '#FFD0A0'],
    wood: '#5A1E28',
    top: ['#F6D9A8', '#C98F58'],
    windowView:
      windowSky(['#2C2F7E', '#E8846E']) +
      circle(236, 366, 30, '#FFF3B8') +
      at(160, 476, castle(['#5A4A9E', '#43367E'], ['#7A3F86', '#5A2E70']), 0.36) +
      windowHills('#3A2F66'),
    shelf:
      drawRow(3, 46, (i) =>
        at(
          26,
          0,
          rect(-13, -46, 26, 46, 8, ['#3F8F6A', '#C4752E', '#3E6AB0'][i]) + rect(-6, -60, 12, 16, 4, '#E8C890'),
        ),
      ) +
      drawRow(2, 62, () =>
        at(166, 0, path('M-28 -22H28C28 -6 16 0 0 0S-28 -6 -28 -22Z', '#F2E3C6') + ellipse(0, -22, 24, 8, '#fff')),
      ),
    rawPiece: rice(),
    finishedPiece: rice(at(0, -12, sausage(), 0.62) + rect(-8, -24, 16, 42, 3, '#2E4A38', ink(3))),
    crumb: ellipse(0, 0, 7, 4, '#FFFFFF'),
  },
  // Gardening: burying bones.
  qingjing_06: {
    wall: ['#3A8A5E', '#8FCF86', '#EFFAC2'],
    wood: '#7A5232',
    top: ['#D9B98A', '#9C7448'],
    windowView:
      windowSky(['#7CCBF5', '#F4FBE0']) +
      windowHills('#9BD96A') +
      at(150, 470, pine(), 0.6) +
      at(250, 476, pine(), 0.44),
    shelf: drawRow(4, 64, (i) =>
      at(
        34,
        0,
        at(0, -44, flower(['#FF7FA8', '#FFFFFF', '#FFC23D', '#B68CF5'][i]), 2.2) +
          line('M0 -40V-30', '#4E9E3C', 4) +
          pot('#C9683E'),
      ),
    ),
    rawPiece: flowerpot(ellipse(0, -10, 20, 7, '#5B3A20')),
    finishedPiece: flowerpot(
      line('M0 -8V-22', '#4E9E3C', 5) +
        at(0, -32, sticker('bone', 36, 2), 1, -45) +
        path('M0 -12q14 -12 18 -2q-8 8 -18 2Z', '#6CB945'),
    ),
    crumb: path('M-8 0C-4 -8 6 -8 9 -2C4 6 -4 6 -8 0Z', '#7A4F2C'),
  },
  // Printing balls.
  qingjing_01: {
    wall: ['#B8860E', '#F5C64E', '#FFF6C8'],
    wood: '#8A5A1E',
    top: ['#FFF1C4', '#E0BE74'],
    windowView: windowSky(['#5CC0F4', '#DFF6FF']) + at(200, 400, sticker('rainbow', 130, 0)) + windowHills('#7FC750'),
    shelf: drawRow(4, 62, (i) =>
      at(36, -26, circle(0, 0, 26, ['#F2685A', '#5FD3C6', '#B68CF5', '#8FDC5A'][i]) + at(0, 2, paw('#FFF6DC'), 0.7)),
    ),
    rawPiece: ball(['#FFFFFF', '#D8DEE8'], ''),
    finishedPiece: ball(['#D9F25A', '#8DB82A'], at(0, 1, paw('#FFFDE8'), 0.8)),
    crumb: circle(0, 0, 8, '#9BD83A'),
  },
  // Testing the taste of slippers.
  qingjing_04: {
    wall: ['#6A3F9E', '#B58AE0', '#F6E3FA'],
    wood: '#5A3478',
    top: ['#F2DDF6', '#C3A0D6'],
    windowView: windowSky(['#FFB27A', '#FFF0C6']) + circle(150, 430, 34, '#FFF9D8') + windowHills('#B59AD9'),
    shelf: drawRow(4, 62, (i) =>
      at(
        34,
        0,
        box(
          [
            ['#F58AB0', '#B8457E'],
            ['#8FDCFF', '#3D9BE6'],
            ['#FFE07A', '#D98A1E'],
            ['#7FCFC6', '#2F8A85'],
          ][i] as unknown as GradientColors,
          54,
          30,
        ) + (i % 2 ? '' : at(0, -30, box(['#FFFDF4', '#D9C9E8'], 48, 24))),
      ),
    ),
    rawPiece: slipper(SLIPPER_OUTLINE),
    finishedPiece: slipper(BITTEN_SLIPPER),
    crumb: path('M-8 -4L6 -8L9 3L-2 8Z', '#F58AB0'),
  },
};

/**
 * An arch 160 wide: straight sides up to 390, then a half circle of radius 80 with its top at 310.
 * room uses it twice, to clip the view and then as the frame, whose stroke covers the cut edge.
 */
const WINDOW_OUTLINE = 'M116 500V390a80 80 0 0 1 160 0V500Z';

/** Extra height of the wall for screens that are taller than the shortest supported one, in pixels. */
export const EXTRA_WALL_HEIGHT = 360;

/** Room behind the worker. */
export const room = ({ wall, wood, windowView, shelf }: PetJob, extraHeight = EXTRA_WALL_HEIGHT) =>
  rect(-160, -extraHeight, 1040, 800 + extraHeight, 0, gradient(wall)) +
  Array.from({ length: 13 }, (_, i) =>
    rect(i * 84 - 172, -extraHeight, 42, 800 + extraHeight, 0, '#fff', { opacity: 0.07 }),
  ).join('') +
  at(400, 480, halos(Array.from({ length: 9 }, (_, i) => [270 - 22 * i, 0.08] as const))) +
  clip(WINDOW_OUTLINE, windowView) +
  path(WINDOW_OUTLINE, 'none', { stroke: wood, 'stroke-width': 12 }) +
  line('M196 312V498M118 410H274', wood, 8) +
  rect(98, 496, 196, 16, 7, wood) +
  rect(330, 392, 250, 13, 5, wood) +
  at(330, 392, shelf);

/** Counter in front of the worker. Its back edge is at y = 0. */
export const counter = ({ top }: PetJob) =>
  rect(-10, 0, 740, COUNTER_HEIGHT, 0, gradient(top)) +
  rect(-10, 0, 740, 6, 0, INK) +
  rect(-10, 7, 740, 5, 0, '#fff', { opacity: 0.7 }) +
  rect(-10, 36, 740, 54, 12, INK, { opacity: 0.1 }) +
  rect(-10, COUNTER_HEIGHT - 6, 740, 6, 0, INK);

/** Basket with the pet's earnings: empty, partly filled or full. */
export function basket(fullness: 0 | 1 | 2) {
  // fullness is the index: no, three or six biscuits, each as x, y and angle. Later ones cover
  // earlier ones, so the upper biscuits of the full basket come first and seem to lie further
  // back.
  const heap = [
    [],
    [
      [-36, -70, -20],
      [4, -74, 8],
      [42, -68, 26],
    ],
    [
      [-30, -92, 14],
      [18, -96, -10],
      [-50, -74, -20],
      [-8, -80, 8],
      [36, -76, 26],
      [58, -66, 40],
    ],
  ][fullness];
  // The basket is painted over the heap. A biscuit at y = -70 reaches from -100 to -40, but the
  // rim starts at -66, so only its upper part looks out.
  return (
    heap
      .map(([x, y, angle]) =>
        at(x, y, circle(0, 0, 30, gradient(['#F6BC62', '#CE7F30']), ink(4)) + at(0, 1, paw('#8E4A1C'), 0.84), 1, angle),
      )
      .join('') +
    path('M-84 -56H84L66 0H-66Z', gradient(['#E3B27C', '#A86C38']), ink()) +
    line('M-70 -34H70M-66 -16H66', '#8A5426', 4, { 'stroke-dasharray': '15 10' }) +
    rect(-90, -66, 180, 16, 8, gradient(['#F3CE98', '#C18C52']), ink(4.4))
  );
}

/** Kennel, 136 wide, on y = 0. Its roof is a picture of its own, drawn in front of the pet that looks out. */
export const kennelPicture = (isClosed: boolean) =>
  rect(-54, -92, 108, 96, 10, gradient(isClosed ? ['#D9C9AE', '#B5A184'] : ['#FFE7BC', '#E0AE6C']), ink(4.6)) +
  path(DOOR_OUTLINE, '#4A2517', ink(4));
/**
 * kennelPicture above uses this constant, which works because it is read when the function is
 * called. A call while the module is still loading, before this line, would throw. The arch is 68
 * wide and its top is at -46 - 34 = -80.
 */
export const DOOR_OUTLINE = 'M-34 2V-46a34 34 0 0 1 68 0V2Z';
export const ROOF_COLORS: readonly GradientColors[] = [
  ['#F2685A', '#B42F3C'],
  ['#5FD3C6', '#1F8A85'],
  ['#FFC95A', '#D98A1E'],
  ['#8FDCFF', '#3D86D6'],
  ['#C79BFF', '#7A48CF'],
];
/**
 * Has the type that kennelRoof takes. The roof knows no closed state of its own, unlike
 * kennelPicture with its flag, so the caller has to pick the colours that match.
 */
export const CLOSED_KENNEL_COLORS: GradientColors = ['#B9A58E', '#8C7560'];
/**
 * A bent band and not a full triangle: at the ridge it goes from -140 to -116, so what is painted
 * before it stays visible under the gable.
 */
export const kennelRoof = (colors: GradientColors) =>
  path('M-68 -84L0 -140L68 -84L54 -72L0 -116L-54 -72Z', gradient(colors), ink(4.6)) +
  line('M-50 -88L-6 -124', '#fff', 4.4, { opacity: 0.4 });
/** Outline of the selected kennel. */
export const kennelSelection = () => {
  // Lies 4 to 6 outside the roof. Both paths are filled, so this belongs behind the kennel, or it
  // would cover it. The strokes of 19 and 11 leave (19 - 11) / 2 = 4 of ink around the yellow.
  const outline = 'M-72 -88L0 -146L72 -88L60 -76V20H-60V-76Z';
  return (
    path(outline, INK, ink(19)) +
    path(outline, '#FFF07A', { stroke: '#FFF07A', 'stroke-width': 11, 'stroke-linejoin': 'round' })
  );
};

/** Plus sign on a kennel without a pet. */
export const freeKennelMark = () => circle(0, 0, 24, gradient(['#C0EC6A', '#55AC35']), ink(4)) + plus(11, '#fff', 7);

/** Seal on a full basket. */
export const fullBasketSeal = (word: string) =>
  path(spikedOutline(24, [34, 29]), gradient(['#F2583C', '#B3261B']), ink(4)) + at(0, 0, word, 1, -10);

/** Sign that promises food and a bed to the pet. The sign's nail is at y = 0. */
export const careSign = (words: string) =>
  line('M-30 32L0 0L30 32', '#8A4B2E', 4) + rect(-48, 28, 96, 78, 10, gradient(['#FFF6E2', '#F3D9A4']), ink(4)) + words;
