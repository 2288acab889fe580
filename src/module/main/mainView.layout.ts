import {
  component,
  frame,
  iconButton,
  layout,
  list,
  menuTab,
  node,
  pinned,
  pinnedToScreen,
  screen,
  sprite,
  tabBar,
  withComponents,
} from '#component/kit';

export default layout(
  'resources/prefabs/view/main/mainView',
  screen([
    pinnedToScreen(frame('strip', 'menu/strip', { size: [720, 200] }), { bottom: -68 }),
    pinned(
      node('menu_place', { size: [720, 132] }, [
        list('dividers', {
          at: [0, -6],
          size: [720, 84],
          item: sprite('divider', 'menu/divider', { size: [4, 84] }),
        }),
        tabBar('menu', { tab: menuTab(), gap: 0, props: { totalWidth: 720 } }),
        withComponents(iconButton('campaign_btn', 'menu/modes', { at: [0, 78] }), component('BottomMenuCampaignBtn')),
      ]),
      { bottom: 0 },
    ),
  ]),
);
