import { at, gradient, ink, rect } from '../../art/core';
import { flame } from '../../art/marks';
import { BRASS } from '../../art/palette';

const torchStick = rect(-5, -44, 12, 66, 5, gradient(['#C98A4B', '#7D4325']), ink(4));
const torchCup = rect(-10, -52, 22, 16, 5, gradient(BRASS), ink(4));

/**
 * Torch that the player's leader holds instead of his weapon while he throws fire. The two drawings alternate, so that
 * the flame flickers.
 */
export const TORCH_DRAWINGS = {
  low: at(2, -46, flame(), [2.3, 2.1]) + torchStick + torchCup,
  high: at(2, -46, flame(), [-2.1, 2.5]) + torchStick + torchCup,
};
