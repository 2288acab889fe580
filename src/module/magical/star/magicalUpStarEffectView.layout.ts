/*
 * Places a single effect, which the view finds by its name.
 */
import { effect, layout, screen } from '#component/kit';

export default layout(
  'magical/prefabs/magicalUpStarEffectView',
  screen([effect('effect', 'ui_shengxing', { at: [0, 320] })]),
);
