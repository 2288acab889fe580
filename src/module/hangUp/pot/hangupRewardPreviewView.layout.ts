/*
 * Lays out the screen that previews the rewards for coming bosses. The next boss gets a large
 * poster with its model and a grid of rewards; the later ones share a scrolling list of small
 * posters, each rendered by `HangupBountyItem`. The names `boss`, `lb_stage` and `bounty` occur in
 * both kinds of poster, so a search for them should start at the poster that is meant.
 */
import {
  celebrationBackdrop,
  component,
  effect,
  frame,
  heroModel,
  itemCell,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  renderedBy,
  rewardCell,
  rewardList,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';

const picturePath = (name: string): string => `hangup/ui/bounty/${name}`;

/**
 * Puts a nail into each upper corner, 34 from the side and 26 from the top. For 660 × 560, side 1
 * gives x = 330 - 34 = 296 and y = 280 - 26 = 254; side -1 mirrors x to -296.
 */
const nails = (width: number, height: number): NodeSpec[] =>
  [-1, 1].map((side) =>
    sprite(`nail${side}`, picturePath('nail'), { at: [(side * width) / 2 - side * 34, height / 2 - 26] }),
  );

/** Wanted poster of the next boss. */
const nextBossPoster = frame('next', picturePath('poster'), { at: [0, 146], size: [660, 560], angle: -1 }, [
  frame('stamp', picturePath('stamp'), { at: [196, 214], size: [184, 72], angle: 7, opacity: 215 }, [
    label('wanted', '通缉令', { at: [0, 1], style: { size: 42, color: 0xc4301f } }),
  ]),
  heroModel('boss', { at: [-180, -26], scale: 0.62 }),
  label('lb_stage', '', {
    at: [-20, 138],
    align: 'left',
    size: [330, 36],
    style: { size: 26, color: TEXT_COLORS.soft },
  }),
  label('lb_boss', '', { at: [-20, 92], align: 'left', size: [330, 56], style: { size: 44 } }),
  label('lb_tip', '', {
    at: [-20, 40],
    align: 'left',
    size: [330, 34],
    style: { size: 25, color: TEXT_COLORS.warning },
  }),
  frame('board', 'panel/leather', { at: [0, -142], size: [604, 228] }, [
    list('bounty', {
      size: [584, 216],
      type: 'grid',
      gap: [0, 0],
      item: rewardCell('reward_cell', { scale: 0.72, isNamed: false, props: { isPlayEff: false } }),
    }),
  ]),
  ...nails(660, 560),
]);

/**
 * The boss cell ends at x = -244 + 49 = -195. The stage label and the rewards both start at -180,
 * the rewards because their anchor is at the left edge.
 */
const laterBossPoster = renderedBy(
  frame('later', picturePath('poster'), { size: [636, 148] }, [
    itemCell('boss', { at: [-244, 4], width: 98, props: { isShowNumLabel: false, isShowType: false } }),
    label('lb_stage', '', { at: [-180, 42], align: 'left', size: [460, 34], style: { size: 25 } }),
    rewardList('bounty', { at: [-180, -18], anchor: [0, 0.5], gap: 8, cellScale: 0.62 }),
  ]),
  'HangupBountyItem',
);

/**
 * The hint tells the player to tap an empty area to close the screen, so `BlockInput` keeps taps
 * on the large poster from counting as such. That poster ends at y = 146 - 280 = -134 and the list
 * starts at -354 + 199 = -155, so they don't overlap.
 */
export default layout(
  'hangup/prefabs/view/hangupRewardPreviewView',
  screen([
    celebrationBackdrop(484),
    effect('sp_title2', 'ui_jiangliyulan_1_02', { at: [0, 484] }, { defaultAnimation: 'ui_jiangliyulan_1_02' }),
    node('wall', {}, [
      withComponents(nextBossPoster, component('BlockInput')),
      scrollerList('bosses', {
        at: [0, -354],
        size: [660, 398],
        gap: 8,
        padding: [0, 6],
        fadesInto: 'joy',
        item: laterBossPoster,
      }),
    ]),
    effect('sp_title', 'ui_jiangliyulan_1_01', { at: [0, 484] }),
    label('hint', '点击空白区域关闭', { at: [0, -590], style: { color: TEXT_COLORS.lightSoft, outline: 3 } }),
  ]),
);
