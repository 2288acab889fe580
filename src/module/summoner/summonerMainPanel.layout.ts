import { hangingTabs, layout, node, part, tallWindow } from '#component/kit';

export default layout(
  'summoner/prefabs/summonerMainPanel',
  tallWindow(
    { title: '养成' },
    [node('pages', { size: [636, 1016], parts: [part('ViewStackComponent')] })],
    hangingTabs('tabs', 332),
  ),
);
