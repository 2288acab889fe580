/*
 * Builds the node tree of the window that shows one toy: the picture with its wearer, a
 * description, the main attributes, the exclusive part and the buttons. Small functions each
 * return the spec of one section, and the default export stacks them in a column. Texts and
 * pictures that depend on the toy start empty and are filled by node name, so renaming a node
 * breaks the lookups.
 */
import {
  buttonRow,
  column,
  columnWindow,
  commonButton,
  component,
  costButton,
  frame,
  hidden,
  itemCell,
  label,
  layout,
  list,
  type NodeSpec,
  namePlate,
  node,
  paragraph,
  redDot,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { CONTENT_WIDTH, toyAttributeRow, toySkillInfo } from './toyElements';

const heading = (name: string, text: string) =>
  label(name, text, { size: [CONTENT_WIDTH, 50], style: { size: 26, color: TEXT_COLORS.stress } });

/** Background for the picture of the toy and the hero that wears it. */
const portrait = (): NodeSpec => sprite('portrait', 'toyMain/ui/portrait');

/**
 * Spreads the sprite's spec to add children to it. The spread makes a new object, and `children`
 * comes last, so it replaces any list that the sprite already has.
 */
const toyScene = (): NodeSpec => ({
  ...portrait(),
  children: [
    itemCell('base_item_plus', { at: [-184, -10], isLarge: true, width: 140, props: { isShowNumLabel: false } }),
    namePlate('toyName', { at: [-96, 50], anchor: [0, 0.5], height: 48, style: { size: 28 } }),
    frame('qualityBg', 'pill/dark', { at: [-16, 0], size: [160, 38] }, [
      label('qualityTitle', '品质：', {
        at: [-60, 1],
        align: 'left',
        style: { size: 22, color: TEXT_COLORS.lightSoft },
      }),
      label('toyQuality', '', { at: [6, 1], align: 'left', style: { size: 22, color: TEXT_COLORS.number } }),
    ]),
    node('heroNode', { at: [220, 16], size: [92, 124] }, [
      sprite('heroGround', 'item_frame/common_img_wppzk_0', { at: [0, 12], size: [88, 88] }),
      sprite('heroIcon', '', { at: [0, 12], size: [74, 74] }),
      frame('heroTag', 'pill/green', { at: [0, -36], size: [76, 34] }, [
        label('heroCaption', '穿戴', { at: [0, 2], style: { size: 20, color: 0xffffff, outline: 3 } }),
      ]),
    ]),
  ],
});

/**
 * The heading is 50 high and each row is 50 high, so one row gives a section height of 100 and
 * three rows give 200. The tests check this sum, so change both sizes together with them.
 */
const mainSection = (): NodeSpec =>
  column('mainProperty', {}, [
    heading('mainTitle', '【主属性】'),
    list('mainList', { type: 'vertical', item: toyAttributeRow('mainLine', CONTENT_WIDTH, 50) }),
  ]);

/**
 * Section with the attributes that only work for the hero that the toy was made for. This hero is shown asleep until it
 * wears the toy.
 */
const exclusiveSection = (): NodeSpec =>
  column('special', { background: 'toyMain/ui/night', padding: [0, 18], gap: 6, size: [CONTENT_WIDTH, 100] }, [
    node('specialHead', { size: [CONTENT_WIDTH - 36, 76], anchor: [0.5, 1] }, [
      label('specialTitle', '【专属属性】', { at: [-276, -20], align: 'left', style: { size: 26 } }),
      node('specialProperty', { at: [-268, -56], size: [10, 30] }, [
        label('specialTips', '属性激活限定：', { align: 'left', style: { size: 22 } }),
        label('specialName', '', { at: [154, 0], align: 'left', size: [190, 30], style: { size: 22 } }),
      ]),
      node('friend', { at: [212, -46], size: [110, 110] }, [
        sprite('friendLight', 'toyMain/ui/night_light'),
        withComponents(sprite('friendIcon', '', { size: [104, 104] }), component('GrayEffect', { enabled: false })),
        hidden(sprite('heart', 'toyMain/ui/heart', { at: [-46, 34] })),
        hidden(sprite('snore', 'shuzhi/skill/sleep', { at: [-46, 38], scale: 0.6 })),
      ]),
    ]),
    list('specialList', { type: 'vertical', item: toyAttributeRow('specialLine', CONTENT_WIDTH - 36, 40, true) }),
    toySkillInfo(CONTENT_WIDTH - 36),
  ]);

/**
 * Kept in a constant because the window needs the button's own children again when it appends the
 * red dot. Passing only the dot as `children` would drop what `commonButton` has put there.
 */
const upStarButton = commonButton('upStarBtn', '升星', { size: [216, 84] });

/**
 * The order of the sections is their order from top to bottom.
 */
export default layout(
  'toyMain/prefabs/view/toyDetailView',
  columnWindow({ title: '玩具', width: 660 }, [
    toyScene(),
    paragraph('toyDesc', CONTENT_WIDTH - 24, { style: { color: TEXT_COLORS.soft, horizontalAlign: 'center' } }),
    mainSection(),
    exclusiveSection(),
    buttonRow([
      commonButton('wearBtn', '佩戴', { size: [216, 84] }),
      { ...upStarButton, children: [...upStarButton.children!, redDot('upStarRed', { at: [100, 36] })] },
      costButton('costBtn', '兑换'),
    ]),
  ]),
);
