import { at, boxOutline, clip, gradient, INK, ink, line, path, rect } from '../core';
import { FEATURE_ICONS } from '../features';
import { centeredPicture, type Picture, picture } from '../picture';
import * as scenery from '../scenery';
import { sticker } from '../stickers';

const tab = (name: string, drawing: string) => centeredPicture(`hero/ui/tab_${name}`, 64, 64, drawing);

/**
 * Steps of the stairs to the castle. Each step stands for a rank of the hero and has an upper edge, an x and a width.
 */
const STAIR_STEPS = [
  [176, 0, 200],
  [132, 200, 180],
  [88, 380, 180],
] as const;

function staircase() {
  const step = ([top, x, width]: (typeof STAIR_STEPS)[number]) =>
    rect(x, top, width, 240 - top, 0, gradient(['#F3C98A', '#B9783F']), ink(4)) +
    rect(x + 2, top + 2, width - 4, 14, 0, gradient(['#FFF3B8', '#FFC84A'])) +
    line(`M${x} ${top + 18}H${x + width}`, INK, 3);
  const scene =
    rect(0, 0, 560, 224, 0, gradient(['#3F5CC8', '#8C78DE', '#FFB58E'])) +
    at(474, 60, scenery.rays(420, 18, '#FFF3C4', 0.45)) +
    path('M0 150L70 96L130 140L220 84L320 150V224H0Z', gradient(['#9A86DA', '#C9A0CE'])) +
    at(474, 88, scenery.castle(['#F1E4FA', '#C4B0E6'], ['#F0765C', '#C84C4A']), 0.4) +
    STAIR_STEPS.map(step).join('');
  return clip(boxOutline(0, 0, 560, 224, 18), scene) + path(boxOutline(1.5, 1.5, 557, 221, 17), 'none', ink(4));
}

export default [
  tab('level', sticker('poultry-leg', 50)),
  tab('equip', sticker('shield', 50)),
  tab('star', sticker('star', 50)),
  tab('rune', FEATURE_ICONS.Rune),
  picture('hero/ui/stair', 560, 224, staircase(), 2),
] satisfies Picture[];
