/*
 * Lays out the celebration of a new star: a certificate between title effects, over a backdrop,
 * with a tap layer for closing. The certificate is anchored at its top edge, so it grows or
 * shrinks downwards when `ToyUpStarSuccessView` sets its height. That view finds nodes by name, so
 * the names here and there must agree.
 */
import {
  celebrationBackdrop,
  column,
  effect,
  frame,
  label,
  layout,
  list,
  type NodeSpec,
  namePlate,
  node,
  row,
  screen,
  sprite,
  stars,
  TEXT_COLORS,
  tapLayer,
} from '#component/kit';

import { skillChangeRow, starAttributeRow } from './starChangeElements';

/**
 * The list starts with room for two rows, 2 * 40 = 80, which matches the certificate's starting
 * height of 600. The view recalculates both for other counts.
 */
const [WIDTH, LINE_HEIGHT] = [470, 40];

/**
 * The text is a child of the badge, so it moves with it. The view fills in both by the toy's
 * colour.
 */
const qualityRosette = (): NodeSpec => ({
  ...sprite('qualityImg', '', { at: [-182, -116] }),
  children: [label('qualityTxt', '', { at: [0, 15], style: { size: 27, color: 0xa8442b } })],
});

/** Certificate with the toy's name, its new star and the changed attributes. */
const certificate = (): NodeSpec =>
  frame('bg1', 'toyMain/ui/certificate', { at: [0, 330], size: [580, 600], anchor: [0.5, 1] }, [
    sprite('toyIcon', '', { at: [20, -122], scale: 0.72 }),
    qualityRosette(),
    namePlate('toyName', { at: [0, -228], height: 50, style: { size: 28 } }),
    column('merits', { at: [0, -250], anchor: [0.5, 1], gap: 0 }, [
      row('starLine', { gap: 22, size: [10, 50] }, [
        stars('curStars', { scale: 1.3 }),
        sprite('starArrow', 'hero/ui/star/arrow', { scale: 0.7 }),
        stars('upStars', { scale: 1.3 }),
      ]),
      node('propertyList', { size: [WIDTH, 2 * LINE_HEIGHT] }, [
        list('content', { type: 'vertical', item: starAttributeRow('starAttribute', [WIDTH, LINE_HEIGHT]) }),
      ]),
      skillChangeRow([WIDTH, 144]),
    ]),
  ]);

/**
 * The order of the children matters: `effect3` comes before the certificate and the other effects
 * after it, and the tap layer is last so that it covers the whole screen.
 */
export default layout(
  'toyMain/prefabs/view/toyUpStarSuccessView',
  screen([
    celebrationBackdrop(160),
    effect('effect3', 'ui_shengxingchenggong_03', { at: [0, 190] }),
    certificate(),
    effect('effect1', 'ui_shengxingchenggong_01', { at: [0, 190] }),
    effect('effect2', 'ui_shengxingchenggong_02', { at: [0, 460] }),
    label('closeTips', '点击空白区域关闭', { at: [0, -560], style: { size: 24, color: TEXT_COLORS.lightSoft } }),
    tapLayer('closeNode'),
  ]),
);
