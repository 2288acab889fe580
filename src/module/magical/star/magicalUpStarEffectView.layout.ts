import { effect, layout, screen, tapLayer } from '#component/kit';

export default layout(
  'magical/prefabs/magicalUpStarEffectView',
  screen([tapLayer('touch'), effect('effect', 'ui_shengxing', { at: [0, 320] })]),
);
