/*
 * Builds the layout of a window in which a toy is chosen, for the prefab path and cell component
 * that the caller passes. `toyChooser` hands the cell type both to `toyCard`, which binds the
 * card's nodes to that component, and to the list's `itemComponentName`, so the two can't differ.
 * Texts and icons that depend on a toy or a hero start empty here.
 */
import {
  bindComponent,
  button,
  component,
  componentRef,
  frame,
  heroModel,
  hidden,
  itemCell,
  type LayoutFile,
  label,
  layout,
  type NodeSpec,
  namePlate,
  node,
  row,
  scrollerList,
  sprite,
  TEXT_COLORS,
  window,
  withComponents,
} from '#component/kit';

/**
 * Size of one card. The list is 632 wide, which leaves 24 pixels beside a card of 608.
 */
const [WIDTH, HEIGHT] = [608, 116];

/** The hero that wears the toy now. */
const currentWearer = (): NodeSpec =>
  node('holder', { at: [-34, -27], size: [220, 48] }, [
    sprite('heroGround', 'item_frame/common_img_wppzk_0', { size: [46, 46] }),
    sprite('heroIcon', '', { size: [38, 38] }),
    label('heroName', '', {
      at: [30, 0],
      align: 'left',
      size: [150, 30],
      style: { size: 20, color: TEXT_COLORS.soft },
    }),
  ]);

type ToyCell = 'ToyItemComp' | 'BattleFormationArtifactSelectViewItem';

const toyCard = (type: ToyCell): NodeSpec => {
  // The two cell components use different node names for the toy's name. The name chosen here must
  // serve both the name plate and the reference to it below.
  const nameLabel = type === 'ToyItemComp' ? 'itemName' : 'artifactName';
  const card = frame('toy', 'panel/card', { size: [WIDTH, HEIGHT] }, [
    itemCell('item', { at: [-246, 3], width: 92 }),
    row('headline', { at: [-186, 26], anchor: [0, 0.5], gap: 10 }, [
      namePlate(nameLabel),
      frame('friendMark', 'pill/red', { size: [78, 38] }, [
        label('friendTxt', '专属', { at: [0, 2], style: { size: 21, color: TEXT_COLORS.number, outline: 3 } }),
      ]),
    ]),
    sprite('gainIcon', 'attr/attack', { at: [-170, -26], size: [34, 34] }),
    label('gain', '', {
      at: [-150, -26],
      align: 'left',
      size: [90, 34],
      style: { size: 24, color: TEXT_COLORS.stress },
    }),
    currentWearer(),
    button('wearBtn', '佩戴', { at: [222, 3], size: [128, 58], skin: 'green' }),
  ]);
  // Keys are field names of the cell component and also names of nodes in the card, so renaming a
  // node means renaming its key too.
  const fields = {
    item: 'BaseItem',
    gain: 'Label',
    friendMark: 'Node',
    holder: 'Node',
    heroIcon: 'GameSprite',
    heroName: 'Label',
    wearBtn: 'GameButton',
  } as const;
  // The card gets a GameButton of its own besides `wearBtn`. `card` and `itemName` are bound by
  // explicit references because their field names differ from the node names: `card` points to the
  // root `toy`, and `itemName` may point to `artifactName`.
  return bindComponent(withComponents(card, component('GameButton')), type, fields, {
    card: componentRef('GameSprite', 'toy'),
    itemName: componentRef('Label', nameLabel),
  });
};

/** Window with a hero on its rug, a dream bubble and the list of toys. */
export const toyChooser = (path: string, type: ToyCell): LayoutFile =>
  layout(
    path,
    window({ title: '选择玩具', size: [680, 1060], closeName: 'btnClose' }, [
      {
        ...sprite('playroom', 'toyMain/ui/playroom', { at: [0, 366] }),
        children: [
          heroModel('heroDynamicModel', { at: [-186, -92], scale: 0.44 }),
          {
            ...sprite('dream', 'toyMain/ui/dream', { at: [24, 40] }),
            children: [sprite('dreamIcon', '', { at: [-6, 4] })],
          },
          namePlate('heroName', { at: [-90, -88], anchor: [0, 0.5] }),
        ],
      },
      scrollerList('toys', {
        at: [0, -126],
        size: [632, 732],
        gap: 10,
        padding: [0, 6],
        fadesInto: 'cream',
        item: toyCard(type),
        empty: '最爱的玩具，还在玩具机里等着',
        props: { itemComponentName: type, onceCreateCount: 8 },
      }),
      hidden(button('machineBtn', '去抓玩具', { at: [0, -350], size: [260, 88] })),
    ]),
  );
