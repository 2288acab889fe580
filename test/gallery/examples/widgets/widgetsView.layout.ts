/*
 * Lays out a tab bar above a sheet that holds the open page. Three tabs take 3 * 206 + 2 * 8 = 634
 * of the bar's 692.
 */
import { component, frame, layout, node, page, pinned, tab, tabBar } from '#component/kit';

export default layout(
  'gallery/prefabs/widgetsView',
  page('部件', 'navy', [
    pinned(node('bar', { size: [692, 62] }, [tabBar('tabs', { gap: 8, tab: tab(206) })]), { top: 178, left: 14 }),
    pinned(
      frame('sheet', 'panel/sheet', { size: [692, 1020] }, [
        node('pages', { size: [660, 960], components: [component('ViewStackComponent')] }),
      ]),
      { top: 236, bottom: 24 },
    ),
  ]),
);
