/*
 * Lays out the view that presents obtained rewards: a backdrop, a title, and a column with the
 * reward panel above the buttons. `touch_layer` comes last; while it is active, a tap on it shows
 * the remaining rewards at once.
 */
import {
  buttonRow,
  celebrationBackdrop,
  celebrationTitle,
  checkBox,
  column,
  component,
  costButton,
  label,
  layout,
  node,
  resourceBar,
  rewardGrid,
  richText,
  screen,
  TEXT_COLORS,
  tapLayer,
  withComponents,
} from '#component/kit';

const LIGHT_TEXT = { color: 0xe6f3ff, outline: 3, outlineColor: 0x0d1f4c } as const;

/**
 * Unlike the grid of the preview, this one carries `RewardGrid`, which plays the rewards one by
 * one.
 */
const rewardPanel = column('band', { background: 'scrim/band', padding: [0, 12], size: [720, 404] }, [
  node('sweep_tip', { size: [640, 56] }, [
    richText('sweep_tip_lb', 620, {
      style: { color: TEXT_COLORS.lightSoft, horizontalAlign: 'center', lineHeight: 32 },
    }),
  ]),
  rewardGrid('rewards', 380, component('RewardGrid')),
]);

const buttonArea = column('below', { gap: 14 }, [
  resourceBar('resource_bar'),
  buttonRow([
    costButton('again_btn', '', { size: [260, 100], skin: 'green' }),
    costButton('sure_btn', '确定', { size: [260, 100] }),
  ]),
  label('countdown_lb', '', { size: [400, 36], style: { ...LIGHT_TEXT, size: 26 } }),
  checkBox('skip_toggle', '跳过动画', { style: LIGHT_TEXT }),
  costButton('open_crystal_btn', '前往水晶塔', { size: [216, 64], skin: 'blue' }),
]);

/**
 * The column is anchored at its top edge, so a change of its height moves the lower edge and not
 * the distance to the title.
 */
export default layout(
  'resources/prefabs/view/entites/common_reward_view',
  screen([
    celebrationBackdrop(200),
    tapLayer('bg'),
    celebrationTitle('ui_gongxihuode_1', 258),
    withComponents(
      column('column', { at: [0, 172], anchor: [0.5, 1], gap: 32 }, [rewardPanel, buttonArea]),
      component('FadeInAnimation'),
    ),
    tapLayer('touch_layer'),
  ]),
);
