import {
  frame,
  hidden,
  itemCell,
  label,
  layout,
  listSheet,
  node,
  redDot,
  type ScrollerListOptions,
  type SheetOptions,
  type Spot,
  sprite,
  type Tree,
  tab,
  tabBar,
  window,
  wired,
} from '#component/kit';

interface HeroCellOptions extends Spot {
  type?: 'HeroBagViewItem' | 'BattleFormationMapChangePanelHeroItem';
  /** What is said of those that are marked. */
  mark?: string;
}

/** A hero in a grid of heroes, with its name. The ring shows where the player chooses one. */
export const heroCell = (name = 'hero_cell', options: HeroCellOptions = {}): Tree => {
  const { type = 'HeroBagViewItem', mark = '上阵', ...spot } = options;
  const cell = node(name, { size: [140, 176], ...spot }, [
    itemCell('baseItemNode', { at: [0, 18], isLarge: true, width: 132, countSize: 37 }),
    hidden(sprite('chosen', 'item_frame/chosen', { at: [0, 18], scale: 1.18 })),
    frame('onPosImg', 'pill/green', { at: [-36, 74], size: [76, 36] }, [
      label('onPosTxt', mark, { at: [0, 2], style: { size: 20, color: 0xffffff, outline: 3 } }),
    ]),
    frame('compoundImg', 'pill/gold', { at: [0, -28], size: [112, 40] }, [
      label('compoundTxt', '可合成', {
        at: [0, 2],
        style: { size: 23, color: 0xffffff, outline: 3.4, outlineColor: 0x8a3d0c },
      }),
    ]),
    label('heroName', '', { at: [0, -70], size: [136, 32], style: { size: 22 } }),
    redDot('redNode', { at: [66, 84] }),
  ]);
  const fields = {
    baseItemNode: 'BaseItem',
    onPosImg: 'Node',
    compoundImg: 'Node',
    heroName: 'Label',
    redNode: 'Node',
  } as const;
  return wired(cell, type, fields, { touchEnable: true });
};

type HeroSheetOptions = SheetOptions & Omit<ScrollerListOptions, 'item'> & { item?: Tree };

/** A grid of heroes with a tab for each profession, as `HeroListPanel` fills it. */
export const heroSheet = ({ item = heroCell(), ...options }: HeroSheetOptions): Tree =>
  listSheet('heroes', {
    tabs: tabBar('tabs', { gap: 4, tab: tab(82) }),
    type: 'grid',
    gap: [8, 6],
    padding: [8, 14],
    item,
    ...options,
  });

/** A window that is one grid of heroes. */
export const heroGrid = (path: string, title: string) =>
  layout(
    path,
    window({ title, size: [680, 1020] }, [
      heroSheet({ at: [0, -28], size: [612, 880], props: { onceCreateCount: 12 } }),
    ]),
  );
