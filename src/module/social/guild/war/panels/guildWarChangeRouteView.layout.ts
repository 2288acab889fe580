import { button, layout, window } from '#component/kit';

/** Where a member goes. */
export default layout(
  'guild_war/prefabs/view/guild_war_change_route_view',
  window({ title: '换线', size: [460, 460], color: 'navy' }, [
    button('route_1', '上路', { at: [0, 108], size: [280, 88] }),
    button('route_2', '中路', { at: [0, 0], size: [280, 88] }),
    button('route_3', '下路', { at: [0, -108], size: [280, 88] }),
  ]),
);
