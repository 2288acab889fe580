import {
  celebrationBackdrop,
  celebrationTitle,
  cellGrid,
  component,
  frame,
  label,
  layout,
  rewardCell,
  screen,
  sprite,
  tapLayer,
  withComponents,
} from '#component/kit';

const rewardBand = frame('band', 'scrim/band', { at: [0, 19], size: [720, 350] }, [
  cellGrid('rewards', 336, rewardCell('reward_cell', { isNamed: false }), component('RewardGrid')),
]);

export default layout(
  'touchGold/prefabs/touchGoldRewardView',
  screen([
    celebrationBackdrop(258),
    withComponents(sprite('full', 'touchGold/ui/full', { at: [0, -333] }), component('FadeInAnimation')),
    label('hint', '点击任意区域返回主界面', { at: [0, -561], style: { size: 26, color: 0xdcebff, outline: 3 } }),
    tapLayer('bg'),
    celebrationTitle('ui_gongxihuode_1', 282),
    withComponents(rewardBand, component('FadeInAnimation')),
  ]),
);
