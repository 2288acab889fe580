import {
  bindComponent,
  cornerTitle,
  frame,
  iconButton,
  label,
  list,
  type NodeSpec,
  node,
  pinned,
  pinnedToScreen,
  renderedBy,
  scaledWithHeight,
  screen,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

export const ui = (name: string): string => `activity/ui/92/${name}`;

/** Height of the table's far edge above the bottom of the screen, in pixels. */
const TABLE_EDGE_HEIGHT = 878;

/** Height of the lamp above the table's far edge, in pixels. */
const LAMP_HEIGHT = 196;

/**
 * The players at the card table. `x` is a player's horizontal position, and `low` the distance in pixels below the
 * table's far edge. `cards` is the number of cards in the player's hands, and `angle` their angle.
 */
const CARD_PLAYERS = [
  { id: 'bulldog_pirate', x: -266, low: 60, cards: 4, angle: -8 },
  { id: 'husky_wrecker', x: -98, low: 18, cards: 4, angle: 4 },
  { id: 'summoner_marshal', x: 88, low: 18, cards: 5, angle: -4 },
  { id: 'poodle_rose', x: 264, low: 60, cards: 3, angle: 10 },
] as const;

/** Places nodes at the table's far edge and scales them up on tall screens. */
const pinnedToTable = (name: string, parts: NodeSpec[]): NodeSpec =>
  pinned(
    node(`${name}_room`, { size: [720, 1280 - TABLE_EDGE_HEIGHT], anchor: [0.5, 0] }, [
      scaledWithHeight(node(name, {}, parts), 1280 - TABLE_EDGE_HEIGHT, 1.22),
    ]),
    { top: 0, bottom: TABLE_EDGE_HEIGHT },
  );

const cardPlayer = ({ id, x, low }: (typeof CARD_PLAYERS)[number], playerIndex: number): NodeSpec =>
  bindComponent(
    node(id, { at: [x, -low], scale: [x > 0 ? -0.96 : 0.96, 0.96] }, [
      sprite('calm', ui(`${id}_calm`), { anchor: [0.5, 0] }),
      sprite('happy', ui(`${id}_happy`), { anchor: [0.5, 0] }),
    ]),
    'PokerFace',
    { calm: 'Node', happy: 'Node' },
    { playerIndex },
  );

/**
 * Screen with a back room where dogs play cards. `onTable` is positioned relative to the centre of the lower 800
 * pixels.
 */
export const cardTable = (title: string, onTable: NodeSpec[]): NodeSpec =>
  screen([
    pinned(sprite('room', ui('room')), { bottom: TABLE_EDGE_HEIGHT - 140 }),
    pinnedToTable('players', [sprite('light', ui('light'), { at: [0, LAMP_HEIGHT] }), ...CARD_PLAYERS.map(cardPlayer)]),
    pinnedToScreen(sprite('table', ui('table'), { size: [720, 888] }), { bottom: -10 }),
    pinnedToTable('hands', [
      ...CARD_PLAYERS.map(({ id, x, low, cards, angle }) =>
        sprite(`hand_${id}`, ui(`hand${cards}`), { at: [x, 10 - low], angle }),
      ),
      sprite('lamp', ui('lamp'), { at: [0, LAMP_HEIGHT - 16], anchor: [0.5, 0] }),
    ]),
    pinned(node('on_table', { size: [720, 800] }, onTable), { bottom: 0 }),
    cornerTitle(title),
    pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 14 }),
  ]);

/** List of a card's privileges, one per row. `at` is its top centre. */
export const privilegeList = (name: string, width: number, at: [number, number], availableHeight: number): NodeSpec =>
  list(name, {
    at,
    room: availableHeight,
    anchor: [0.5, 1],
    type: 'vertical',
    gap: 6,
    item: renderedBy(
      frame('privilege', 'panel/biscuit', { size: [width, 54] }, [
        label('lb_words', '', { at: [16 - width / 2, 0], align: 'left', size: [width - 110, 40], style: { size: 23 } }),
        label('lb_amount', '', {
          at: [width / 2 - 16, 0],
          align: 'right',
          style: { size: 29, color: TEXT_COLORS.warning },
        }),
      ]),
      'PrivilegeLine',
    ),
  });
