import { at, boxOutline, circle, clip, gradient, INK, ink, line, path, rect } from './core';
import { headWithCollar, withoutParts } from './heads';
import { pupEyes } from './pup';
import { castle, cloud, flower, grassTuft, pine, rays } from './scenery';
import { sticker } from './stickers';

// This file draws a marshal without a guild. He sits in a box by the road and waits for an invitation.

export const STREET_SIZE = { width: 632, height: 336 } as const;
const { width, height } = STREET_SIZE;

export const street = () =>
  clip(
    boxOutline(0, 0, width, height + 40, 20),
    rect(
      0,
      0,
      width,
      height,
      0,
      gradient([
        [0, '#43B4F2'],
        [0.6, '#A9E4FB'],
        [1, '#FFF0C6'],
      ]),
    ) +
      at(178, 206, rays(460, 18, '#FFF8D6', 0.4)) +
      at(500, 58, cloud(), 0.7) +
      at(290, 266, castle(), 0.5) +
      path(`M0 258C160 234 480 234 ${width} 258V${height}H0Z`, gradient(['#A5DC86', '#6FBC54'])) +
      at(28, 266, pine(), 0.7) +
      at(602, 270, pine(), 0.8) +
      rect(0, 300, width, 40, 0, gradient(['#F7EBB2', '#DFC179'])) +
      at(40, 294, flower('#fff')) +
      at(352, 296, flower('#FF9DB0')) +
      at(380, 302, grassTuft(), 0.9) +
      rect(0, height - 4, width, 4, 0, INK),
  );

const CARTON_COLORS = ['#E8B67A', '#C08A4C'] as const;

/** Inside of the box and its open flaps. The lower edge of the box is at y = 0. */
export const boxInside = () =>
  path(
    'M-104 -92L-146 -128L-40 -122L-20 -92ZM104 -92L146 -128L40 -122L20 -92Z',
    gradient(['#D9A268', '#B47B42']),
    ink(),
  ) + rect(-100, -96, 200, 40, 0, '#7A4A24', ink(4));

/** Head of the waiting marshal, with pleading eyes. Origin: the eyes. */
export const waitingMarshal = () =>
  at(
    0,
    136,
    headWithCollar('retriever_guard', { ...withoutParts('collar', 'hat', 'ribbon'), eyes: pleadingEyes }, 'rest'),
  ) + at(58, -22, sticker('droplet', 20, 2.6));

const pleadingEyes = () => at(3, 2, pupEyes(), 0.86) + line('M-38 -24Q-26 -36 -12 -33M44 -24Q32 -36 18 -33', INK, 5);

export function boxFront() {
  const paw = (x: number) => circle(x, -90, 16, '#FFF0CB', ink()) + line(`M${x - 5} -88v9M${x + 4} -88v9`, INK, 2.8);
  return (
    path('M-106 -86H106L98 0H-98Z', gradient(CARTON_COLORS), ink(5.4)) +
    rect(-92, -80, 150, 5, 2.5, '#fff', { opacity: 0.5 }) +
    at(0, -42, rect(-74, -28, 148, 56, 8, '#FFFDF4', ink(4)), 1, -3) +
    paw(-74) +
    paw(74)
  );
}

/** Gifts with which guilds invite the marshal. */
export const TREATS = ['cut-of-meat', 'poultry-leg', 'meat-on-bone', 'bone', 'hot-dog'].map((name) =>
  sticker(name, 84, 4),
);

export const pole = () =>
  rect(-4.5, -320, 9, 322, 4, gradient(['#B8713F', '#7D4325'], 'right'), ink(4)) +
  circle(0, -326, 10, gradient(['#FFE88A', '#F7A823']), ink(4));
