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

/** Quality levels HIGH and LOW. */
const [high, low] = [3, 2];

const character = (id: string, qualityLevel: number, at: [number, number], ...effects: ComponentSpec[]): NodeSpec =>
  node('character', {
    at,
    components: [component('RoleSpine', { source: `model/${id}/${id}`, qualityLevel, scale: 0.4 }), ...effects],
  });

const changed = (tree: NodeSpec, effect: ComponentSpec): NodeSpec => ({
  ...tree,
  components: [...tree.components!, effect],
});

const cell = (at: [number, number]): NodeSpec =>
  frame('cell', 'item_frame/common_img_wppzk_5', { at, size: [92, 92] }, [
    sprite('icon', 'shuzhi/flame', { size: [58, 58] }),
  ]);

/** Characters in high and low quality, grey and black, one row each. Below them buttons and cells. */
export default layout(
  'gallery/prefabs/looksView',
  page('样貌', 'teal', [
    ...['shiba_flame', 'samoyed_angel', 'boss_cat', 'foe_storm'].flatMap((id, column) => {
      const x = column * 170 - 255;
      return [
        character(id, high, [x, 250]),
        character(id, low, [x, 30]),
        character(id, high, [x, -190], component('GrayEffect')),
        character(id, high, [x, -410], component('BlackEffect')),
      ];
    }),
    button('btn_normal', '领取', { at: [-280, -560], size: [114, 58] }),
    changed(button('btn_grey', '领取', { at: [-150, -560], size: [114, 58] }), component('GrayEffect')),
    changed(button('btn_black', '领取', { at: [-20, -560], size: [114, 58] }), component('BlackEffect')),
    cell([94, -560]),
    changed(cell([194, -560]), component('GrayEffect')),
    changed(cell([294, -560]), component('BlackEffect')),
  ]),
);
