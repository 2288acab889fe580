import {
  bindComponent,
  bunkBeds,
  component,
  frame,
  hidden,
  itemCell,
  label,
  layout,
  listSheet,
  type NodeOptions,
  type NodeSpec,
  node,
  nodeRef,
  redDot,
  type ScrollerListOptions,
  type SheetOptions,
  sprite,
  tab,
  tabBar,
  window,
  withComponents,
} from '#component/kit';
import { BUNK_BED_LAYOUT } from '#define/BunkBedLayout';

interface HeroCellOptions extends NodeOptions {
  type?: 'HeroBagViewItem' | 'BattleFormationMapChangePanelHeroItem';
  /** Text of the badge on marked heroes. */
  badgeText?: string;
  /** Width of the portrait in pixels. */
  width?: number;
}

/** Cell of a hero in a grid, with its name. A ring marks the chosen hero. */
export const heroCell = (name = 'hero_cell', options: HeroCellOptions = {}): NodeSpec => {
  const { type = 'HeroBagViewItem', badgeText = '上阵', width = 132, ...nodeOptions } = options;
  const halfWidth = width / 2;
  const cell = node(name, { size: [140, 176], ...nodeOptions }, [
    itemCell('baseItemNode', { at: [0, 18], isLarge: width > 112, width, countSize: 37 }),
    hidden(sprite('chosen', 'item_frame/chosen', { at: [0, 18], scale: width / 112 })),
    frame('onPosImg', 'pill/green', { at: [-36, halfWidth + 8], size: [width > 112 ? 76 : 68, 36] }, [
      label('onPosTxt', badgeText, { at: [0, 2], style: { size: 20, color: 0xffffff, outline: 3 } }),
    ]),
    frame('compoundImg', 'pill/gold', { at: [0, 38 - halfWidth], size: [112, 40] }, [
      label('compoundTxt', '可合成', {
        at: [0, 2],
        style: { size: 23, color: 0xffffff, outline: 3.4, outlineColor: 0x8a3d0c },
      }),
    ]),
    label('heroName', '', { at: [0, -70], size: [136, 32], style: { size: 22 } }),
    redDot('redNode', { at: [halfWidth, 18 + halfWidth] }),
  ]);
  const fields = {
    baseItemNode: 'BaseItem',
    onPosImg: 'Node',
    compoundImg: 'Node',
    heroName: 'Label',
    redNode: 'Node',
  } as const;
  return bindComponent(cell, type, fields, { touchEnable: true });
};

const professionTabs = (): NodeSpec => tabBar('tabs', { gap: 4, tab: tab(82) });

type TabbedHeroGridOptions = SheetOptions & Omit<ScrollerListOptions, 'item'> & { item?: NodeSpec };

/** A grid of heroes with a tab for each profession. `HeroListPanel` fills it. */
export const tabbedHeroGrid = ({ item = heroCell(), ...options }: TabbedHeroGridOptions): NodeSpec =>
  listSheet('heroes', {
    tabs: professionTabs(),
    type: 'grid',
    gap: [8, 6],
    padding: [8, 14],
    item,
    ...options,
  });

const sleepingHeroCell = withComponents(
  heroCell('hero_cell', { size: [130, 184], width: 98 }),
  component('GameButton', { Scale: false }),
  component('MoveOnPress', { target: nodeRef('baseItemNode'), y: 8 }),
);

/** A window that shows heroes in bunk beds. */
export const heroGridWindow = (path: string, title: string) =>
  layout(
    path,
    window({ title, size: [668, 1062], tallRows: ['heroes', BUNK_BED_LAYOUT.height] }, [
      bunkBeds('heroes', {
        at: [0, -43],
        rows: 5,
        tabs: professionTabs(),
        item: sleepingHeroCell,
        props: { onceCreateCount: 12 },
      }),
    ]),
  );
