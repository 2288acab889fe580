/*
 * Provides the building blocks for the player lists of the pet game: petRow makes one row and
 * playersWindow the window around such a list. A layout passes its button and additional labels to
 * petRow, ties the result to a renderer and hands it over as item. The node names match methods of
 * the PetRow class, such as playerName and playerOnline, so both must change together.
 */
import {
  type ButtonSkin,
  button,
  component,
  frame,
  iconButton,
  label,
  listSheet,
  type NodeSpec,
  node,
  row,
  sprite,
  TEXT_COLORS,
  window,
  withComponents,
} from '#component/kit';
import { uiPath } from '../petElements';

/**
 * Also the period of the smell animation and half the height of its strip.
 */
const ROW_HEIGHT = 117;
const ROW_SIZE: [width: number, height: number] = [640, ROW_HEIGHT];
const TEXT_X = -186;

export const petLabel = (name: string, color: number, text = '', size = 22): NodeSpec =>
  label(name, text, { style: { size, color } });

/** Info below a player's name: strength, campaign stage, and whether the player is online. */
export const PLAYER_INFO_LABELS: readonly [strength: NodeSpec, stage: NodeSpec, presence: NodeSpec] = [
  petLabel('playerFightCap', TEXT_COLORS.soft),
  petLabel('playerHangup', TEXT_COLORS.soft),
  petLabel('playerOnline', 0x2f7a22, '在线'),
];

interface PetRowOptions {
  readonly action: readonly [name: string, caption: string, skin: ButtonSkin];
  /** Elements beside the name. */
  readonly beside?: readonly NodeSpec[];
  /** Elements under the name. */
  readonly below?: readonly NodeSpec[];
}

/**
 * The mask clips the strip to the row. At 234 pixels the strip is twice as tall as the mask, so it
 * still covers all 117 pixels when shifted by up to 58.5 either way.
 */
const cakeSmell = node('smell', { at: [-252, 0], size: [170, ROW_HEIGHT], components: [component('Mask')] }, [
  withComponents(
    sprite('smell_way', uiPath('smell'), { size: [170, 2 * ROW_HEIGHT] }, { type: 'tiled' }),
    component('CakeSmellAnimation', { period: ROW_HEIGHT }),
  ),
]);

/** Row for the player lists of the pet game. The animated smell of a cake moves through the row. */
export const petRow = ({
  action: [name, caption, skin],
  beside = [],
  below = PLAYER_INFO_LABELS,
}: PetRowOptions): NodeSpec => {
  // PetRow looks up this node by name and sets timeOffset on its SwayAnimation without a null
  // check, so neither may be removed. The anchor at the lower edge makes the figure lean from its
  // base.
  const head = withComponents(
    iconButton('playerHeadNode', '', { at: [-250, -50], anchor: [0.5, 0], scale: 0.84 }),
    component('SwayAnimation', { angle: 4, seconds: 2.4 }),
  );
  return node('pet_row', { size: ROW_SIZE }, [
    frame('card', 'panel/card', { at: [0, 3], size: [640, 111] }),
    cakeSmell,
    head,
    row('name_line', { at: [TEXT_X, 26], anchor: [0, 0.5], gap: 10 }, [
      petLabel('playerName', TEXT_COLORS.text, '', 27),
      ...beside,
    ]),
    row('fact_line', { at: [TEXT_X, -20], anchor: [0, 0.5], gap: 26 }, [...below]),
    button(name, caption, { at: [248, 4], size: [118, 68], skin }),
  ]);
};

interface PlayersWindowOptions {
  readonly title: string;
  readonly item: NodeSpec;
  readonly tabs?: NodeSpec;
  /** Element below the list. */
  readonly bar?: NodeSpec;
}

/** A window with a list of players. */
export const playersWindow = ({ title, item, tabs, bar }: PlayersWindowOptions): NodeSpec => {
  // Tabs take 62 pixels from the top of the list and a bar 74 from the bottom; the y below moves
  // the middle to match. With both, the list is 754 high at y = -8, so its upper edge drops from
  // 431 to 369 and its lower edge rises from -459 to -385.
  const [tabsHeight, below] = [tabs ? 62 : 0, bar ? 74 : 0];
  return window({ title, size: [712, 1010], closeName: 'closeBtn' }, [
    listSheet('list', {
      at: [0, (below - tabsHeight) / 2 - 14],
      size: [656, 890 - tabsHeight - below],
      tabs,
      background: tabs ? 'tabbed' : 'biscuit',
      item,
      empty: '什么都没有哦',
    }),
    ...(bar ? [node('bar', { at: [0, -440] }, [bar])] : []),
  ]);
};
