import { component, frame, label, layout, type NodeSpec, node, row, sprite, window } from '#component/kit';

/** Button with a picture of a route. */
const routeButton = (name: string, i: number): NodeSpec =>
  node(`route_${i + 1}`, { size: [176, 240], components: [component('GameButton')] }, [
    sprite('lane', `guild_war/ui/lane${i + 1}`, { at: [0, 24] }),
    frame('words', 'pill/cocoa', { at: [0, -92], size: [128, 52] }, [
      label('text', name, { style: { size: 28, color: 0xfff6d8, outline: 3.6 } }),
    ]),
  ]);

/** Choice of the route to which a member is moved. */
export default layout(
  'guild_war/prefabs/view/guild_war_change_route_view',
  window({ title: '换线', size: [500, 380], color: 'navy' }, [
    row('lanes', { at: [0, -14], gap: 24 }, ['上路', '中路', '下路'].map(routeButton)),
  ]),
);
