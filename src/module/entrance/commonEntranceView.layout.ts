import {
  bindComponent,
  column,
  frame,
  greyable,
  hidden,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  page,
  pinned,
  row,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

const tipRow = (name: string, labelName: string): NodeSpec =>
  row(name, { size: [100, 36], anchor: [0, 0.5], padding: [14, 0], background: 'entrance/ui/tip' }, [
    label(labelName, '', { style: { size: 22 } }),
  ]);

/** Sign on the canyon's card, shown on days when the canyon is closed. */
const closedSign = hidden(
  node('rest', { at: [1, -58] }, [
    sprite('board', 'entrance/ui/rest'),
    label('rest_lb', '今日休息', {
      angle: 3,
      style: { size: 32, outline: 4, outlineColor: 0x4a2517, color: TEXT_COLORS.light },
    }),
  ]),
);

function modeCard(width: number, height: number, extraNodes: NodeSpec[] = []): NodeSpec {
  const [left, top] = [-width / 2, height / 2];
  const scene = greyable(
    node('scene', { size: [width, height] }, [
      sprite('img_bg', ''),
      label('name_lb', '', {
        at: [left + 28, top - 44],
        align: 'left',
        style: { size: 34, outline: 4, color: 0xfff8e2 },
      }),
    ]),
  );
  const tips = column('tips', { at: [left + 22, 22 - top], anchor: [0, 0], gap: 6, align: 'start' }, [
    tipRow('heidi_1', 'tip1_lb'),
    tipRow('heidi_2', 'tip2_lb'),
  ]);
  return bindComponent(
    node('card', { size: [width, height] }, [
      frame('frame', 'entrance/ui/frame', { at: [0, -4.5], size: [width + 6, height + 15] }),
      scene,
      ...extraNodes,
      tips,
      node('notice', { size: [width + 2, height + 6] }),
    ]),
    'CommonEntranceComponent',
    {
      scene: 'GrayEffect',
      img_bg: 'GameSprite',
      name_lb: 'Label',
      tip1_lb: 'Label',
      tip2_lb: 'Label',
      heidi_1: 'Node',
      heidi_2: 'Node',
      notice: 'Node',
      ...(extraNodes.length > 0 && { rest: 'Node' }),
    },
    { touchEnable: true },
  );
}

const cardLists = column('cards', { gap: 20 }, [
  list('wide_cards', { type: 'vertical', size: [692, 188], gap: 20, item: modeCard(692, 188) }),
  list('half_cards', { size: [338, 308], gap: 16, item: modeCard(338, 308, [closedSign]) }),
]);

/** Hidden pictures that load together with the list, so that its cards aren't empty at first. */
const preloadedPictures = hidden(
  node(
    'scenes',
    {},
    [1, 2, 3, 4, 5].map((i) => sprite('', `entrance/ui/wf_img_fuben${i}`)),
  ),
);

export default layout(
  'entrance/prefabs/commonEntranceView',
  page('副本', 'teal', [
    pinned(node('cards_place', { size: [720, 932] }, [cardLists]), { top: 168, bottom: 180 }),
    preloadedPictures,
  ]),
);
