import { hangingTab, layout, node, part, pinned, tabBar, window } from '#component/kit';

/** The pages fill the whole window. It stands on its tabs, however high the screen is. */
const panel = window({ title: '养成', size: [680, 1060] }, [
  node('pages', { size: [636, 1016], parts: [part('ViewStackComponent')] }),
]);

export default layout('summoner/prefabs/summonerMainPanel', {
  ...panel,
  children: [
    ...panel.children!.map((box) => pinned(box, { bottom: 116 })),
    pinned(node('tabs_place', { size: [720, 126] }, [tabBar('tabs', { tab: hangingTab(332), gap: 4 })]), { bottom: 0 }),
  ],
});
