/*
 * Builds the backdrop of the rope pull and, as separate pieces, the parcel and a rope section. All
 * are markup strings, joined so that later shapes cover earlier ones. `ropePullScene` contains
 * neither the parcel nor the section, so its caller has to place both. The section repeats the ink
 * border and the light core of the scene's rope, so that both look like one rope.
 */
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { dressed, withoutParts } from './heads';
import { paw } from './marks';
import { BRASS, LEATHER } from './palette';
import { pine, scatter } from './scenery';

// This file draws a parcel that hangs from a rope. The more dogs pull at the rope, the lower the parcel's price.

const OMITTED_PARTS = ['weapon', 'shield', 'pennants'] as const;
/**
 * The order runs from left to right, at x = 380, 484 and 588. The index also picks the expression:
 * just the dog at index 1 is 'happy', so a new order changes who smiles.
 */
const PULLING_DOGS = ['corgi_rookie', 'husky_scout', 'retriever_farmer'] as const;

/** Parcel that hangs from the rope. */
export const hangingParcel = () =>
  rect(-62, -46, 124, 96, 12, gradient(['#FFC2B0', '#E5533C']), ink()) +
  rect(-12, -46, 24, 96, 0, gradient(BRASS), ink(4)) +
  rect(-62, -10, 124, 22, 0, gradient(BRASS), ink(4)) +
  path('M0 -46C-44 -92 -64 -52 0 -46C64 -52 44 -92 0 -46Z', gradient(BRASS), ink(4)) +
  at(36, 32, paw('#FFF2DC'), 0.6);

/**
 * The axle is at (0, 0) and the bracket reaches 60 pixels above it. Placed at y = 60, it touches
 * the scene's upper edge.
 */
const pulley = () =>
  rect(-8, -60, 16, 60, 6, gradient(LEATHER), ink(4)) +
  circle(0, 0, 26, gradient(['#DCE6F4', '#8497B8']), ink()) +
  circle(0, 0, 8, '#4A5876', ink(3.4));

/** Piece of rope that can be stretched vertically. */
export const ropeSection = (height: number) =>
  rect(1, -4, 10, height + 8, 0, INK) + rect(3.5, -4, 5, height + 8, 0, '#F0C48A');

export const ropePullScene = (width: number, height: number) => {
  const groundY = height - 34;
  // The rope starts about 24 pixels from the axle at (140, 60), so the wheel with its radius of
  // 26, drawn later, covers that end. The other end lies 10 pixels outside the scene, where the
  // clip hides it.
  const ropePath = `M160 46C270 50 270 ${groundY - 40} 380 ${groundY - 26}C470 ${groundY - 18} 600 ${groundY - 22} ${width + 10} ${groundY - 20}`;
  // The frame is drawn outside the clip, which would otherwise cut off the outer half of its
  // stroke.
  return (
    clip(
      boxOutline(0, 0, width, height, 26),
      rect(0, 0, width, height, 0, gradient(['#5FC0F2', '#BFE9FB', '#FFF3CE'])) +
        scatter(
          [
            [230, groundY + 4, 0.7],
            [290, groundY + 4, 0.9],
            [620, groundY + 4, 0.8],
          ],
          () => pine(),
        ) +
        path(
          `M-10 ${groundY}C180 ${groundY - 18} 500 ${groundY - 18} ${width + 10} ${groundY}V${height}H-10Z`,
          gradient(['#A5DC96', '#5FAF5A']),
        ) +
        ellipse(126, groundY + 16, 74, 9, INK, { opacity: 0.2 }) +
        PULLING_DOGS.map((id, i) =>
          at(
            380 + i * 104,
            height - 20,
            dressed(id, withoutParts(...OMITTED_PARTS), i === 1 ? 'happy' : 'hurt', 'shout'),
            [-0.72, 0.72],
            10,
          ),
        ).join('') +
        line(ropePath, INK, 11) +
        line(ropePath, '#F0C48A', 5) +
        at(140, 60, pulley()),
    ) + path(boxOutline(0, 0, width, height, 26), 'none', ink())
  );
};
