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

const ui = (name: string) => `handBook/ui/${name}`;
const five = [0, 1, 2, 3, 4];

/** The stars of a stamp. */
const starRow = (name: string, spot: NodeOptions): NodeSpec => {
  const row = node('normalStarLevelNode', {}, [
    ...five.map((i) => ({ ...sprite(`empty${i}`, ''), children: [sprite(`star${i}`, '')] })),
  ]);
  const number = hidden(
    node('seniorStarLevelNode', {}, [
      sprite('senior_star', 'star/large', { at: [-18, 0], scale: 0.7 }),
      label('seniorLevel', '', { at: [6, 0], align: 'left', style: { size: 24, color: 0xffffff, outline: 3.4 } }),
    ]),
  );
  return bindComponent(
    node(name, spot, [row, number]),
    'HandBookStarComp',
    { seniorLevel: 'Label', seniorStarLevelNode: 'Node', normalStarLevelNode: 'Node' },
    {
      stars: five.map((i) => componentRef('GameSprite', `star${i}`)),
      emptyStars: five.map((i) => componentRef('GameSprite', `empty${i}`)),
    },
  );
};

/** A stamp on the strip that holds its row, with the button that claims its points. */
export function stamp(): NodeSpec {
  const picture = [
    sprite('hero_iconBg', ui('stamp_ground'), { at: [0, 0] }),
    node('cut', { size: [150, 202], components: [component('Mask', { enabled: false })] }, [sprite('hero_icon', '')]),
    sprite('plate', ui('stamp_plate'), { at: [0, -80] }),
    label('lb_name', '', { at: [0, -74], size: [138, 34], style: { size: 24 } }),
    starRow('heroStarNew', { at: [0, -44], scale: 0.74 }),
    sprite('professionalIcon', '', { at: [-68, 88] }),
  ];
  const body = node(
    'gameBtn',
    { at: [0, 12], size: [180, 220], components: [component('GameButton', { Scale: false })] },
    [
      node('stamp', {}, [
        hidden(sprite('glow', ui('stamp_glow'))),
        sprite('paper', ui('stamp')),
        withComponents(node('grayEffect', { at: [0, 1] }, picture), component('GrayEffect', { enabled: false })),
        hidden(sprite('glints', ui('stamp_glints'))),
      ]),
    ],
  );
  const claim = button('btnGet', '', { at: [0, -106], size: [118, 54] });
  const [text] = claim.children!;
  const get = greyable({
    ...claim,
    children: [
      sprite('animStartPos', 'star/common_img_dxxjin', { at: [-26, 3], scale: 0.86 }),
      { ...text, name: 'lb_num', at: [16, 3], size: [60, 40] },
    ],
  });
  const cell = node('stamp_cell', { size: [204, 270] }, [
    body,
    sprite('strip', ui('strip'), { at: [0, -107] }),
    get,
    sprite('redPoint', 'btn/red_dot', { at: [56, -86], scale: 0.9 }),
  ]);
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
