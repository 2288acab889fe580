import { bowl } from '../../art/marks';
import { sticker } from '../../art/stickers';
import { sineKeyframes, toPointKeyframes } from '../rig/action';
import type { EffectPart } from './effect';

const SWAY_PERIOD = 1.6;

type BowlItem = readonly [icon: string, x: number, y: number, size: number, lean: number];

const FEW_ITEMS: BowlItem[] = [
  ['coin', -30, -10, 36, 0],
  ['bone', 14, -12, 44, 18],
  ['coin', 46, -6, 30, 0],
];

const HALF_FULL_ITEMS: BowlItem[] = [
  ['poultry-leg', -38, -20, 54, -24],
  ['bone', 28, -24, 54, 12],
  ['coin', -4, -14, 42, 0],
  ['coin', 44, -8, 34, 0],
  ['coin', -56, -6, 32, 0],
];

const FULL_ITEMS: BowlItem[] = [
  ['poultry-leg', -42, -34, 66, -24],
  ['bone', 6, -54, 68, 8],
  ['gem-stone', 46, -28, 56, 14],
  ['coin', -12, -30, 46, 0],
  ['coin', 22, -14, 42, 0],
  ['coin', -28, -10, 40, 0],
  ['coin', -58, -7, 32, 0],
  ['coin', 58, -5, 32, 0],
];

/**
 * Creates items that sway in the bowl. `amplitude` sets how far they move. The bowl's rim hides the lower half of each
 * item.
 */
const filledBowl = (items: readonly BowlItem[], amplitude: number): EffectPart[] => [
  ...items.map(
    ([icon, x, y, size, lean], i): EffectPart => ({
      drawing: sticker(icon, size, size * 0.06),
      at: [x, y],
      lean,
      motion: {
        turn: sineKeyframes(SWAY_PERIOD, SWAY_PERIOD, 3 * amplitude, i * 0.23),
        move: toPointKeyframes(sineKeyframes(SWAY_PERIOD, SWAY_PERIOD / 2, amplitude, i * 0.17), (v) => [0, v]),
      },
    }),
  ),
  { drawing: bowl() },
];

/** Bowl at three levels of fullness. It stands on the home screen and collects the rewards of the campaign. */
export function potEffects(): Record<string, EffectPart[]> {
  const path = (name: string) => `hangup/spine/${name}/${name}`;
  return {
    [path('ui_goupen_di')]: filledBowl(FEW_ITEMS, 0.5),
    [path('ui_goupen_zhong')]: filledBowl(HALF_FULL_ITEMS, 1),
    [path('ui_goupen_gao')]: filledBowl(FULL_ITEMS, 1.5),
  };
}
