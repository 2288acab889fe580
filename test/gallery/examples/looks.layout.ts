/*
 * Builds a page for comparing how characters, buttons and cells look in normal, grey and black
 * form. Small helpers make the node specs, and the effects are added as extra components on the
 * same node as the thing they change.
 */
import {
  button,
  type ComponentSpec,
  component,
  frame,
  layout,
  type NodeSpec,
  node,
  page,
  sprite,
} from '#component/kit';

/** Numbers of the quality levels `HIGH` and `LOW`. */
const [highQuality, lowQuality] = [3, 2];

/**
 * Effects are placed after `RoleSpine` in the component list; without any, the character is drawn
 * plainly.
 */
const character = (
  id: string,
  qualityLevel: number,
  position: [number, number],
  ...effects: ComponentSpec[]
): NodeSpec =>
  node('character', {
    at: position,
    components: [component('RoleSpine', { source: `model/${id}/${id}`, qualityLevel, scale: 0.4 }), ...effects],
  });

/**
 * Returns a copy with the effect added last and leaves the given spec unchanged. The spec must
 * already have components, since spreading an undefined list would throw.
 */
const withEffect = (nodeSpec: NodeSpec, effect: ComponentSpec): NodeSpec => ({
  ...nodeSpec,
  components: [...nodeSpec.components!, effect],
});

const cell = (position: [number, number]): NodeSpec =>
  frame('cell', 'item_frame/common_img_wppzk_5', { at: position, size: [92, 92] }, [
    sprite('icon', 'shuzhi/flame', { size: [58, 58] }),
  ]);

/** Characters in high and low quality, grey and black, one row each. Below them buttons and cells. */
export default layout(
  'gallery/prefabs/looksView',
  page('样貌', 'teal', [
    ...['shiba_flame', 'samoyed_angel', 'boss_cat', 'foe_storm'].flatMap((id, column) => {
      // Columns 0 to 3 give -255, -85, 85 and 255, which is centred on the page. Another character
      // would need a new offset to stay centred.
      const x = column * 170 - 255;
      return [
        character(id, highQuality, [x, 250]),
        character(id, lowQuality, [x, 30]),
        character(id, highQuality, [x, -190], component('GrayEffect')),
        character(id, highQuality, [x, -410], component('BlackEffect')),
      ];
    }),
    button('btn_normal', '领取', { at: [-280, -560], size: [114, 58] }),
    withEffect(button('btn_grey', '领取', { at: [-150, -560], size: [114, 58] }), component('GrayEffect')),
    withEffect(button('btn_black', '领取', { at: [-20, -560], size: [114, 58] }), component('BlackEffect')),
    cell([94, -560]),
    withEffect(cell([194, -560]), component('GrayEffect')),
    withEffect(cell([294, -560]), component('BlackEffect')),
  ]),
);
