/*
 * Builds the window in which the player picks and lights a torch: tabs at the top, the camp with
 * its torches, a card for the chosen torch, the use button, and the burning torch at the bottom.
 * The code here only declares nodes and their start values. The components 'CampTorch' and
 * 'BurningTorch' get their nodes through maps given to bindComponent, and nodeRef links nodes in
 * other branches. Node names therefore act as keys and can't be changed in one place alone.
 */
import {
  bindComponent,
  button,
  characterModel,
  column,
  component,
  effect,
  frame,
  hidden,
  iconButton,
  label,
  layout,
  list,
  type NodeSpec,
  namePlate,
  node,
  nodeRef,
  row,
  sprite,
  TEXT_COLORS,
  tab,
  tabBar,
  window,
  withComponents,
} from '#component/kit';
import { torchPropertyRow } from './torchElements';

const picturePath = (name: string): string => `hangup/ui/torch/${name}`;

/**
 * A torch in the camp. The position of its node is the foot of the torch. The name plate hangs over the lower edge of
 * the picture.
 */
const campTorch = (): NodeSpec => {
  // With an anchor of 0.2 and a height of 330, the node reaches 66 below the foot of the torch and
  // 264 above it. The plate at -44 therefore lies almost wholly inside the area of the button.
  const nodeSpec = node(
    'camp_torch',
    { at: [0, -203], size: [190, 330], anchor: [0.5, 0.2], components: [component('GameButton', { Scale: false })] },
    [
      node('torch', {}, [
        sprite('shadow', picturePath('shadow')),
        sprite('handle', '', { anchor: [0.5, 6 / 190] }),
        node('fire', { at: [0, 164] }, [
          sprite('flame', '', { anchor: [0.5, 24 / 300] }),
          sprite('tongue', picturePath('tongue')),
        ]),
      ]),
      node('plate', { at: [0, -44] }, [
        hidden(frame('ring', 'pill/gold', { size: [192, 56] })),
        frame('plate_ground', 'pill/cocoa', { size: [180, 46] }),
        label('lb_name', '', { at: [-76, 1], align: 'left', size: [106, 36], style: { size: 25 } }),
        label('lb_num', '', {
          at: [76, 1],
          align: 'right',
          size: [54, 36],
          style: { size: 24, color: TEXT_COLORS.light },
        }),
      ]),
    ],
  );
  // Each key is the name of a node inside camp_torch. Its value is the component to bind, or
  // 'Node' for the node itself.
  return bindComponent(
    nodeSpec,
    'CampTorch',
    {
      torch: 'Node',
      fire: 'Node',
      flame: 'GameSprite',
      handle: 'GameSprite',
      tongue: 'Node',
      plate: 'Node',
      ring: 'Node',
      lb_name: 'Label',
      lb_num: 'Label',
    },
    { touchEnable: true },
  );
};

/**
 * The one camp_torch is the template of the list, which finds it through nodeRef. It is hidden so
 * that it doesn't show up as a torch of its own. The fireman's negative horizontal scale mirrors
 * the model.
 */
const campScene = node('camp', { at: [0, 176], size: [636, 494] }, [
  sprite('camp_ground', picturePath('camp')),
  withComponents(node('ScrollView', { size: [636, 494] }, [hidden(campTorch())]), {
    type: 'ListView',
    props: { item: nodeRef('camp_torch') },
  }),
  effect('embers', 'ui_huoba_01', { at: [0, 20] }, { defaultAnimation: 'ui_huoba_01' }),
  effect('ignition', 'ui_huoba_02', { at: [0, 40] }),
  characterModel('scout', 'camp_scout', { at: [-106, -213], scale: 0.3 }),
  characterModel('fireman', 'camp_fireman', { at: [114, -213], scale: [-0.3, 0.3] }),
  iconButton('btn_info', 'btn/help', { at: [278, 202], scale: 0.9 }),
]);

/**
 * The texts start at x = -156, 22 to the right of the item's background, which ends at -234 + 56 =
 * -178. The list of facts is 456 wide and ends at 300, just inside the card's edge at 304.
 */
const chosenTorchCard = withComponents(
  frame('contentNode', 'panel/card', { at: [0, -189], size: [608, 148] }, [
    sprite('itemBg', '', { at: [-234, 3], size: [112, 112] }),
    sprite('itemIcon', '', { at: [-234, 3], size: [98, 98] }),
    column('texts', { at: [-156, 3], anchor: [0, 0.5], gap: 6, align: 'start' }, [
      row('name_line', { gap: 14 }, [
        namePlate('itemName'),
        label('itemNum', '', { style: { size: 25, color: TEXT_COLORS.stress } }),
      ]),
      label('itemDesc', '', { style: { size: 24 } }),
      list('facts', { gap: 8, size: [456, 36], anchor: [0, 0.5], item: torchPropertyRow(36) }),
    ]),
  ]),
  component('GameButton'),
);

/** Length of the whole stick, in pixels. */
const STICK_LENGTH = 548;

/**
 * The trough is 548 + 12 = 560 wide, which leaves 6 at either end of a full stick. The stick
 * starts with width 0 at x = -274 and is anchored at its left edge, so a new width moves only its
 * right end. Because it is tiled, its picture repeats instead of stretching.
 */
const burningTorchBar = (): NodeSpec => {
  const bar = frame('bg_bottom', 'panel/leather', { at: [0, -456], size: [608, 110] }, [
    label('lb_cur_name', '', { at: [-280, 24], align: 'left', size: [120, 36], style: { size: 25 } }),
    label('lb_leftTime', '', {
      at: [280, 24],
      align: 'right',
      size: [420, 36],
      style: { size: 23, color: TEXT_COLORS.number },
    }),
    frame('trough', 'bar/trough', { at: [0, -20], size: [STICK_LENGTH + 12, 30], color: 0x8c7468 }),
    label('lb_more', '', { at: [-166, 24], align: 'left', style: { size: 22, color: TEXT_COLORS.number } }),
    node('stick_start', { at: [-STICK_LENGTH / 2, -20] }, [
      sprite('stick', '', { size: [0, 30], anchor: [0, 0.5] }, { type: 'tiled' }),
      node('emberPlace', {}, [sprite('ember', '', { at: [0, -15], anchor: [0.5, 24 / 300], scale: 0.19 })]),
    ]),
  ]);
  const fields = {
    lb_cur_name: 'Label',
    lb_leftTime: 'Label',
    lb_more: 'Label',
    stick: 'GameSprite',
    ember: 'GameSprite',
    emberPlace: 'Node',
  } as const;
  // The component gets the same length that sizes the trough, so the two stay in step. 'hint' is a
  // sibling of this bar, not a child, and is therefore passed as a reference.
  return bindComponent(bar, 'BurningTorch', fields, { length: STICK_LENGTH, invitation: nodeRef('hint') });
};

/**
 * The hint and the burning torch share the position [0, -456], so showing both at once would draw
 * one over the other.
 */
export default layout(
  'hangup/prefabs/view/hangupTorchView',
  window({ title: '火把', size: [680, 1090], closeName: 'close_btn' }, [
    tabBar('tabBar', { at: [0, 452], tab: tab(146) }),
    campScene,
    chosenTorchCard,
    button('btnUse', '使用', { at: [0, -334], size: [320, 98] }),
    label('hint', '点燃火把，助狗将一臂之力！', { at: [0, -456], style: { size: 25, color: TEXT_COLORS.soft } }),
    burningTorchBar(),
  ]),
);
