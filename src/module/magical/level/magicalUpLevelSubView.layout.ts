/*
 * Describes the node tree of the level-up page as data. From top to bottom come the high-chair
 * scene, the grid of materials, the level bar, the attribute gains and the buttons. The cells of
 * both lists are bound to component classes by node name, so those names are a contract with the
 * classes. Hidden pictures for flying icons close the list of children.
 */
import {
  bindComponent,
  button,
  component,
  frame,
  hidden,
  iconButton,
  itemCell,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  progressBar,
  row,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { highChairScene, magicalName } from '../magicalElements';

/**
 * Two attribute rows of 298 and their gap of 8 give exactly 604, so this value and the row width
 * in `attributeRow` must change together.
 */
const WIDTH = 604;

/** Cell of a material. A tap adds a piece, a long touch shows details. */
const materialCell = (): NodeSpec => {
  // The grid's 592 less 12 of padding per side leaves 568, which five cells of 104 and four gaps
  // of 12 fill exactly. A wider cell would cost a column.
  const item = node(
    'food',
    { size: [104, 104], components: [component('GameButton'), component('LongTouchComponent')] },
    [
      itemCell('cell', { width: 98, props: { isShowNumLabel: false } }),
      hidden(sprite('chosen', 'item_frame/chosen', { scale: 98 / 112 })),
      label('lb_count', '', {
        at: [42, -32],
        align: 'right',
        size: [88, 32],
        style: { size: 23, color: 0xffffff, outline: 3.6 },
      }),
      hidden(
        frame('lock', 'pill/dark', { size: [94, 94], opacity: 200 }, [
          sprite('lock_icon', 'shuzhi/lock', { size: [52, 52] }),
        ]),
      ),
      hidden(iconButton('minus', 'btn/minus', { at: [40, 40], scale: 0.62 })),
    ],
  );
  // Each key repeats the name of a node above, so a renamed node needs the same change here.
  return bindComponent(item, 'MagicalUpLevelSubViewItem', {
    cell: 'BaseItem',
    chosen: 'Node',
    lb_count: 'Label',
    lock: 'Node',
    minus: 'GameButton',
  });
};

/** Value of an attribute before and after the level-up. */
const attributeRow = (): NodeSpec => {
  // Labels hang on the edge they align to: `rightAttr` ends at 149 - 10 = 139 and, being 66 wide,
  // starts at 73, just right of the arrow at 63.
  const [width, height] = [298, 36];
  const value = { size: 23 };
  const item = frame('gain', 'panel/value', { size: [width, height] }, [
    label('valueName', '', {
      at: [12 - width / 2, 0],
      align: 'left',
      size: [122, 34],
      style: { ...value, color: TEXT_COLORS.soft },
    }),
    label('leftAttr', '', { at: [46, 0], align: 'right', size: [80, 34], style: value }),
    sprite('arrow', 'player/ui/arrow', { at: [63, 0], scale: 0.34 }),
    label('rightAttr', '', {
      at: [width / 2 - 10, 0],
      align: 'right',
      size: [66, 34],
      style: { ...value, color: TEXT_COLORS.stress },
    }),
  ]);
  return bindComponent(item, 'HeroUpgradeAttrItem', { valueName: 'Label', leftAttr: 'Label', rightAttr: 'Label' });
};

/** Level and experience. The progress bar looks like a baby's bottle. */
const levelBar = node('bottle', { at: [0, -274], size: [WIDTH, 48] }, [
  row('levels', { at: [-298, 0], anchor: [0, 0.5], gap: 8 }, [
    label('lb_level', '', { style: { size: 33 } }),
    label('lb_upLevel', '', { style: { size: 28, color: TEXT_COLORS.stress } }),
  ]),
  progressBar('expBar', { at: [-10, 0], size: [272, 40], fill: 'gold' }),
  label('lb_bar', '', { at: [-10, 1], size: [250, 36], style: { size: 23, color: 0xffffff, outline: 3 } }),
  sprite('teat', 'magical/ui/teat', { at: [126, 0] }),
  label('lb_exp', '', {
    at: [300, 0],
    align: 'right',
    size: [124, 36],
    style: { size: 22, color: TEXT_COLORS.stress },
  }),
]);

/**
 * They start hidden and without a picture because `flyToMouth` sets the icon and shows the node
 * itself. It drops icons beyond the number of pictures, so five sprites allow at most five per
 * call.
 */
const flyingIcons = Array.from({ length: 5 }, (_, i) => hidden(sprite(`bite${i}`, '', { size: [64, 64] })));

/**
 * `maxLevelTips` overlaps the buttons at the same height, so only one of the two can be shown at a
 * time.
 */
export default layout(
  'magical/prefabs/magicalUpLevelSubView',
  screen([
    highChairScene('bigItem'),
    magicalName(),
    node('table', { at: [0, -102] }, [
      sprite('cloth', 'magical/ui/cloth'),
      scrollerList('foods', {
        at: [0, 14],
        size: [592, 226],
        type: 'grid',
        gap: [12, 8],
        padding: [12, 8],
        item: materialCell(),
        empty: '暂无神器',
        props: { needPlayAnimation: false },
      }),
      frame('hint_ground', 'panel/value', { at: [0, -118], size: [224, 30] }, [
        label('lb_hint', '长按图标可查看详情', { style: { size: 20, color: TEXT_COLORS.soft } }),
      ]),
    ]),
    levelBar,
    list('gains', { at: [0, -344], size: [WIDTH, 76], type: 'grid', gap: [8, 4], item: attributeRow() }),
    node('buttons', { at: [0, -442] }, [
      button('btn_add', '一键添加', { at: [-194, 0], size: [216, 100], skin: 'blue' }),
      button('btn_upLevel', '升级', { at: [116, 0], size: [372, 100] }),
    ]),
    hidden(
      frame('maxLevelTips', 'pill/dark', { at: [0, -442], size: [300, 60] }, [
        label('lb_maxLevel', '神器已满级', { style: { size: 28, color: TEXT_COLORS.light } }),
      ]),
    ),
    ...flyingIcons,
  ]),
);
