import { CARRIER_LOADS, createHeapItems, type Heap } from '#define/CarrierLoads';
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { ARMS, dressed, withoutParts } from './heads';
import { paw } from './marks';
import { BRASS, COCOA, type GradientColors, QUALITIES } from './palette';
import { rays } from './scenery';
import { sticker } from './stickers';

// This file draws the goods in the shop and the characters that carry them. Larger amounts need more carriers.

/** Size of the picture on a card. `feet` is the height of the carrier's feet above the picture's lower edge. */
export const LOAD_PICTURE_SIZE = { width: 330, height: 240, feet: 14 } as const;
export const LOAD_CARD_SIZE = { width: 338, height: 262 } as const;

/** Returns the drawing of one piece of the goods. It is centred on (0, 0) and `size` high. */
export type DrawGoods = (size: number) => string;
export const drawDiamond: DrawGoods = (size) => sticker('gem-stone', size, 3);
export const drawCoupon: DrawGoods = (size) => sticker('ticket', size, 3);

const CARD_COLORS: readonly GradientColors[] = [
  ['#A9DC6A', '#EDFBCB'],
  ['#7CCBF7', '#E2F6FF'],
  ['#C08BF0', '#F3DCFF'],
  ['#FFC26A', '#FFF0C8'],
  ['#FF9C8E', '#FFE0B8'],
  ['#7A66E8', '#F2A0C8'],
];

const wheel = (radius: number) =>
  circle(0, 0, radius, gradient(['#C98A4B', '#7D4325']), ink()) +
  [0, 60, 120].map((angle) => at(0, 0, rect(5 - radius, -2.5, 2 * radius - 10, 5, 2, '#FFE3B8'), 1, angle)).join('') +
  circle(0, 0, 6, '#FFC93C', ink(3));

const cartShaft = (d: string) => line(d, INK, 12) + line(d, '#C98A4B', 5);

const CARRIER_SCALE = 0.62;
const carrier = (id: string, removedParts: readonly string[], ...moods: string[]) =>
  at(0, 0, dressed(id, withoutParts('weapon', ...removedParts), ...moods), CARRIER_SCALE);

/** Pair of raised arms that carry something. */
export const raisedArms = (cloth: string, fur: string) =>
  [-1, 1]
    .map(
      (side) =>
        path(
          `M${4 + 20 * side} -84C${4 + 50 * side} -92 ${4 + 66 * side} -130 ${4 + 68 * side} -190L${4 + 96 * side} -188C${4 + 98 * side} -120 ${4 + 74 * side} -62 ${4 + 30 * side} -56Z`,
          cloth,
          ink(),
        ) + circle(4 + 82 * side, -196, 14, fur, ink()),
    )
    .join('');
interface Carrier {
  /** Part of the carrier that is drawn behind the goods. */
  behind?: () => string;
  /** Part of the carrier that is drawn in front of the goods. */
  inFront: () => string;
}

/** Carriers from the smallest to the largest load. Origin: the feet. */
const CARRIERS: readonly Carrier[] = [
  { inFront: () => carrier('poodle_sweet', ['hat', 'ribbon'], 'happy') },
  {
    behind: () => at(-20, 0, carrier('dalmatian_fire', [])),
    inFront: () =>
      path('M34 -50H108L100 0H42Z', gradient(['#FF7A5C', '#C4301F']), ink()) +
      ellipse(71, -50, 37, 8, 'none', ink(4)) +
      line('M36 -52C44 -92 98 -92 106 -52', '#DCE6F4', 4),
  },
  {
    behind: () =>
      path(
        'M-104 -10C-128 -70 -96 -112 -66 -128L-72 -150H-20L-28 -126C4 -108 26 -66 2 -10Z',
        gradient(['#D9A869', '#A06F3C']),
        ink(),
      ),
    inFront: () =>
      line('M-76 -124Q-46 -112 -20 -124', '#E5482D', 8) +
      at(-52, -62, paw('#8F5F30'), 1.1) +
      at(40, 0, carrier('corgi_knight', ['shield'])),
  },
  {
    behind: () => at(-74, 0, carrier('shiba_chef', [], 'happy')),
    inFront: () =>
      path('M-8 -66H122L96 -24H26Z', gradient(['#5FD3C6', '#1F8A85']), ink()) +
      cartShaft('M-36 -34L30 -38') +
      at(84, -15, wheel(20)) +
      line('M20 -26L14 0', INK, 9),
  },
  {
    behind: () => carrier('bulldog_wall', ARMS) + at(0, 0, raisedArms('#F2AE2E', '#FBEBD6'), CARRIER_SCALE),
    inFront: () =>
      path(
        'M-96 -160H104C100 -122 76 -116 4 -116C-68 -116 -92 -122 -96 -160Z',
        gradient(['#FFFFFF', '#C3D2E8']),
        ink(),
      ) + rect(-104, -170, 216, 16, 8, gradient(['#FFFFFF', '#DCE6F4']), ink(4.4)),
  },
  {
    inFront: () =>
      path('M-150 -76H46L32 -20H-136Z', gradient(['#E3A468', '#A8683C']), ink()) +
      line('M-146 -56H42M-141 -38H37', '#7A4528', 3.4) +
      at(-104, -14, wheel(25)) +
      at(-4, -14, wheel(25)) +
      cartShaft('M42 -50L88 -44') +
      at(104, 0, carrier('samoyed_snow', [])),
  },
];

const goodsHeap = (pile: Heap, drawGoods: DrawGoods) =>
  createHeapItems(pile)
    .map(({ x, y, angle }) => at(x, y, drawGoods(pile.size), 1, angle))
    .join('');

const shadow = () => ellipse(0, -2, 120, 13, INK, { opacity: 0.22 });

/** Shadow of a carrier, and its parts behind the goods. Size 0 is the smallest carrier. Origin: the feet. */
export const carrierBehind = (size: number) => shadow() + (CARRIERS[size].behind?.() ?? '');
/** Parts of a carrier in front of the goods. Size 0 is the smallest carrier. Origin: the feet. */
export const carrierFront = (size: number) => CARRIERS[size].inFront();

export const carrierWithLoad = (size: number, drawGoods: DrawGoods) =>
  carrierBehind(size) + goodsHeap(CARRIER_LOADS[size], drawGoods) + carrierFront(size);

/** Card in the colours of a quality, with light behind the goods and a dark strip for text below them. */
export function loadCard(size: number) {
  const { width, height } = LOAD_CARD_SIZE;
  const inner = boxOutline(10, 10, width - 20, height - 20, 20);
  const scene =
    rect(0, 0, width, height, 0, gradient(CARD_COLORS[size])) +
    at(width / 2, 110, rays(260, 14, '#fff', 0.3)) +
    ellipse(width / 2, 204, 230, 44, '#fff', { opacity: 0.35 }) +
    rect(0, 196, width, height, 0, gradient(COCOA)) +
    rect(0, 194, width, 4, 0, INK);
  return (
    rect(0, 6, width, height, 28, INK, { opacity: 0.28 }) +
    rect(0, 0, width, height, 28, gradient(QUALITIES[size + 1].frame), ink()) +
    clip(inner, scene) +
    path(inner, 'none', ink(3.4)) +
    rect(22, 4.5, width - 44, 4, 2, '#fff', { opacity: 0.7 })
  );
}

/** Seal on goods that are added as a bonus. */
export const bonusSeal = () =>
  circle(0, 0, 38, gradient(['#FF7A5C', '#C4301F']), ink(4.4)) +
  circle(0, 0, 31, 'none', { stroke: '#FFD76A', 'stroke-width': 2.6 });

/** Banknote with a paw on it. */
export const banknote = () =>
  rect(-28, -17, 56, 34, 6, gradient(['#C9F08A', '#6DB945']), ink(3.8)) +
  rect(-22, -11, 44, 22, 4, 'none', { stroke: '#F4FFDC', 'stroke-width': 2.4 }) +
  circle(0, 0, 12, '#F4FFDC') +
  at(0, 0, paw('#3A8430'), 0.48);

const CROWN_OUTLINE = 'M-50 -26L-26 -8L0 -46L26 -8L50 -26L42 34Q0 48 -42 34Z';

/** Crown of a VIP rank, with space for its name. Ranks that aren't reached yet are pale. */
export const rankCrown = (isReached: boolean) =>
  path(CROWN_OUTLINE, gradient(isReached ? ['#FFF08A', '#FDB22A'] : ['#C9A5D8', '#8A62A4']), ink()) +
  [
    [-50, -30],
    [0, -50],
    [50, -30],
  ]
    .map(([x, y]) => circle(x, y, 7, isReached ? '#FF7A5C' : '#A888BC', ink(3.4)))
    .join('');

/** Purple banner with a golden line. */
export const rankBanner = (w: number, h: number) =>
  rect(2, 6, w - 4, h - 8, 26, INK, { opacity: 0.25 }) +
  rect(2.5, 2.5, w - 5, h - 11, 26, gradient(['#8B3FA8', '#4C1F6A']), ink(4.6)) +
  rect(9, 9, w - 18, h - 24, 20, 'none', { stroke: BRASS[0], 'stroke-width': 3 });
