/*
 * Builds the frame of the friends window: wall, decorated photo booth, title, close button and the
 * vertical tabs. The pages themselves are placed in `subViewContent`, whose view stack fills the
 * screen.
 */
import {
  component,
  componentRef,
  FILL_PARENT,
  frame,
  iconButton,
  layout,
  type NodeSpec,
  node,
  patternedWall,
  pinned,
  screen,
  sprite,
  tabBar,
  title,
  verticalTextTab,
  withComponents,
} from '#component/kit';

/** Moving feet of the dogs who wait in the photo booth. */
const feet = [0, 1, 2, 3, 4, 5, 6].map((i) =>
  withComponents(
    sprite(`feet${i}`, `friend/ui/feet${i}`, { at: [58 * i - 189, -144 + 5 * (i % 2)] }),
    component('SwayAnimation', { y: 3, angle: 2, seconds: 0.8 + 0.13 * i, timeOffset: i }),
  ),
);

/**
 * The side is chosen by the sign of `x`, and `i` counts downwards: y is 14, -30, -74 and -118.
 * Both lamps of a pair sway in step, with 0.4 between one pair and the next.
 */
const lamp = (x: number, i: number): NodeSpec =>
  withComponents(
    sprite(`lamp${x < 0 ? 'Left' : 'Right'}${i}`, 'friend/ui/lamp', { at: [x, 14 - 44 * i] }),
    component('SwayAnimation', { angle: 6, seconds: 1.6, timeOffset: i * 0.4 }),
  );

const photoBooth = node('booth', { size: [720, 380] }, [
  pinned(sprite('booth_back', 'friend/ui/booth'), { bottom: 0 }),
  ...feet,
  sprite('curtain', 'friend/ui/curtain'),
  ...[0, 1, 2, 3].flatMap((i) => [lamp(-268, i), lamp(268, i)]),
]);

/** Tab of a page. It looks like the tabs of other windows, but turned for the vertical tab bar. */
const pageTab = verticalTextTab(
  [76, 140],
  frame('background', 'common/common_img_weixuan', { at: [-2, 0], size: [140, 70], angle: -90 }),
  { backgroundSprite: componentRef('GameSprite', 'background') },
);

/**
 * The tabs and the close button come after the page content, so a page that fills the screen
 * doesn't cover them.
 */
export default layout(
  'friend/prefabs/friendView',
  screen([
    ...patternedWall('leather'),
    pinned(photoBooth, { top: 0 }),
    pinned(node('subViewContent', { size: [720, 1280], components: [component('ViewStackComponent')] }), FILL_PARENT),
    pinned(
      node('tabs_place', { size: [80, 720] }, [
        tabBar('tabbar', { at: [0, 360], tab: pageTab, isVertical: true, isStartAligned: true, gap: 6 }),
      ]),
      { top: 392, right: 2 },
    ),
    pinned(title('好友', [0, 0]), { top: 100 }),
    pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 16 }),
  ]),
);
