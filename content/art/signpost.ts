import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { dressed, headWithoutParts, withoutParts } from './heads';
import { paw } from './marks';
import { LEATHER } from './palette';
import * as scenery from './scenery';

// This file draws the signpost in the item details. Its boards show where the player can get an item.

const WIDTH = 604;
/** Height of the land, in pixels. In a taller window only the sky becomes higher. */
export const LAND_HEIGHT = 290;

const MEADOW_HEIGHT = 160;

/** Hills whose lower edge is at y = 0. */
const hills = () =>
  path(`M0 -146Q302 -160 ${WIDTH} -146V0H0Z`, gradient(['#B4E36E', '#79BE4C'])) +
  path(`M0 -62Q302 -88 ${WIDTH} -62V0H0Z`, gradient(['#F5DC9C', '#E5BE74']));

/** Clips a drawing to the shape of a window's body, which has rounded lower corners. */
const clipToWindow = (height: number, body: string) => clip(boxOutline(0, -30, WIDTH, height + 30, 20), body);

export const signpostLandscape = (height: number) =>
  clipToWindow(
    height,
    rect(
      0,
      0,
      WIDTH,
      height,
      0,
      gradient([
        [0, '#8AD3F7'],
        [0.75, '#E6F7FB'],
      ]),
    ) +
      at(
        0,
        height,
        at(532, -150, scenery.castle(), 0.5) + at(24, -142, scenery.pine(['#8CCFA8', '#74B995']), 0.6) + hills(),
      ),
  ) + rect(0, 0, WIDTH, 4.5, 0, INK);

export const signpostPole = (height: number) =>
  rect(2, -10, 28, height + 8, 8, gradient(['#C98A4B', '#8A5230'], 'right'), ink(4.6));

/** Foreground that hides the foot of the signpost. New boards appear from behind it. */
export const meadow = () =>
  clipToWindow(
    MEADOW_HEIGHT,
    at(
      0,
      MEADOW_HEIGHT,
      hills() +
        ellipse(90, -40, 50, 10, INK, { opacity: 0.25 }) +
        clip('M60 -148H140V0H60Z', at(76, -160, signpostPole(122))) +
        at(272, -30, sniffingDog()) +
        at(562, -26, scenery.grassTuft(), 0.8) +
        at(28, -24, scenery.grassTuft(), 0.7),
    ),
  );

export const leatherSign = (w: number, h: number) => rect(2.2, 2.2, w - 4.4, h - 4.4, 14, gradient(LEATHER), ink(4.4));

/** Board that points to the right. If it leads nowhere, its tip is broken off. */
export function directionBoard(w: number, h: number, hasDestination: boolean): string {
  const [right, bottom] = [w - 3, h - 9];
  const tip = hasDestination
    ? `H${right - 46}L${right} ${(bottom + 3) / 2}L${right - 46} ${bottom}`
    : `H${right - 46}l-10 ${bottom / 4}l12 ${bottom / 4}l-14 ${bottom / 4}L${right - 50} ${bottom}`;
  const outline = `M15 3${tip}H15a12 12 0 0 1 -12 -12V15a12 12 0 0 1 12 -12Z`;
  return (
    at(3, 6, path(outline, INK, { opacity: 0.24 })) +
    path(outline, gradient(hasDestination ? ['#FFF6E2', '#F0CE92'] : ['#FCF4E4', '#EEDDBE']), ink(4.6)) +
    line(`M23 10H${right - 54}`, '#fff', 4, { opacity: 0.7 }) +
    line(`M${right - 190} ${bottom - 15}h90M${right - 150} 27h64`, '#C9975A', 3, { opacity: 0.5 }) +
    circle(25, (bottom + 3) / 2, 6, '#8A5230', ink(2.6))
  );
}

const pawTrack = (x: number, y: number) => at(x, y, paw('#B98348'), 0.6);

/** Dog with its nose to the ground, a scent in front and paw prints behind it. Feet at (0, 0). */
const sniffingDog = () =>
  ellipse(0, -2, 70, 11, INK, { opacity: 0.25 }) +
  at(
    0,
    0,
    dressed(
      'dalmatian_fire',
      withoutParts('weapon', 'earFar', 'earNear', 'head', 'mouth', 'eyes', 'hat', 'ribbon', 'collar'),
    ) + at(30, -92, headWithoutParts('dalmatian_fire', ['hat'], 'closed', 'rest'), 1, 34),
    [-0.72, 0.72],
  ) +
  [-94, -124].map((x) => line(`M${x} -22q-9 -9 0 -18t0 -18`, '#7CC251', 6, { opacity: 0.9 })).join('') +
  [110, 154, 198, 242].map((x, i) => pawTrack(x, i % 2 ? -10 : -22)).join('');
