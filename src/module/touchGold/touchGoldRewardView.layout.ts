import {
  cellGrid,
  frame,
  joyBackdrop,
  joyTitle,
  label,
  layout,
  part,
  rewardCell,
  screen,
  sprite,
  tapLayer,
  withParts,
} from '#component/kit';

const band = frame('band', 'scrim/band', { at: [0, 19], size: [720, 350] }, [
  cellGrid('rewards', 336, rewardCell('reward_cell', { isNamed: false }), part('RewardGrid')),
]);

export default layout(
  'touchGold/prefabs/touchGoldRewardView',
  screen([
    joyBackdrop(258),
    withParts(sprite('full', 'touchGold/ui/full', { at: [0, -333] }), part('FadeIn')),
    label('hint', '点击任意区域返回主界面', { at: [0, -561], style: { size: 26, color: 0xdcebff, outline: 3 } }),
    tapLayer('bg'),
    joyTitle('ui_gongxihuode_1', 282),
    withParts(band, part('FadeIn')),
  ]),
);
