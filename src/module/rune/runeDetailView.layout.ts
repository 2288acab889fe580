import {
  bindComponent,
  button,
  column,
  columnWindow,
  frame,
  label,
  layout,
  type NodeOptions,
  type NodeSpec,
  node,
  paragraph,
  row,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { runeAttrList, runePicture } from './runeElements';

const WIDTH = 540;

const heading = (name: string, text: string, options: NodeOptions = { size: [WIDTH, 36] }): NodeSpec =>
  label(name, text, { ...options, style: { size: 26, color: TEXT_COLORS.stress, horizontalAlign: 'left' } });

const stars = (): NodeSpec => {
  const names = ['star0', 'star1', 'star2', 'star3', 'star4', 'star5'] as const;
  const pictures = names.map((name) => sprite(name, 'star/large', { size: [34, 34] }));
  const fields = Object.fromEntries(names.map((name) => [name, 'GameSprite'])) as Record<
    (typeof names)[number],
    'GameSprite'
  >;
  return bindComponent(row('suitStars', { gap: -4 }, pictures), 'RuneSkillStarComp', fields);
};

export default layout(
  'rune/prefabs/runeDetailView',
  columnWindow({ title: '符文', width: 640 }, [
    frame('rune_card', 'panel/card', { size: [WIDTH + 20, 244] }, [
      runePicture(160, { at: [-178, 4] }),
      label('runeName', '', { at: [-74, 86], align: 'left', size: [330, 44], style: { size: 32 } }),
      label('runeOwner', '', { at: [-74, 48], align: 'left', size: [330, 34], style: { color: TEXT_COLORS.soft } }),
      heading('attr_title', '【符文属性】', { at: [-82, 8], anchor: [0, 0.5], size: [330, 36] }),
      runeAttrList('runeAttrs', 310, { at: [81, -52] }, 26),
    ]),
    column('suitGroup', { gap: 8 }, [
      heading('suit_title', '【套装属性】'),
      node('suit_head', { size: [WIDTH - 40, 40] }, [
        label('suitName', '', { at: [20 - WIDTH / 2, 0], align: 'left', size: [320, 36], style: { size: 26 } }),
        { ...stars(), at: [WIDTH / 2 - 20, 0], anchor: [1, 0.5] },
      ]),
      paragraph('suitDesc', WIDTH - 40, { style: { lineHeight: 33 } }),
    ]),
    button('resolveBtn', '分解', { skin: 'red' }),
  ]),
);
