/*
 * Builds the node tree of the privilege card page under the path that ActView2009 uses as its
 * skinName. Positions and captions are fixed here, while labels with an empty text are filled by
 * the view. The view finds nodes by name, so a renamed node must be renamed there too.
 */
import {
  column,
  frame,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  redDot,
  rewardList,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { priceButton } from '../../common/offer/offerElements';
import { ui } from '../common/list/rowElements';

/**
 * The name yields three nodes: at_once gives at_once, at_once_caption and at_once_list. The view
 * toggles the first and fills the last. The two panels are centred 330 apart, so their width of
 * 320 leaves a gap of 10.
 */
const rewards = (name: string, caption: string, x: number): NodeSpec =>
  frame(name, 'panel/biscuit', { at: [x, -42], size: [320, 150] }, [
    label(`${name}_caption`, caption, { at: [0, 52], style: { size: 23, color: TEXT_COLORS.stress } }),
    rewardList(`${name}_list`, { at: [0, -16], cellScale: 0.8 }),
  ]);

export default layout(
  'activity/prefabs/views/ActView2009',
  node('root', { size: [720, 830] }, [
    pinned(
      node('stage', { size: [720, 830] }, [
        sprite('dream', ui('2009/dream'), { at: [0, 236] }),
        sprite('img_title', '', { at: [-160, 366], scale: 0.8 }),
        hidden(
          frame('gp_days', 'pill/cocoa', { at: [170, 92], size: [220, 46] }, [
            label('lb_days', '', { style: { size: 25, color: 0xc9f78a } }),
          ]),
        ),
        frame('sheet', 'panel/card', { at: [0, -166], size: [692, 440] }, [
          frame('heading', 'pill/cocoa', { at: [0, 188], size: [330, 46] }, [
            label('_typeDesc1', '', { style: { size: 27 } }),
          ]),
          column('lines', { at: [0, 98], gap: 4 }, [
            ...['_typeDesc2', '_typeDesc3', '_typeDesc4'].map((name) =>
              label(name, '', { size: [600, 36], style: { size: 26 } }),
            ),
          ]),
          rewards('daily', '每日可领', -165),
          rewards('at_once', '立即获得', 165),
          priceButton('btn_get', '领取', { at: [0, -168], size: [300, 88] }),
          redDot('get_dot', { at: [138, -134] }),
        ]),
      ]),
      { top: 0 },
    ),
  ]),
);
