import { hangingTabs, layout, node, part, pinned, window } from '#component/kit';

/** The pages fill the whole window. It stands on its tabs, however high the screen is. */
const panel = window({ title: '养成', size: [680, 1060] }, [
  node('pages', { size: [636, 1016], parts: [part('ViewStackComponent')] }),
]);

export default layout('summoner/prefabs/summonerMainPanel', {
  ...panel,
  children: [...panel.children!.map((box) => pinned(box, { bottom: 116 })), hangingTabs('tabs', 332)],
});
