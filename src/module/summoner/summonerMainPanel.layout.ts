import { bottomTabs, component, layout, node, tallWindow } from '#component/kit';

export default layout(
  'summoner/prefabs/summonerMainPanel',
  tallWindow(
    { title: '养成' },
    [node('pages', { size: [636, 1016], components: [component('ViewStackComponent')] })],
    bottomTabs('tabs', 332),
  ),
);
