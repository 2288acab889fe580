/*
 * Builds the screen on which a new toy comes out of a ball, above a card with its name, attributes
 * and skill. The view fills the nodes by name, and the animation components attached here run on
 * their own delays.
 */
import {
  button,
  celebrationBackdrop,
  column,
  component,
  effect,
  label,
  layout,
  list,
  type NodeSpec,
  namePlate,
  node,
  row,
  screen,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { toyAttributeRow, toySkillInfo } from './toyElements';

/**
 * The card is 600 wide, so centred rows leave 30 free on each side.
 */
const WIDTH = 540;

/** Adds an animation that lets a node pop up when the ball opens. */
const withPopUp = (nodeSpec: NodeSpec, delay: number, depth: number): NodeSpec =>
  withComponents(nodeSpec, component('PopUpAnimation', { delay, depth, duration: 0.3 }));

/** The toy in the lower half of an open ball, with the lid behind it. */
const toyInBall = (): NodeSpec =>
  node('prize', { at: [0, 116] }, [
    withPopUp(sprite('lid', 'toyMaker/ui/get/lid', { at: [150, 118], angle: 34, scale: 0.8 }), 0.16, 170),
    withPopUp(sprite('toyIcon', '', { at: [0, 78] }), 0.22, 190),
    withPopUp(sprite('shell', 'toyMaker/ui/get/shell', { at: [0, -122] }), 0, 60),
  ]);

/**
 * The anchor is at the top edge, so the card grows downwards from y = -78 when its lists get more
 * rows and doesn't cover the toy.
 */
const toyCard = (): NodeSpec =>
  column(
    'card',
    { at: [0, -78], anchor: [0.5, 1], background: 'toyMain/ui/night', padding: [0, 20], gap: 8, size: [600, 100] },
    [
      namePlate('toyName', { height: 52, style: { size: 28 } }),
      list('attrList_common', { type: 'vertical', item: toyAttributeRow('commonLine', WIDTH, 40, true) }),
      column('special', { gap: 6 }, [
        row('specialLine', { gap: 6, size: [10, 34] }, [
          label('specialTitle', '专属限定', { style: { size: 23, color: 0xe86f4a } }),
          label('specialHeroName', '', { style: { size: 23, color: TEXT_COLORS.number } }),
        ]),
        list('attrList_special', { type: 'vertical', item: toyAttributeRow('specialLine', WIDTH, 40, true) }),
        toySkillInfo(WIDTH),
      ]),
    ],
  );

/**
 * The path must equal the view's `skinName`. The delays form a sequence: the toy is the last to
 * pop up and ends at 0.22 + 0.3 = 0.52, so the button starts to appear at 0.55. The card already
 * fades in from 0.4.
 */
export default layout(
  'toyMaker/prefabs/view/toyGetView',
  screen([
    celebrationBackdrop(190),
    effect('shineEffect', 'ui_gongxihuode_1_02', { at: [0, 190] }, { defaultAnimation: 'ui_gongxihuode_1_02' }),
    toyInBall(),
    withComponents(toyCard(), component('FadeInAnimation', { delay: 0.4 })),
    effect('titleEffect', 'ui_hdxwj_1_01', { at: [0, 480] }),
    withComponents(
      button('closeBtn', '太棒了！', { at: [0, -566], size: [260, 88] }),
      component('FadeInAnimation', { delay: 0.55 }),
    ),
  ]),
);
