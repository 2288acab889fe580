/*
 * Builds the node tree of one album cell and binds it to the components that fill it. `stampCell`
 * nests the picture in the tap button, adds the claim button and the strip, and attaches
 * `HandBookItemComp`; `starRow` does the same for the stars with `HandBookStarComp`. The nodes
 * start mostly empty, because both components set pictures, texts and visibility when data
 * arrives. Node names double as property names in the bindings, so renaming a node means renaming
 * the field too.
 */
import {
  bindComponent,
  button,
  component,
  componentRef,
  greyable,
  hidden,
  label,
  type NodeOptions,
  type NodeSpec,
  node,
  sprite,
  withComponents,
} from '#component/kit';

const uiPath = (name: string) => `handBook/ui/${name}`;
/**
 * Has to match `STARS_PER_TIER` in `HandBookStarComp`, which spaces the stars for five places.
 */
const STAR_INDEXES = [0, 1, 2, 3, 4];

/** The stars of a stamp. */
const starRow = (name: string, options: NodeOptions): NodeSpec => {
  // Each filled star is a child of its empty one, so `HandBookStarComp` only has to position the
  // empty stars. With x = -66.624, the middle star gets 66.624 and lands at the centre of the
  // shifted row.
  const row = node('normalStarLevelNode', {}, [
    ...STAR_INDEXES.map((i) => ({ ...sprite(`empty${i}`, ''), children: [sprite(`star${i}`, '')] })),
  ]);
  // Stays hidden in the album, because `HandBookItemComp` passes `isAltar` as false.
  const starNumber = hidden(
    node('seniorStarLevelNode', {}, [
      sprite('senior_star', 'star/large', { at: [-18, 0], scale: 0.7 }),
      label('seniorLevel', '', { at: [6, 0], align: 'left', style: { size: 24, color: 0xffffff, outline: 3.4 } }),
    ]),
  );
  return bindComponent(
    node(name, options, [row, starNumber]),
    'HandBookStarComp',
    { seniorLevel: 'Label', seniorStarLevelNode: 'Node', normalStarLevelNode: 'Node' },
    {
      stars: STAR_INDEXES.map((i) => componentRef('GameSprite', `star${i}`)),
      emptyStars: STAR_INDEXES.map((i) => componentRef('GameSprite', `empty${i}`)),
    },
  );
};

/** Cell with a stamp, the button that claims its points, and a part of the strip that runs along the whole row. */
export function stampCell(): NodeSpec {
  const picture = [
    sprite('hero_iconBg', uiPath('stamp_ground'), { at: [0, 0] }),
    node('cut', { size: [150, 202], components: [component('Mask', { enabled: false })] }, [sprite('hero_icon', '')]),
    sprite('plate', uiPath('stamp_plate'), { at: [0, -80] }),
    label('lb_name', '', { at: [0, -74], size: [138, 34], style: { size: 24 } }),
    starRow('heroStarNew', { at: [0, -44], scale: 0.74 }),
    sprite('professionalIcon', '', { at: [-68, 88] }),
  ];
  // `stamp` is a child of the button, so the bounce after a claim scales the picture and not the
  // touch area. The glow and glints stay outside `grayEffect`, as they appear in a state in which
  // that effect is on.
  const stampButton = node(
    'gameBtn',
    { at: [0, 12], size: [180, 220], components: [component('GameButton', { Scale: false })] },
    [
      node('stamp', {}, [
        hidden(sprite('glow', uiPath('stamp_glow'))),
        sprite('paper', uiPath('stamp')),
        withComponents(node('grayEffect', { at: [0, 1] }, picture), component('GrayEffect', { enabled: false })),
        hidden(sprite('glints', uiPath('stamp_glints'))),
      ]),
    ],
  );
  const plainButton = button('btnGet', '', { at: [0, -106], size: [118, 54] });
  // Relies on the first child of a kit button being its text, which is reused below as `lb_num`.
  const [text] = plainButton.children!;
  const claimButton = greyable({
    ...plainButton,
    children: [
      sprite('animStartPos', 'star/common_img_dxxjin', { at: [-26, 3], scale: 0.86 }),
      { ...text, name: 'lb_num', at: [16, 3], size: [60, 40] },
    ],
  });
  // The strip is a sibling of the stamp and the claim button, which are switched off in cells
  // without data, so it runs on through the empty cells of the last row.
  const cell = node('stamp_cell', { size: [204, 270] }, [
    stampButton,
    sprite('strip', uiPath('strip'), { at: [0, -107] }),
    claimButton,
    sprite('redPoint', 'btn/red_dot', { at: [56, -86], scale: 0.9 }),
  ]);
  // `btnGrayEffect` needs its own reference, because it sits on the node `btnGet`, whose name
  // already belongs to the button's field.
  return bindComponent(
    cell,
    'HandBookItemComp',
    {
      hero_icon: 'GameSprite',
      hero_iconBg: 'Node',
      lb_name: 'Label',
      lb_num: 'Label',
      btnGet: 'GameButton',
      gameBtn: 'GameButton',
      grayEffect: 'GrayEffect',
      heroStarNew: 'HandBookStarComp',
      professionalIcon: 'GameSprite',
      animStartPos: 'Node',
      redPoint: 'Node',
      stamp: 'Node',
      glow: 'Node',
      glints: 'Node',
      cut: 'Mask',
    },
    { btnGrayEffect: componentRef('GrayEffect', 'btnGet') },
  );
}
