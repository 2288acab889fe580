/*
 * Places the level-up animation above the number that counts up. ActView123UpLevelView finds the
 * two nodes by their names.
 */
import { component, layout, node, screen } from '#component/kit';

export default layout(
  'activity/prefabs/views/ActView123UpLevelView',
  screen([
    node('spine', {
      at: [0, 180],
      components: [component('GameSpine', { source: 'activity/ui/123/spine/ui_shengjila' })],
    }),
    node('num', {
      at: [0, 60],
      components: [component('MathLabel', { fontSize: 76, color: 0xfff2a6, outlineWidth: 9, outlineColor: 0x8e1b12 })],
    }),
  ]),
);
