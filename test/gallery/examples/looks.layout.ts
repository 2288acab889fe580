import { button, frame, layout, node, type Part, page, part, sprite, type Tree } from '#component/kit';

/** Quality HIGH and LOW. */
const [high, low] = [3, 2];

const character = (id: string, qualityLevel: number, at: [number, number], ...effects: Part[]): Tree =>
  node('character', {
    at,
    parts: [part('RoleSpine', { source: `model/${id}/${id}`, qualityLevel, scale: 0.4 }), ...effects],
  });

const changed = (tree: Tree, effect: Part): Tree => ({ ...tree, parts: [...tree.parts!, effect] });

const cell = (at: [number, number]): Tree =>
  frame('cell', 'item_frame/common_img_wppzk_5', { at, size: [92, 92] }, [
    sprite('icon', 'shuzhi/flame', { size: [58, 58] }),
  ]);

/** Characters fine and coarse, grey and black, each in a row; below them buttons and cells. */
export default layout(
  'gallery/prefabs/looksView',
  page('样貌', 'teal', [
    ...['shiba_flame', 'samoyed_angel', 'boss_cat', 'foe_storm'].flatMap((id, column) => {
      const x = column * 170 - 255;
      return [
        character(id, high, [x, 250]),
        character(id, low, [x, 30]),
        character(id, high, [x, -190], part('GrayEffect')),
        character(id, high, [x, -410], part('BlackEffect')),
      ];
    }),
    button('btn_normal', '领取', { at: [-280, -560], size: [114, 58] }),
    changed(button('btn_grey', '领取', { at: [-150, -560], size: [114, 58] }), part('GrayEffect')),
    changed(button('btn_black', '领取', { at: [-20, -560], size: [114, 58] }), part('BlackEffect')),
    cell([94, -560]),
    changed(cell([194, -560]), part('GrayEffect')),
    changed(cell([294, -560]), part('BlackEffect')),
  ]),
);
