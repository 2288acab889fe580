/*
 * Lays out the star page from top to bottom: the relic, its star positions, the comparison for the
 * selected one, the random attributes, and the cost with its button. The page and the item
 * components find nodes by name, so a renamed node has to be renamed there too. Parts that depend
 * on the state of the relic start hidden and are switched on by code.
 */
import {
  bindComponent,
  button,
  component,
  effect,
  frame,
  hidden,
  itemCell,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  screen,
  scroller,
  sprite,
  TEXT_COLORS,
  withComponents,
  withEdgeFades,
} from '#component/kit';
import { attrRow, highChairScene, magicalName } from '../magicalElements';

/**
 * Shared by the comparison, the scroller and its rows, so that their edges line up at -302 and
 * 302.
 */
const WIDTH = 604;

/**
 * Item for one star position. The ring has no picture and the marks are hidden until the component
 * gets its data.
 */
const position = (): NodeSpec => {
  const item = node('position', { size: [116, 126] }, [
    hidden(sprite('activeLine', 'magical/ui/garland', { at: [0, 12] })),
    hidden(
      effect(
        'canRise',
        'ui_tianming_xuanzhong',
        { at: [0, 12], scale: 0.74 },
        { defaultAnimation: 'ui_tianming_xuanzhong' },
      ),
    ),
    sprite('ring', '', { at: [0, 12] }),
    hidden(sprite('selection', 'magical/ui/selection', { at: [0, 12] })),
    sprite('star', 'star/large', { at: [0, 14] }),
    label('lb_stars', '', { at: [0, 12], style: { size: 24, color: 0xffffff, outline: 3.4 } }),
    hidden(sprite('lock', 'shuzhi/lock', { at: [28, -12], size: [36, 36] })),
    label('lb_name', '', { at: [0, -48], size: [112, 30], style: { size: 21 } }),
  ]);
  // Each key is both a field of the component and the name of a node above. The `star` picture is
  // left out because it looks the same in every state. `as const` keeps the type names as literals
  // instead of plain strings.
  const fields = {
    ring: 'GameSprite',
    activeLine: 'Node',
    selection: 'Node',
    lock: 'Node',
    canRise: 'GameSpine',
    lb_name: 'Label',
    lb_stars: 'Label',
  } as const;
  // The whole badge reacts to a tap, not a button inside it, so the item itself has to accept
  // touches.
  return bindComponent(item, 'MagicalUpStarSubViewAttrItem', fields, { touchEnable: true });
};

/**
 * Both values are aligned to the right, at 60 and 280. The next one is 150 wide and so begins at
 * 130, clear of the arrow at 96.
 */
const comparison = bindComponent(
  frame('comparison', 'panel/card', { at: [0, -148], size: [WIDTH, 60] }, [
    label('lb_attr', '', { at: [-280, 3], align: 'left', size: [190, 40], style: { color: TEXT_COLORS.soft } }),
    label('lb_now', '', { at: [60, 3], align: 'right', size: [140, 40] }),
    sprite('arrow', 'player/ui/arrow', { at: [96, 3], scale: 0.5 }),
    label('lb_next', '', { at: [280, 3], align: 'right', size: [150, 40], style: { color: TEXT_COLORS.stress } }),
  ]),
  'MagicalUpStarAttrItem',
  { lb_attr: 'Label', lb_now: 'Label', lb_next: 'Label', arrow: 'Node' },
);

/** Cell with the materials for the next star. A tap opens the panel to choose other materials. */
const slot = withComponents(
  node('slot', { at: [-228, -426], size: [124, 130] }, [
    sprite('slot_ground', 'item_frame/empty', { size: [112, 112] }),
    itemCell('cost', { props: { isShowNumLabel: false } }),
    sprite('slot_add', 'btn/plus', { scale: 0.8 }),
    frame('count_ground', 'pill/dark', { at: [0, -56], size: [92, 34] }, [
      label('lb_count', '', { at: [0, 1], style: { size: 23, color: TEXT_COLORS.light } }),
    ]),
  ]),
  component('GameButton'),
);

/**
 * Two pairs share their space. `lb_random` lies over the scroller and shows only while the relic
 * has no random attributes. `maxStarTips` takes the place of `slot` and `btn_upStar` once the
 * selected position has all its stars. The `entries` list is anchored at its top, so that it grows
 * downwards.
 */
export default layout(
  'magical/prefabs/magicalUpStarSubView',
  screen([
    highChairScene('bigItem'),
    magicalName(),
    label('positions_title', '升星属性', { at: [-298, 22], align: 'left', style: { size: 25 } }),
    list('positions', { at: [0, -52], gap: 6, item: position() }),
    comparison,
    label('random_title', '随机属性', { at: [-298, -204], align: 'left', style: { size: 25 } }),
    withEdgeFades(
      scroller(
        'entries_room',
        { at: [0, -285], size: [WIDTH, 132] },
        list('entries', { type: 'vertical', anchor: [0.5, 1], gap: 4, item: attrRow('entry', WIDTH) }),
      ),
      'cream',
    ),
    hidden(
      label('lb_random', '穿上或喂过一口后，随机获得2~4条属性', {
        at: [0, -276],
        style: { size: 23, color: TEXT_COLORS.soft },
      }),
    ),
    slot,
    button('btn_upStar', '升星', { at: [92, -430], size: [372, 100] }),
    hidden(
      frame('maxStarTips', 'pill/dark', { at: [0, -430], size: [300, 60] }, [
        label('lb_maxStar', '神器已满星', { style: { size: 28, color: TEXT_COLORS.light } }),
      ]),
    ),
  ]),
);
