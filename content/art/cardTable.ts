import { bone } from './bath';
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { sleepingHead } from './daydreams';
import { figureWithoutArms, headOf } from './heads';
import { label } from './lettering';
import { paw, sparkle } from './marks';
import { BRASS, type GradientColors } from './palette';
import { cloud, halos } from './scenery';
import { backdrop } from './tallScene';

// This file draws dogs that play cards. Each privilege card looks like a court card.

const WALL: readonly Stop[] = [
  [0, '#4A1F36'],
  [0.6, '#8A3B46'],
  [1, '#5A2436'],
];
const FELT: readonly Stop[] = [
  [0, '#5FC48A'],
  [0.3, '#2E9A6C'],
  [1, '#17664E'],
];
const LIGHT_RINGS = Array.from({ length: 16 }, (_, i) => [330 - 18 * i, 0.035] as const);

/** Framed portrait of an earlier champion. */
const champion = (id: string) =>
  rect(-66, -74, 132, 148, 14, gradient(BRASS), ink(5)) +
  rect(-52, -60, 104, 120, 8, gradient(['#BFE9FB', '#6FA8DC']), ink(4)) +
  clip(boxOutline(-52, -60, 104, 120, 8), at(0, 14, headOf(id), 0.6)) +
  rect(-34, 62, 68, 22, 6, gradient(['#FFF3A0', '#D98A1F']), ink(3.4));

/**
 * Wall of the room behind the table. Its upper part with the portraits of earlier champions is only visible on tall
 * screens.
 */
export const backRoom = () =>
  backdrop(560, WALL) +
  Array.from({ length: 17 }, (_, row) =>
    Array.from({ length: 6 }, (_, i) => at(i * 128 + (row % 2 ? 76 : 12), row * 60 - 390, paw('#C4606A'), 0.8)).join(
      '',
    ),
  )
    .join('')
    .replaceAll('<g ', '<g opacity="0.28" ') +
  at(150, -56, champion('shiba_saint'), 0.84, -4) +
  at(576, -60, champion('collie_bard'), 0.84, 3);

/** Light cone of the lamp. Origin: the lamp shade. */
export const lampLight = () =>
  path(
    'M-60 0L-380 330H380L60 0Z',
    gradient([
      [0, '#FFEFA8', 0.6],
      [1, '#FFEFA8', 0.04],
    ]),
  ) + at(0, 190, halos(LIGHT_RINGS, '#FFE08A'), [1, 0.56]);

/** Lamp on a long cord that reaches up to the ceiling. */
export const lamp = (cord: number) =>
  line(`M0 ${-cord}V-90`, INK, 9) +
  path('M-96 0C-92 -60 -60 -90 0 -90C60 -90 92 -60 96 0Z', gradient(['#4FD0BC', '#157B74']), ink(5.4)) +
  line('M-68 -30C-60 -56 -40 -70 -14 -74', '#fff', 6, { opacity: 0.5 }) +
  ellipse(0, 0, 96, 12, '#FFF6B8', ink(4.6)) +
  circle(0, -94, 12, gradient(BRASS), ink(4));

/** Card table. Origin: middle of the far edge. */
export const table = (height: number) =>
  path(`M-400 84C-320 -16 320 -16 400 84V${height}H-400Z`, gradient(['#A8623A', '#6E3822']), ink(5.4)) +
  path(`M-400 112C-300 26 300 26 400 112V${height}H-400Z`, gradient(FELT), ink(4.4)) +
  clip(`M-400 114C-300 28 300 28 400 114V${height}H-400Z`, at(0, 150, halos(LIGHT_RINGS, '#D8FFB8'), [1.1, 0.6])) +
  [
    [-4, 58, 12],
    [-30, 68, -20],
    [26, 70, 40],
  ]
    .map(([x, y, angle]) => at(x, y, bone(), 0.5, angle))
    .join('');

export const PLAYERS = ['bulldog_pirate', 'husky_wrecker', 'summoner_marshal', 'poodle_rose'] as const;
export const FACES = ['calm', 'happy'] as const;

/** Dog that plays cards behind the table, with a calm or a laughing face. Origin: edge of the table. */
export const player = (id: string, face: (typeof FACES)[number]) =>
  clip(
    boxOutline(-150, -280, 300, 280, 0),
    at(0, 60, figureWithoutArms(id, ...(face === 'happy' ? ['happy', 'shout'] : ['rest']))),
  );

const cardBack = () =>
  rect(-19, -62, 38, 56, 6, gradient(['#FF7A5C', '#C4301F']), ink(4)) +
  rect(-13, -56, 26, 44, 4, 'none', { stroke: '#FFE7A0', 'stroke-width': 2.6 }) +
  at(0, -34, paw('#FFE7A0'), 0.44);

/** Hand of cards, seen from behind. */
export const hand = (count: number) =>
  Array.from({ length: count }, (_, i) => at(0, 26, cardBack(), 1, (i - (count - 1) / 2) * 17)).join('') +
  circle(0, 14, 16, '#FFF2DC', ink(4.6));

interface CourtCard {
  readonly rank: string;
  readonly characterId: string;
  readonly colors: GradientColors;
  readonly dark: string;
}

const COURTS = {
  zsk: { rank: 'A', characterId: 'shiba_saint', colors: ['#FFE98A', '#F59C26'], dark: '#D23A25' },
  yk: { rank: 'K', characterId: 'retriever_marshal', colors: ['#DDB6FF', '#8A55D8'], dark: '#6A2CA3' },
  zk: { rank: 'J', characterId: 'poodle_sweet', colors: ['#A9F0E2', '#2FA79B'], dark: '#1B7F7A' },
  mjk: { rank: 'Q', characterId: 'samoyed_nurse', colors: ['#B6D4FF', '#4A78D8'], dark: '#2A4AA0' },
  flk: { rank: '福', characterId: 'corgi_wind', colors: ['#FFC2B0', '#E5533C'], dark: '#B92B1E' },
} as const satisfies Record<string, CourtCard>;
export const COURT_CARDS: Readonly<Record<string, CourtCard>> = COURTS;

/** Portrait on a court card, shown upright and upside down. Origin: the centre. */
export const portrait = ({ characterId, colors, dark }: CourtCard) =>
  clip(
    boxOutline(-65, -96, 130, 192, 14),
    rect(-65, -96, 130, 192, 0, gradient(colors)) +
      path('M-65 30L65 -30V96H-65Z', '#fff', { opacity: 0.24 }) +
      at(-2, -30, headOf(characterId), 0.5) +
      at(2, 30, headOf(characterId), 0.5, 180),
  ) + rect(-65, -96, 130, 192, 14, 'none', { stroke: dark, 'stroke-width': 4 });

/** Court card without its portrait, with a band for the name. */
export function courtCard({ rank, colors, dark }: CourtCard, width: number, height: number) {
  const index = at(0, 0, label(rank, 38, dark, '#FFFFFF', 0)) + at(0, 34, paw(dark), 0.62);
  return (
    rect(0, 8, width, height, 24, INK, { opacity: 0.3 }) +
    rect(0, 0, width, height, 24, gradient(['#FFFFFF', '#FFF3D9']), ink()) +
    at(24, 28, index) +
    at(width - 24, 192, index, 1, 180) +
    rect(-6, 218, width + 12, 52, 14, gradient(colors), ink(4.4))
  );
}

/** Small card that shows only a letter. */
export const letterCard = ({ rank, dark }: CourtCard) =>
  rect(-32, -44, 64, 88, 9, '#fff', ink(4.4)) + label(rank, 42, dark, '#FFFFFF', 0);

/** Sleeping dog that dreams of better cards. */
export const dreamingDog = (width: number, height: number) =>
  clip(
    boxOutline(0, 0, width, height, 30),
    rect(0, 0, width, height, 0, gradient(['#27246E', '#5B4FC0', '#C79BE8'])) +
      STARS.map(([x, y, size]) => at(x, y, sparkle(size, '#FFFBE0'))).join('') +
      at(90, height + 10, cloud(), 2.6) +
      at(360, height + 20, cloud(), 2.8) +
      at(640, height + 10, cloud(), 2.6) +
      [
        [284, 196, 14],
        [322, 162, 22],
      ]
        .map(([x, y, r]) => circle(x, y, r, '#FFFFFF', { opacity: 0.85 }))
        .join('') +
      ellipse(500, 150, 170, 122, '#FFFFFF', { opacity: 0.85 }),
  ) +
  at(190, height - 100, sleepingHead(), 1.04) +
  clip(boxOutline(0, 0, width, height, 30), at(200, height + 24, cloud(), 2.2)) +
  path(boxOutline(0, 0, width, height, 30), 'none', ink()) +
  [-1, 1, 0].map((side) => at(500 + side * 84, 150 + Math.abs(side) * 12, dreamedCard(side), 0.92, side * 13)).join('');

const STARS = [
  [60, 70, 9],
  [230, 50, 7],
  [300, 100, 6],
  [660, 40, 8],
  [30, 180, 6],
] as const;

const dreamedCard = (side: number) =>
  at(
    0,
    0,
    rect(-73, -104, 146, 208, 18, '#FFFFFF', ink(4.4)) + portrait(side ? COURTS.yk : COURTS.mjk),
    side ? 0.84 : 1,
  );
