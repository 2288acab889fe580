import { frame, layout, menuTab, node, pinned, screen, tabBar } from '#component/kit';

export default layout(
  'resources/prefabs/view/main/mainView',
  screen([
    // Reaches under a home bar, which the menu itself stands above.
    pinned(frame('strip', 'menu/strip', { size: [720, 200] }), { bottom: -68, isSafe: true }),
    pinned(node('menu_place', { size: [720, 132] }, [tabBar('menu', { tab: menuTab(144), gap: 0 })]), {
      bottom: 0,
      isSafe: true,
    }),
  ]),
);
