import {
  bindComponent,
  column,
  columnWindow,
  component,
  componentRef,
  frame,
  hidden,
  label,
  type NodeSpec,
  node,
  nodeRef,
  scroller,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

const LIST_WIDTH = 580;
const CELL_GAP = 8;

/**
 * Cell with an attribute, half as wide as the panel. The name is aligned left and the value right, so that a long name
 * and a long value don't overlap.
 */
const attributeCell = (name: string): NodeSpec => {
  const size: [number, number] = [(LIST_WIDTH - CELL_GAP) / 2, 50];
  const [left, right] = [-size[0] / 2, size[0] / 2];
  const row = frame(name, 'panel/value', { size }, [
    sprite('iconSprite', '', { at: [left + 28, 0], size: [38, 38] }),
    label('attrName', '', { at: [left + 52, 0], align: 'left', size: [124, 40], style: { color: TEXT_COLORS.soft } }),
    label('attrValue', '', { at: [right - 12, 0], align: 'right', size: [94, 40] }),
  ]);
  return bindComponent(row, 'HeroAttrItemComponent', {
    attrName: 'Label',
    attrValue: 'Label',
    iconSprite: 'GameSprite',
  });
};

/** Grid of attributes with two columns. Its height follows its content. */
export const attributeGrid = (name: string): NodeSpec => {
  const grid = { type: 'grid', resizeMode: 'container', spacingX: CELL_GAP, spacingY: CELL_GAP } as const;
  const list = { content: componentRef('Arrangement', name), item: nodeRef('attribute') };
  return node(
    name,
    { size: [LIST_WIDTH, 50], components: [component('Arrangement', grid), component('ListView', list)] },
    [hidden(attributeCell('attribute'))],
  );
};

/** Heading on a strip of measuring tape. */
export const tapeHeading = (name: string, text: string): NodeSpec => ({
  ...sprite(name, 'tape'),
  children: [label(`${name}_text`, text, { at: [14 - LIST_WIDTH / 2, 4], align: 'left', style: { size: 26 } })],
});

export interface AttributeBlock {
  name: string;
  heading?: string;
}

/** Window with blocks of attributes below a picture. */
export const attributeWindow = (title: string, picture: NodeSpec, blocks: readonly AttributeBlock[]): NodeSpec =>
  columnWindow({ title, width: 652 }, [
    picture,
    hidden(label('nothing', '暂无属性加成', { style: { size: 26, color: TEXT_COLORS.soft } })),
    scroller(
      'room',
      { size: [LIST_WIDTH, 240] },
      column(
        'blocks',
        { anchor: [0.5, 1], gap: 12 },
        blocks.flatMap(({ name, heading: text }) => [
          ...(text ? [tapeHeading(`${name}_heading`, text)] : []),
          attributeGrid(name),
        ]),
      ),
    ),
  ]);
