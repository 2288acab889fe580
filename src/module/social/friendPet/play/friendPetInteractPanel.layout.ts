/*
 * Lays out the window in which the player picks an interaction by tab and pays to perform it. The
 * scene comes from `prankElements` and is shared with the detail window, so a change there shows
 * in both. Each tab refers to its `board` by name as the sprite to switch, so the frame and the
 * reference must keep the same name.
 */
import {
  componentRef,
  costButton,
  frame,
  label,
  layout,
  rewardList,
  richText,
  TEXT_COLORS,
  tabBar,
  tabCaptionProps,
  tabItem,
  window,
} from '#component/kit';
import { interactionScene } from './prankElements';

/** Tab for one interaction. Its board is gold while it is chosen. */
const interactionTab = tabItem({
  size: [150, 68],
  props: { ...tabCaptionProps, iconSprite: componentRef('GameSprite', 'board') },
  children: [
    frame('board', '', { size: [150, 68] }),
    label('text', '', { at: [0, 2], size: [134, 40], style: { size: 25, outline: 3.4 } }),
  ],
});

/**
 * The blocks are stacked closely: the scene ends at y = 120, the tabs span 108 to 40, the text 24
 * to -84 and the rewards -100 to -284.
 */
export default layout(
  'friendPet/prefabs/friendPetInteractPanel',
  window({ title: '萌宠互动', size: [680, 1000] }, [
    interactionScene({ at: [0, 270] }),
    tabBar('tabbar', { at: [0, 74], tab: interactionTab, gap: 6 }),
    frame('words_ground', 'pill/cocoa', { at: [0, -30], size: [616, 108] }, [
      richText('interactTips', 560, { style: { fontSize: 31, lineHeight: 42, horizontalAlign: 'center' } }),
    ]),
    frame('rewards_ground', 'panel/biscuit', { at: [0, -192], size: [616, 184] }, [
      label('rewardTips', '概率获得奖励', { at: [0, 64], style: { size: 24, color: TEXT_COLORS.soft } }),
      rewardList('rewardList', { at: [0, -22] }),
    ]),
    costButton('interactBtn', '', { at: [0, -376], size: [380, 124] }),
  ]),
);
