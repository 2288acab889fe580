import { at, circle, clip, ellipse, gradient, gradientBetween, INK, ink, line, path, type Stop } from './core';
import { headWithCollar, withoutParts } from './heads';
import { star } from './marks';
import { BRASS, QUALITIES, RED } from './palette';
import { backdrop, COLORS_TOP } from './tallScene';

// This file draws a submarine among twelve shells with rewards. The submarine points at the shell that the player wins.

const WATER_COLORS: readonly Stop[] = [
  [0, '#5FD8E8'],
  [0.35, '#2BA3D0'],
  [1, '#14508F'],
];
const LIGHT_BEAMS = [
  [40, 90, 0.32],
  [230, 130, 0.38],
  [450, 100, 0.32],
  [610, 130, 0.29],
] as const;
const SEAWEED = [
  [26, 912, 210, '#2F9E7E'],
  [682, 912, 240, '#2F9E7E'],
  [78, 920, 120, '#57C08A'],
  [632, 920, 130, '#57C08A'],
] as const;
const BUBBLES = Array.from({ length: 22 }, (_, i) => [(i * 197) % 720, 170 + ((i * 311) % 680), 3 + ((i * 7) % 10)]);

const bubble = (radius: number) => circle(0, 0, radius, '#fff', { opacity: 0.26, stroke: '#fff', 'stroke-width': 2 });

/** Background. Its light beams begin above the tallest screen. */
export const seaBackground = () =>
  backdrop(1010, WATER_COLORS) +
  LIGHT_BEAMS.map(([x, width, opacity]) =>
    path(
      `M${x - width * 0.01} -420h${width * 0.92}l${width * 0.99} 1320h${-width * 1.8}Z`,
      gradientBetween(0, COLORS_TOP, 0, 900, [
        [0, '#FFFFFF', opacity],
        [1, '#FFFFFF', 0],
      ]),
    ),
  ).join('') +
  path('M0 860C120 800 240 850 360 836S620 810 720 856V1010H0Z', gradient(['#3D8FC0', '#2A6AA4'])) +
  path('M0 900C160 862 520 872 720 900V1010H0Z', gradient(['#FFE9B0', '#DDB36A'])) +
  SEAWEED.map(
    ([x, y, height, color]) =>
      line(`M${x} ${y}q-18 ${-height * 0.25} 0 ${-height * 0.5}t0 ${-height * 0.5}`, color, 17) +
      line(`M${x + 22} ${y}q18 ${-height * 0.2} 0 ${-height * 0.4}t0 ${-height * 0.34}`, color, 13),
  ).join('') +
  BUBBLES.map(([x, y, radius]) => at(x, y, bubble(radius))).join('');

export const bubbles = () =>
  [
    [-18, 16, 13],
    [-2, -24, 8],
    [20, 40, 7],
    [8, 4, 10],
  ]
    .map(([x, y, radius]) =>
      at(x, y, circle(0, 0, radius, '#fff', { opacity: 0.45, stroke: '#fff', 'stroke-width': 2.6 })),
    )
    .join('');

const SHELL_OUTLINE =
  'M0 44C-30 44 -34 34 -40 22C-64 2 -60 -40 -38 -46C-28 -62 -12 -62 0 -54C12 -62 28 -62 38 -46C60 -40 64 2 40 22C34 34 30 44 0 44Z';

/** An open shell in the colours of its reward's quality, from 1 (white) to 7 (legend). */
export const shell = (quality: number) => {
  const { frame, ground } = QUALITIES[quality - 1];
  return (
    path(SHELL_OUTLINE, INK, { opacity: 0.25, transform: 'translate(0 6)' }) +
    path(SHELL_OUTLINE, gradient([frame[0], ground[1]]), ink(4.6)) +
    line('M0 40V-46M-14 38L-34 -36M14 38L34 -36M-24 32L-50 -12M24 32L50 -12', '#fff', 4, { opacity: 0.36 }) +
    path('M-40 30C-40 58 40 58 40 30C24 40 -24 40 -40 30Z', gradient(frame), ink(4.4))
  );
};

/** Outline of the shell that the player has won. */
export const shellHighlight = () => line(`${SHELL_OUTLINE}`, INK, 17) + line(SHELL_OUTLINE, '#FFF07A', 10);

/** Beam from the submarine to a shell. It begins at (0, 0) and widens to the right. */
export const searchBeam = (length: number) =>
  path(
    `M0 -14L${length - 60} -74A74 74 0 0 1 ${length - 60} 74L0 14Z`,
    gradient(
      [
        [0, '#FFF6B0', 0.85],
        [1, '#FFF6B0', 0.3],
      ],
      'right',
    ),
  );

const HULL_OUTLINE = 'M-138 10C-138 -62 -70 -88 6 -88C92 -88 146 -50 146 8C146 66 90 92 6 92C-74 92 -138 74 -138 10Z';
const HULL_COLORS: Stop[] = ['#F9B45E', '#E08934'];
const PORTHOLE_OUTLINE = 'M-84 -2a50 50 0 1 0 100 0a50 50 0 1 0 -100 0Z';

const captain = () =>
  at(-34, 62, headWithCollar('summoner_marshal', withoutParts('collar', 'ribbon'), 'open', 'shout'), 0.58);

/** Propeller behind the submarine. It turns around (0, 0). */
export const propeller = () =>
  ellipse(0, -34, 13, 34, gradient(BRASS), ink()) +
  ellipse(0, 34, 13, 34, gradient(BRASS), ink()) +
  circle(0, 0, 15, gradient(RED), ink());

/** Submarine that looks to the right, centred on (0, 0). */
export const submarine = () =>
  path('M-14 -84V-138C-14 -156 18 -156 34 -150V-128C22 -132 10 -130 10 -124V-84Z', gradient(RED), ink()) +
  ellipse(34, -139, 8, 13, '#BFF0FF', ink(4)) +
  path('M-96 -56C-128 -96 -122 -136 -108 -142C-76 -136 -48 -106 -40 -78Z', gradient(HULL_COLORS), ink(5.4)) +
  path(
    'M-108 -142C-128 -142 -142 -122 -140 -100C-120 -100 -100 -112 -90 -126Z',
    gradient(['#C9732F', '#9E4E1E']),
    ink(),
  ) +
  path('M96 -66C116 -104 108 -138 94 -142C66 -132 44 -104 42 -80Z', gradient(HULL_COLORS), ink(5.4)) +
  path(HULL_OUTLINE, gradient(['#FFD35C', '#F0922A'])) +
  clip(
    HULL_OUTLINE,
    path('M-150 40C-60 70 80 70 160 34V110H-150Z', '#FFF3D9') +
      path('M-160 -100H-90C-130 -40 -120 40 -70 100H-160Z', INK, { opacity: 0.1 }) +
      ellipse(10, -74, 80, 11, '#fff', { opacity: 0.6 }),
  ) +
  path(HULL_OUTLINE, 'none', ink(6)) +
  circle(-34, -2, 62, gradient(['#DCE6F4', '#8497B8']), ink(5.4)) +
  clip(PORTHOLE_OUTLINE, circle(-34, -2, 50, gradient(['#BFF0FF', '#5FB8E8'])) + captain()) +
  circle(-34, -2, 50, 'none', ink(4.6)) +
  line('M-68 -20A40 40 0 0 1 -46 -40', '#fff', 7, { opacity: 0.9 }) +
  [0, 1, 2, 3, 4, 5]
    .map((i) => circle(-34 + Math.cos(i * 1.047 + 0.5) * 56, -2 + Math.sin(i * 1.047 + 0.5) * 56, 3.6, INK))
    .join('') +
  ellipse(142, 4, 17, 14, '#2A130D') +
  ellipse(138, -1, 6, 3.6, '#fff', { opacity: 0.8 }) +
  line('M142 20Q128 40 106 36', INK, 5.4) +
  path('M100 37Q112 44 124 36C128 54 120 64 112 64C103 64 98 52 100 37Z', '#FF8F8A', ink(4.4)) +
  ellipse(84, -22, 11, 15, '#2A130D') +
  ellipse(81, -28, 4.6, 5.4, '#fff') +
  line('M68 -46Q82 -54 96 -46', INK, 5.4) +
  ellipse(66, 14, 12, 8, '#FF7F6B', { opacity: 0.5 });

/** Starfish on the luck bar. It dances when a reward can be claimed there. */
export const starfish = () =>
  star(50, ['#FFB38A', '#F2583C'], '#FF8A5C') +
  [-12, 12].map((x) => ellipse(x, -6, 5.6, 8, '#2A130D') + circle(x - 2, -9, 2.2, '#fff')).join('') +
  line('M-9 10q9 9 18 0', INK, 4.4);
