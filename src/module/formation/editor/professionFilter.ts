import { filterTab, frame, type NodeSpec, tabBar } from '#component/kit';

/** Tabs that filter a list of heroes by profession. */
export const professionFilter = (): NodeSpec =>
  frame('filter', 'pill/biscuit', { size: [420, 62] }, [
    tabBar('filterTabBar', { gap: 2, tab: filterTab([66, 60]), props: { canDisselect: true } }),
  ]);
