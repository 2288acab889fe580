import { at, circle, ellipse, gradient, group, INK, ink, line, path, rect, type Stop } from './core';
import { sparkle, spikedOutline } from './marks';
import { BRASS, type GradientColors, LEGENDARY_QUALITY, QUALITIES } from './palette';
import { castle, cloud, halos, pine, rays, type ScenerySpot, scatter } from './scenery';
import { sticker } from './stickers';
import { backdrop } from './tallScene';

// This file draws gifts that hang from balloons, and the sky behind them.

interface SkyTheme {
  readonly sky: readonly Stop[];
  readonly rayColor: string;
  readonly mountains: GradientColors;
  readonly land: GradientColors;
  readonly trees: GradientColors;
  readonly clouds: number;
  readonly extraDrawing: string;
}

const MOONLIGHT = Array.from({ length: 16 }, (_, i) => [190 - 7 * i, 0.03] as const);

/** Colours of the sky and land for each time of day. */
export const SKY_THEMES: Readonly<Record<'day' | 'dawn' | 'moon', SkyTheme>> = {
  day: {
    sky: [
      [0, '#2F9BE8'],
      [0.55, '#8ED8FA'],
      [1, '#FFF3CE'],
    ],
    rayColor: '#FFFBE0',
    mountains: ['#B9C9F2', '#D6E6F6'],
    land: ['#A8DF7C', '#5FAE40'],
    trees: ['#6FBE95', '#58A987'],
    clouds: 0.95,
    extraDrawing: '',
  },
  dawn: {
    sky: [
      [0, '#7A5BD0'],
      [0.45, '#F08CB0'],
      [0.8, '#FFC98A'],
      [1, '#FFF0C0'],
    ],
    rayColor: '#FFF3C4',
    mountains: ['#C79ADB', '#F3C4C8'],
    land: ['#C9D874', '#7BA544'],
    trees: ['#8FA86A', '#6E8F5C'],
    clouds: 0.7,
    extraDrawing: '',
  },
  moon: {
    sky: [
      [0, '#152056'],
      [0.55, '#3F47A6'],
      [1, '#9A7AD4'],
    ],
    rayColor: '#BFC8FF',
    mountains: ['#4F559E', '#7A74BE'],
    land: ['#4E7A8C', '#274A66'],
    trees: ['#3E6A84', '#2F5470'],
    clouds: 0.25,
    extraDrawing:
      at(96, 650, halos(MOONLIGHT, '#FFF6C0') + circle(0, 0, 74, gradient(['#FFF9D2', '#FFD76A']))) +
      scatter(
        [
          [80, 160, 1],
          [330, 40, 0.9],
          [660, 580, 0.9],
          [250, 560, 0.7],
          [590, 720, 0.6],
          [60, 860, 0.7],
          [690, 860, 0.8],
        ],
        () => sparkle(12, '#FFFBE0'),
      ),
  },
};

const CLOUDS: ScenerySpot[] = [
  [60, 950, 0.9],
  [650, 1010, 1],
  [150, 1110, 0.6],
  [560, 550, 0.5],
  [120, 240, 0.8],
];
const PINES: ScenerySpot[] = [
  [34, 1256, 0.6],
  [92, 1248, 0.5],
  [700, 1258, 0.7],
  [510, 1240, 0.4],
];

/** Full-screen background. The horizon is 350 above the lower edge. */
export const giftSky = ({ sky, rayColor, mountains, land, trees, clouds, extraDrawing }: SkyTheme) =>
  backdrop(1010, sky) +
  at(
    0,
    -310,
    extraDrawing +
      at(360, 780, rays(1100, 26, rayColor, 0.42)) +
      group(scatter(CLOUDS, cloud), { opacity: clouds }) +
      path('M0 1240L90 1160L180 1214L280 1136L390 1226L500 1150L600 1220L720 1160V1320H0Z', gradient(mountains)) +
      at(610, 1244, castle(), 0.6) +
      path('M0 1252C160 1222 560 1222 720 1252V1590H0Z', gradient(land)) +
      scatter(PINES, () => pine(trees)),
  );

const BALLOON_RADIUS = 74;

/** Balloon in the colour of the gift's quality. Origin: centre of the balloon. */
export function balloon(quality: number) {
  const { frame, ground } = QUALITIES[quality];
  const balloonColors: GradientColors = quality === LEGENDARY_QUALITY ? ['#8C78F0', '#E2588F'] : [frame[0], ground[1]];
  const shape = `M0 ${BALLOON_RADIUS * 1.1}C${-BALLOON_RADIUS * 0.5} ${BALLOON_RADIUS * 0.95} ${-BALLOON_RADIUS} ${BALLOON_RADIUS * 0.5} ${-BALLOON_RADIUS} ${-BALLOON_RADIUS * 0.08}A${BALLOON_RADIUS} ${BALLOON_RADIUS * 0.98} 0 0 1 ${BALLOON_RADIUS} ${-BALLOON_RADIUS * 0.08}C${BALLOON_RADIUS} ${BALLOON_RADIUS * 0.5} ${BALLOON_RADIUS * 0.5} ${BALLOON_RADIUS * 0.95} 0 ${BALLOON_RADIUS * 1.1}Z`;
  return (
    path(`M0 ${BALLOON_RADIUS * 1.04}l-10 17h20Z`, ground[1], ink(4)) +
    path(shape, gradient(balloonColors), ink()) +
    circle(0, -2, BALLOON_RADIUS * 0.66, '#FFFDF0', { opacity: 0.34 }) +
    at(
      -BALLOON_RADIUS * 0.52,
      -BALLOON_RADIUS * 0.56,
      ellipse(0, 0, BALLOON_RADIUS * 0.26, BALLOON_RADIUS * 0.13, '#fff', { opacity: 0.9 }),
      1,
      -34,
    )
  );
}

/** String between balloon and parcel. Starts at 0, 0 and runs down. */
export const balloonString = (length: number) =>
  line(`M0 0V${length}`, INK, 6) + line(`M0 0V${length}`, '#FFF6DC', 2.6);

const drawBothSides = (draw: (side: 1 | -1) => string) => draw(-1) + draw(1);

/** Parcel without its lid. Origin: middle of the upper edge. */
export const parcelBox = () =>
  rect(-72, -10, 144, 113, 10, gradient(['#FF7A5C', '#C4301F']), ink()) +
  rect(-15, -8, 30, 109, 0, gradient(BRASS), ink(4));

/** Parcel lid with a bow that ties all strings together. */
export const parcelLid = () =>
  rect(-83, -18, 166, 36, 10, gradient(['#FF9C7D', '#D9442F']), ink()) +
  rect(-16, -18, 32, 36, 0, gradient(BRASS), ink(4)) +
  drawBothSides((side) =>
    path(
      `M0 -20C${side * 12} -54 ${side * 57} -56 ${side * 50} -32C${side * 45} -20 ${side * 17} -16 0 -20Z`,
      gradient(BRASS),
      ink(4.4),
    ),
  ) +
  rect(-72, -11, 48, 5, 2.5, '#fff', { opacity: 0.6 });

/** Pair of straps on which a guest hangs below the parcel. Origin: middle between the upper ends. */
export const guestStraps = () =>
  drawBothSides((side) =>
    path(
      `M${side * 42} 0C${side * 64} 26 ${side * 54 - 8} 66 ${side * 64 - 8} 114L${side * 84 - 8} 108C${side * 76 - 8} 66 ${side * 88} 32 ${side * 68} 0Z`,
      gradient(BRASS),
      ink(4.4),
    ),
  );

/** Rope from the parcel at the upper left down to the price at 0, 0. */
export function rope() {
  const curve = 'M-128 -336C-50 -290 10 -200 0 0';
  return (
    line(curve, INK, 15) +
    line(curve, '#E3B27C', 8) +
    line(curve, '#FFF0CB', 8, { 'stroke-dasharray': '3 13', 'stroke-linecap': 'butt' })
  );
}

export const ring = () =>
  circle(0, 0, 17, 'none', ink(16)) + circle(0, 0, 17, 'none', { stroke: '#DCE6F4', 'stroke-width': 8 });

/** Yellow star badge that shows the value of the offer. */
export const valueBadge = () => path(spikedOutline(24, [60, 50]), gradient(['#FFF07A', '#FDB022']), ink());

/** Red envelope on a string. Origin: the envelope. */
export const redEnvelope = () =>
  line('M0 -84V-40', '#FFF6DC', 4) + at(0, 10, sticker('red-envelope', 92), 1, 8) + at(30, -26, sparkle(16));
