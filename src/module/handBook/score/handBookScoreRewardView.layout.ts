/*
 * Lays out the window with the rewards for the handbook's score: the current score on top, a
 * scrolling sheet of reward rows, and a button to confirm.
 */
import {
  bindComponent,
  button,
  frame,
  label,
  layout,
  listSheet,
  node,
  progressBar,
  rewardList,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';

/**
 * Leaves 12 pixels on both sides of a row within the sheet's width of 620.
 */
const WIDTH = 596;

/**
 * The bar spans -280 to -112 and the note starts at -278 on the same height, so the two overlap
 * and the row's component must show one at a time.
 */
const rewardRow = bindComponent(
  frame('score_reward', 'panel/card', { size: [WIDTH, 132] }, [
    sprite('star', 'star/large', { at: [-262, 22] }),
    label('lb_point', '', { at: [-232, 22], align: 'left', size: [110, 44], style: { size: 32 } }),
    progressBar('bar', { at: [-196, -24], size: [168, 30], fill: 'gold', textSize: 21 }),
    label('claimed', '已获得奖励', { at: [-278, -24], align: 'left', style: { size: 24, color: TEXT_COLORS.stress } }),
    rewardList('rewardCells', { at: [164, 2], cellScale: 0.88 }),
  ]),
  'HandBookScoreRewardViewItem',
  { lb_point: 'Label', bar: 'commonProgressBar', rewardCells: 'ListView', claimed: 'Node' },
);

/**
 * The names 'rewards', 'lb_score' and 'btn_sure' are looked up by the view's code and have to stay
 * the same in both places.
 */
export default layout(
  'handBook/prefabs/handBookScoreRewardView',
  window({ title: '图鉴奖励', size: [680, 1010] }, [
    node('score', { at: [0, 404] }, [
      sprite('score_star', 'star/large', { at: [-104, 2] }),
      label('score_caption', '当前微星', { at: [-72, 0], align: 'left', style: { size: 27, color: TEXT_COLORS.soft } }),
      label('lb_score', '', { at: [48, 0], align: 'left', style: { size: 34 } }),
    ]),
    listSheet('rewards', { at: [0, 8], size: [620, 720], background: 'biscuit', gap: 10, item: rewardRow }),
    button('btn_sure', '确定', { at: [0, -416], size: [260, 88] }),
  ]),
);
