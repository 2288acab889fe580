import {
  component,
  FILL_PARENT,
  frame,
  iconButton,
  layout,
  list,
  menuTab,
  node,
  pinned,
  screen,
  sprite,
  tabBar,
  withComponents,
} from '#component/kit';

export default layout(
  'resources/prefabs/view/main/mainView',
  screen([
    pinned(
      node('sliding_menu', { size: [720, 1280] }, [
        // The background extends below a phone's home bar, while the menu itself stays above it.
        pinned(frame('strip', 'menu/strip', { size: [720, 200] }), { bottom: -68, isInSafeArea: true }),
        pinned(
          node('menu_place', { size: [720, 132] }, [
            list('dividers', {
              at: [0, -6],
              size: [720, 84],
              item: sprite('divider', 'menu/divider', { size: [4, 84] }),
            }),
            tabBar('menu', { tab: menuTab(), gap: 0, props: { totalWidth: 720 } }),
            withComponents(
              iconButton('campaign_btn', 'menu/modes', { at: [0, 78] }),
              component('BottomMenuCampaignBtn'),
            ),
          ]),
          { bottom: 0, isInSafeArea: true },
        ),
      ]),
      FILL_PARENT,
    ),
  ]),
);
